#pragma once

#include <boost/pfr.hpp>
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

#include "platform/tables/FieldNames.h"
#include "platform/tables/Table.h"
#include "platform/tables/TableFile.h"

/// How the rows of a table are read from its file. It is much to compile, so only the source beside a table's
/// header includes this.

/// The table of that name in this process's library, nothing before it is read.
std::shared_ptr<void>& LoadedTable(std::string_view name);

/// Tells the log how long a table took.
class TableLoad {
 public:
  explicit TableLoad(std::string_view name);
  ~TableLoad();
  TableLoad(const TableLoad&) = delete;
  TableLoad& operator=(const TableLoad&) = delete;

 private:
  std::string_view name;
  std::int64_t started;
};

/// A field with a wrong name would be empty for ever without a word.
void CheckColumns(const std::string& fullPath, const TableRecord& record,
                  std::span<const std::string_view> columns);

template <class Field>
void ReadField(const TableRecord& record, std::string_view name, Field& field) {
  if constexpr (std::is_same_v<Field, std::string>)
    field = record.Text(name);
  else if constexpr (std::floating_point<Field>)
    field = static_cast<Field>(record.Number(name));
  else
    field = static_cast<Field>(record.Integer(name));
}

/// Rows that several files share, or that come from outside, say `static constexpr bool mayLackColumns =
/// true`.
template <class Row>
void Table<Row>::Load(const std::string& fullPath) {
  constexpr auto& columns = fields::names<Row>;
  ReadTableFile(fullPath, [&](const TableRecord& record) {
    if constexpr (!requires { Row::mayLackColumns; })
      if (rows.empty()) CheckColumns(fullPath, record, columns);
    Row& row = rows.emplace_back();
    [&]<std::size_t... i>(std::index_sequence<i...>) {
      (ReadField(record, columns[i], boost::pfr::get<i>(row)), ...);
    }(std::make_index_sequence<columns.size()>());
    index.Set(boost::pfr::get<0>(row), rows.size() - 1);
  });
}

template <class TableType>
const TableType& TableName<TableType>::Read() const {
  std::shared_ptr<void>& loaded = LoadedTable(name);
  if (!loaded) {
    const TableLoad load(name);
    const auto table = std::make_shared<TableType>();
    loaded = table;
    table->Load(FullPathOfTable(name));
    if constexpr (requires { table->Index(); }) table->Index();
  }
  return *static_cast<const TableType*>(loaded.get());
}
