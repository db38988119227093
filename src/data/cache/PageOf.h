#pragma once

#include <algorithm>
#include <cstddef>
#include <vector>

/// One page of a list, pages counted from 0; short or empty at the end.
template <class Row>
std::vector<Row> PageOf(const std::vector<Row>& list, std::size_t page, std::size_t size) {
  const std::size_t begin = std::min(list.size(), page * size), end = std::min(list.size(), begin + size);
  return std::vector<Row>(list.data() + begin, list.data() + end);
}
