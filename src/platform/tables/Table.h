#pragma once

#include <charconv>
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <nlohmann/json_fwd.hpp>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "engine/base/Game.h"
#include "platform/tables/FieldNames.h"

/// One record of a table file, while the table is being read.
class TableRecord {
 public:
  explicit TableRecord(const nlohmann::json& json) : json(json) {}
  /// A number and its text serve alike; a text that is no number gives 0, a missing field 0 or "".
  double Number(std::string_view field) const;
  std::int64_t Integer(std::string_view field) const;
  std::string Text(std::string_view field) const;
  bool Has(std::string_view field) const;

 private:
  const nlohmann::json& json;
};

/// Reads an array of records and hands over each one. False when it cannot be read: one log line says so.
bool ReadTableFile(const std::string& fullPath, const std::function<void(const TableRecord&)>& take);
std::string FullPathOfTable(std::string_view name);
void LogMissingColumn(const std::string& fullPath, std::string_view column);

/// A configuration table: typed rows in file order, found by their key. The row's fields are named as the
/// table's columns; the first one is the key. Read on first use, then kept.
template <class Row>
class Table {
 public:
  /// Keys are compared as texts, so a number and its text find the same row.
  const Row* Find(std::string_view key) const {
    const auto found = index.find(key);
    return found == index.end() ? nullptr : &rows[found->second];
  }
  const Row* Find(std::int64_t key) const {
    char digits[24];
    const auto end = std::to_chars(digits, digits + sizeof digits, key).ptr;
    return Find(std::string_view(digits, static_cast<std::size_t>(end - digits)));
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

  /// A later record with the same key takes the place of the earlier one in look-ups.
  void Load(const std::string& fullPath) {
    ReadTableFile(fullPath, [&](const TableRecord& record) {
      if (rows.empty()) CheckColumns(fullPath, record);
      rows.push_back(ReadRow(record));
    });
    index.reserve(rows.size());
    for (std::size_t i = 0; i < rows.size(); ++i)
      index.insert_or_assign(KeyText(boost::pfr::get<0>(rows[i])), i);
  }

 private:
  struct Hash {
    using is_transparent = void;
    std::size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
  };
  std::vector<Row> rows;
  std::unordered_map<std::string, std::size_t, Hash, std::equal_to<>> index;

  static std::string KeyText(const std::string& key) { return key; }
  static std::string KeyText(std::int64_t key) { return std::to_string(key); }

  /// A field with a wrong name would be empty for ever without a word. Rows that several files share, or that
  /// come from outside, say `static constexpr bool mayLackColumns = true`.
  static void CheckColumns(const std::string& fullPath, const TableRecord& record) {
    if constexpr (!requires { Row::mayLackColumns; })
      for (const std::string_view column : fields::names<Row>)
        if (!record.Has(column)) LogMissingColumn(fullPath, column);
  }

  static Row ReadRow(const TableRecord& record) {
    Row row{};
    [&]<std::size_t... i>(std::index_sequence<i...>) {
      (ReadField(record, fields::names<Row>[i], boost::pfr::get<i>(row)), ...);
    }(std::make_index_sequence<boost::pfr::tuple_size_v<Row>>());
    return row;
  }
  template <class Field>
  static void ReadField(const TableRecord& record, std::string_view name, Field& field) {
    if constexpr (std::is_same_v<Field, std::string>)
      field = record.Text(name);
    else if constexpr (std::floating_point<Field>)
      field = static_cast<Field>(record.Number(name));
    else
      field = static_cast<Field>(record.Integer(name));
  }
};

/// A table by its name and the type of its rows: `inline constexpr TableName<CardRow>
/// card_define{"card_define"};`. A table that builds further indexes is a class of its own, derived from
/// `Table<Row>`, with `void Index()`.
template <class RowOrTable>
struct TableName {
  std::string_view name;
};

namespace ModelManager {

template <class T>
struct TableClass {
  using Type = Table<T>;
};
template <class T>
  requires requires(T table) { table.Rows(); }
struct TableClass<T> {
  using Type = T;
};

/// The tables read so far, by name: several may have rows of one type.
template <class TableType>
using LoadedTables = std::unordered_map<std::string_view, TableType>;

void LogLoad(std::string_view name, std::int64_t started);
std::int64_t LoadStart();

/// The loaded table of that name; read at its first use and kept.
template <class RowOrTable>
const typename TableClass<RowOrTable>::Type& GetJsonModel(const TableName<RowOrTable>& name) {
  using TableType = typename TableClass<RowOrTable>::Type;
  auto& loaded = Library<LoadedTables<TableType>>();
  const auto found = loaded.find(name.name);
  if (found != loaded.end()) return found->second;
  const std::int64_t started = LoadStart();
  TableType& table = loaded[name.name];
  table.Load(FullPathOfTable(name.name));
  if constexpr (requires { table.Index(); }) table.Index();
  LogLoad(name.name, started);
  return table;
}

}  // namespace ModelManager
