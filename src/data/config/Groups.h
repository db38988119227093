#pragma once

#include <boost/pfr.hpp>
#include <functional>
#include <map>

#include "data/config/Selection.h"

/// The rows of a table by something that several of them share, each list in file order. The rows stay the
/// table's own.
template <class Row>
class Groups {
 public:
  template <class Key>
  void Fill(const Table<Row>& table, Key key) {
    for (const Row& row : table) lists[static_cast<int>(std::invoke(key, row))].push_back(&row);
  }
  /// An empty list where there is none.
  const Selection<Row>& operator[](int key) const {
    static const Selection<Row> none;
    const auto found = lists.find(key);
    return found == lists.end() ? none : found->second;
  }

  auto begin() { return lists.begin(); }
  auto end() { return lists.end(); }

 private:
  std::map<int, Selection<Row>> lists;
};

/// A table whose rows have their key in the first two fields, such as a building and its level.
template <class Row>
class PairTable : public Table<Row> {
 public:
  /// Nothing when there is no such row.
  const Row* Find(int key, int second) const {
    for (const Row* row : groups[key])
      if (boost::pfr::get<1>(*row) == second) return row;
    return nullptr;
  }
  /// Those with that first key, in file order.
  const Selection<Row>& Of(int key) const { return groups[key]; }

  void Index() {
    groups.Fill(*this, [](const Row& row) { return boost::pfr::get<0>(row); });
  }

 private:
  Groups<Row> groups;
};
