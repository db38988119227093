#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "platform/tables/Table.h"

/// Some rows of a table, in file order unless sorted. The rows stay the table's own.
///
/// What the tables' own look-ups give says what they do with an unknown id: a reference is then the empty
/// row, a pointer is nothing. Where only absence decides, `Find` serves for every table.
template <class Row>
using Selection = std::vector<const Row*>;

template <class Row, class Test>
Selection<Row> Select(const Table<Row>& table, Test test) {
  Selection<Row> rows;
  for (const Row& row : table)
    if (std::invoke(test, row)) rows.push_back(&row);
  return rows;
}

/// Rows with equal keys keep their order.
template <class Row, class Key>
void SortBy(Selection<Row>& rows, Key key) {
  std::stable_sort(rows.begin(), rows.end(), [&key](const Row* one, const Row* other) {
    return std::invoke(key, *one) < std::invoke(key, *other);
  });
}
