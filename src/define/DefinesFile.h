#pragma once

#include <nlohmann/json.hpp>
#include <string_view>

/// `resources/defines.json`, read on first use.
class DefinesFile {
 public:
  DefinesFile();

  /// A table of the file; null when there is none.
  static const nlohmann::json& Get(std::string_view table);
  /// Null for a missing define; the log says so.
  static const nlohmann::json& Get(std::string_view table, std::string_view key);

 private:
  nlohmann::json tables;
};
