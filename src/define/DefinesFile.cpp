/*
 * Loads the defines once and hands out references into them. Look-ups never fail outright: a
 * missing table or key gives a null value.
 */
#include "define/DefinesFile.h"

#include <fmt/format.h>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"

DefinesFile::DefinesFile() {
  const auto read = [](const std::string& path) {
    // With exceptions turned off, a broken or empty text parses to a discarded value, which is not
    // an object and so leads to the delivered file below.
    return nlohmann::json::parse(FileUtil::GetFileData(path), nullptr, false);
  };
  const std::string path = FileUtil::RelativePathToFullPath("defines.json");
  tables = read(path);
  if (!tables.is_object()) tables = read(FileUtil::DeliveredInPlaceOf(path));
}

const nlohmann::json& DefinesFile::Get(std::string_view table) {
  // Static, because a reference to it is returned.
  static const nlohmann::json none;
  const nlohmann::json& tables = Library<DefinesFile>().tables;
  const auto found = tables.find(table);
  return found == tables.end() ? none : *found;
}

const nlohmann::json& DefinesFile::Get(std::string_view table, std::string_view key) {
  const nlohmann::json& defines = Get(table);
  // In a null value `find` gives the end, so a missing table is logged here just like a missing
  // key.
  const auto found = defines.find(key);
  if (found != defines.end()) return *found;
  WriteLog(fmt::format("defines.json has no {} in {}", key, table));
  static const nlohmann::json none;
  return none;
}
