/*
 * Keeps the untemplated half of the tables: the key index, the store of loaded tables and the log
 * lines written while one is read. A number key is turned into its digits before it is stored or
 * sought, so 7 and "7" meet in one entry.
 */
#include "platform/tables/Table.h"

#include <fmt/format.h>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/tables/TableReader.h"

std::size_t TableIndex::Find(std::string_view key) const {
  const auto found = places.find(key);
  return found == places.end() ? none : found->second;
}

std::size_t TableIndex::Find(std::int64_t key) const {
  const fmt::format_int digits(key);
  return Find(std::string_view(digits.data(), digits.size()));
}

void TableIndex::Set(std::string_view key, std::size_t place) {
  places.insert_or_assign(std::string(key), place);
}

void TableIndex::Set(std::int64_t key, std::size_t place) { Set(std::to_string(key), place); }

// The first request for a name makes an empty slot, which the caller fills. The map keeps the view
// and not a copy, so the characters of the name must live as long as the library.
std::shared_ptr<void>& LoadedTable(std::string_view name) {
  struct Tables : std::unordered_map<std::string_view, std::shared_ptr<void>> {};
  return Library<Tables>()[name];
}

TableLoad::TableLoad(std::string_view name) : name(name), started(The<Clock>().Now()) {}

TableLoad::~TableLoad() {
  WriteLog(fmt::format("==> ZAVJsonModelManager:LoadModelDelay : {}, time : {}", name,
                       The<Clock>().Now() - started));
}

void CheckColumns(const std::string& fullPath, const TableRecord& record,
                  std::span<const std::string_view> columns) {
  for (const std::string_view column : columns)
    if (!record.Has(column)) WriteLog(fmt::format("{} has no column {}", fullPath, column));
}
