/*
 * Reads all text files of a folder when it is built and only looks keys up afterwards. As nothing
 * is added later, the pointers from `Find` hold as long as the object lives.
 */
#include "platform/texts/TextTables.h"

#include <nlohmann/json.hpp>
#include <system_error>

#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"

namespace fs = std::filesystem;

TextTables::TextTables(const fs::path& folder) {
  // With an error code, a folder that is missing gives an empty loop instead of an exception.
  std::error_code none;
  for (const auto& file : fs::directory_iterator(folder, none))
    if (file.path().extension() == ".json") Load(file.path(), "");
  for (const auto& file : fs::directory_iterator(folder / "tables", none))
    if (file.path().extension() == ".json") Load(file.path(), file.path().stem().native());
}

void TextTables::Load(const fs::path& file, std::string_view table) {
  // Without exceptions, broken JSON comes back as a discarded value, which is no object either and
  // is logged below.
  auto texts = nlohmann::json::parse(FileUtil::GetFileData(file.native()), nullptr, false);
  if (!texts.is_object()) return WriteLog("not a text table: " + file.native());
  ByName<std::string>& target = tables[std::string(table)];
  for (auto& [key, text] : texts.items())
    if (text.is_string()) target.insert_or_assign(key, std::move(text.get_ref<std::string&>()));
}

const std::string* TextTables::Find(std::string_view key, std::string_view table) const {
  const auto texts = tables.find(table);
  if (texts == tables.end()) return nullptr;
  const auto text = texts->second.find(key);
  return text == texts->second.end() ? nullptr : &text->second;
}
