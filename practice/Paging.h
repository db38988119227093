#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

#include "practice/Answers.h"

namespace Practice {

/// Begins the reply with one page of a list: its number, counted from 1, how many rows a page has and how
/// many pages there are. Gives the rows that are on it, for `List8` and its neighbours.
inline std::vector<Bytes> TurnTo(Reply& reply, const std::vector<Bytes>& rows, std::int32_t page,
                                 std::int16_t perPage) {
  const int count = static_cast<int>(rows.size()), onPage = std::max<int>(perPage, 1);
  const int first = std::clamp((page - 1) * onPage, 0, count);
  reply.Add(I32(page), I16(perPage), I32(std::max((count + onPage - 1) / onPage, 1)));
  return {rows.begin() + first, rows.begin() + std::min(first + onPage, count)};
}

}  // namespace Practice
