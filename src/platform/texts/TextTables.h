#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

/// The texts of one folder by key. Every file "<feature>.json" directly in it adds to the default table,
/// whose name is ""; "tables/<name>.json" holds a table of its own. A file is one JSON object: {"key":
/// "text"}.
class TextTables {
 public:
  explicit TextTables(const std::filesystem::path& folder);

  /// Nothing when the key is missing.
  const std::string* Find(std::string_view key, std::string_view table) const;

 private:
  struct Hash : std::hash<std::string_view> {
    using is_transparent = void;
  };
  template <class Value>
  using ByName = std::unordered_map<std::string, Value, Hash, std::equal_to<>>;

  ByName<ByName<std::string>> tables;

  void Load(const std::filesystem::path& file, std::string_view table);
};
