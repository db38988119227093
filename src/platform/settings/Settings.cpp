#include "platform/settings/Settings.h"

#include <nlohmann/json.hpp>

#include "engine/base/Game.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"

using nlohmann::json;

namespace {
std::string SettingsFile() { return The<Folders>().settings / "settings.json"; }
}  // namespace

Settings::Settings() {
  const json file = json::parse(FileUtil::GetFileData(SettingsFile()), nullptr, false);
  if (!file.is_object()) return;  // none yet, or damaged: everything is as on the first day
  for (const auto& [key, value] : file.items())
    if (value.is_string()) values.emplace(key, value.get<std::string>());
}

std::string Settings::GetString(std::string_view key) const {
  const auto found = values.find(key);
  return found == values.end() ? "" : found->second;
}

bool Settings::GetBool(std::string_view key, bool otherwise) const {
  const std::string text = GetString(key);
  return text.empty() ? otherwise : text == "true";
}

void Settings::SetString(std::string_view key, std::string_view value) {
  values.insert_or_assign(std::string(key), std::string(value));
}

bool Settings::Drop(const std::function<bool(std::string_view key)>& isOver) {
  return std::erase_if(values, [&](const auto& entry) { return isOver(entry.first); }) > 0;
}

bool Settings::Flush() {
  return FileUtil::ReplaceFile(SettingsFile(),
                               json(values).dump(1, ' ', false, json::error_handler_t::replace));
}
