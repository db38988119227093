/*
 * Turns a JSON array of records into calls of `take`, one for each object in it, and reads single
 * fields with forgiving conversions. A number may stand as a number, a boolean or a text, and what
 * can't be converted gives 0.
 */
#include "platform/tables/TableFile.h"

#include <fmt/format.h>

#include <cmath>
#include <cstdlib>
#include <nlohmann/json.hpp>

#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"
#include "platform/files/JsonText.h"

namespace {
// A null counts as a missing field here, while `Has` still finds its column.
const nlohmann::json* FieldOf(const nlohmann::json& record, std::string_view name) {
  const auto found = record.find(name);
  return found == record.end() || found->is_null() ? nullptr : &*found;
}
}  // namespace

double TableRecord::Number(std::string_view field) const {
  const nlohmann::json* value = FieldOf(json, field);
  if (!value) return 0;
  if (value->is_number()) return value->get<double>();
  if (value->is_boolean()) return value->get<bool>();
  if (!value->is_string()) return 0;
  const double number = std::strtod(value->get_ref<const std::string&>().c_str(), nullptr);
  return std::isfinite(number) ? number : 0;  // "Nanny" and "Infantry" begin like numbers
}

// JSON integers skip the way over double, which holds whole numbers exactly only up to 2^53. The
// rest goes through `Number` and loses its fraction: "12.7" gives 12.
std::int64_t TableRecord::Integer(std::string_view field) const {
  const nlohmann::json* value = FieldOf(json, field);
  if (value && value->is_number_integer()) return value->get<std::int64_t>();
  return static_cast<std::int64_t>(Number(field));
}

std::string TableRecord::Text(std::string_view field) const {
  const nlohmann::json* value = FieldOf(json, field);
  if (!value) return {};
  return value->is_string() ? value->get<std::string>() : value->dump();
}

bool TableRecord::Has(std::string_view field) const { return json.contains(field); }

std::string FullPathOfTable(std::string_view name) {
  return FileUtil::RelativePathToFullPath(fmt::format("tables/{}.json", name));
}

bool ReadTableFile(const std::string& fullPath, const std::function<void(const TableRecord&)>& take) {
  const nlohmann::json records = ParseJson(FileUtil::GetFileData(fullPath));
  if (!records.is_array()) {
    WriteLog(fmt::format("{} LoadFromString fail.", fullPath));
    // Nothing has been handed to `take` yet, so rows of two files can't mix. An empty path ends
    // the search with false.
    const std::string delivered = FileUtil::DeliveredInPlaceOf(fullPath);
    return !delivered.empty() && ReadTableFile(delivered, take);
  }
  for (const nlohmann::json& record : records)
    if (record.is_object()) take(TableRecord(record));
  return true;
}
