#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <vector>

#include "practice/Answers.h"

namespace Practice {

/// The rows on one page of a list, counted from 1.
template <class Row>
std::vector<Row> RowsOn(const std::vector<Row>& rows, std::int32_t page, std::int16_t perPage) {
  const int count = static_cast<int>(rows.size()), onPage = std::max<int>(perPage, 1);
  const int first = std::clamp((page - 1) * onPage, 0, count);
  return {rows.begin() + first, rows.begin() + std::min(first + onPage, count)};
}
inline int PagesFor(std::size_t rows, std::int16_t perPage) {
  const int count = static_cast<int>(rows), onPage = std::max<int>(perPage, 1);
  return std::max((count + onPage - 1) / onPage, 1);
}

/// Begins the reply with one page, as most lists do: its number, how many rows a page has and how many pages
/// there are. Gives its rows.
template <class Row>
std::vector<Row> TurnTo(Reply& reply, const std::vector<Row>& rows, std::int32_t page, std::int16_t perPage) {
  reply.Add(I32(page), I16(perPage), I32(PagesFor(rows.size(), perPage)));
  return RowsOn(rows, page, perPage);
}

}  // namespace Practice
