#pragma once

#include <cstdint>
#include <functional>
#include <nlohmann/json_fwd.hpp>
#include <string>
#include <string_view>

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
