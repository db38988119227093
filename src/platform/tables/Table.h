#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

/// Where the row with a key stands. Keys are compared as texts, so a number and its text find the same row.
class TableIndex {
 public:
  static constexpr std::size_t none = static_cast<std::size_t>(-1);

  std::size_t Find(std::string_view key) const;
  std::size_t Find(std::int64_t key) const;
  /// A later row with the same key takes the place of the earlier one.
  void Set(std::string_view key, std::size_t place);
  void Set(std::int64_t key, std::size_t place);

 private:
  struct Hash : std::hash<std::string_view> {
    using is_transparent = void;
  };
  std::unordered_map<std::string, std::size_t, Hash, std::equal_to<>> places;
};

/// A configuration table: typed rows in file order, found by their key. The row's fields are named as the
/// table's columns; the first one is the key. Read on first use, then kept.
template <class Row>
class Table {
 public:
  template <class Key>
  const Row* Find(const Key& key) const {
    const std::size_t place = index.Find(key);
    return place == TableIndex::none ? nullptr : &rows[place];
  }
  /// The row, or an empty one.
  template <class Key>
  const Row& operator[](const Key& key) const {
    const Row* row = Find(key);
    return row ? *row : Empty();
  }
  const std::vector<Row>& Rows() const { return rows; }
  std::size_t Size() const { return rows.size(); }
  auto begin() const { return rows.begin(); }
  auto end() const { return rows.end(); }

  static const Row& Empty() {
    static const Row empty{};
    return empty;
  }

  /// Whoever calls it includes "platform/tables/TableReader.h".
  void Load(const std::string& fullPath);

 private:
  std::vector<Row> rows;
  TableIndex index;
};

/// A table by its name and its class, `Table<Row>` or one derived from it, which may build further indexes in
/// `void Index()`: `inline constexpr TableName<Table<BuffRow>> buffModel{"buffModel"};`. Reading it is
/// compiled once, in the source beside this header: `template struct TableName<Table<BuffRow>>;`, below an
/// include of "platform/tables/TableReader.h".
template <class TableType>
struct TableName {
  std::string_view name;

  const TableType& Read() const;
};

namespace ModelManager {

/// The loaded table of that name; read at its first use and kept.
template <class TableType>
const TableType& GetJsonModel(const TableName<TableType>& name) {
  return name.Read();
}

}  // namespace ModelManager
