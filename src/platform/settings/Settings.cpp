/*
 * Keeps the settings in memory and shares one JSON file with other running games. Changes are only
 * noted by key until Flush, which locks the folder, reads the file anew and puts just those keys
 * into it. Reading, clearing away leftovers and writing all happen under that lock.
 */
#include "platform/settings/Settings.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <filesystem>
#include <nlohmann/json.hpp>
#include <system_error>
#include <vector>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"

using nlohmann::json;
namespace fs = std::filesystem;

namespace {

constexpr std::string_view fileName = "settings.json";

fs::path SettingsFile() { return The<Folders>().settings / fileName; }

/// No other game reads or writes the settings meanwhile.
class SettingsLock {
 public:
  SettingsLock() {
    // The lock is on the folder because the settings file itself can be renamed, and a lock would
    // move away with it. flock waits until the other holder is done; closing the descriptor lets
    // go.
    if (folder >= 0) flock(folder, LOCK_EX);
  }
  ~SettingsLock() {
    if (folder >= 0) close(folder);
  }
  SettingsLock(const SettingsLock&) = delete;
  SettingsLock& operator=(const SettingsLock&) = delete;

 private:
  int folder = open(The<Folders>().settings.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
};

/// What games have left there that were killed while they wrote.
void RemoveUnfinished() {
  // Call this only under the SettingsLock, or it could remove a file that another game is still
  // writing. The names are collected first because removing entries during the walk may upset the
  // iterator.
  std::error_code none;
  std::vector<fs::path> left;
  for (const auto& file : fs::directory_iterator(The<Folders>().settings, none))
    if (file.path().filename().native().starts_with(std::string(fileName) + ".new")) left.push_back(file);
  for (const fs::path& file : left) fs::remove(file, none);
}

}  // namespace

Settings::Settings() {
  const SettingsLock lock;
  RemoveUnfinished();
  values = Read().value_or(Values());
}

/// Nothing when there are none yet. Damaged ones step aside, and all is as on the first day.
std::optional<Settings::Values> Settings::Read() {
  const std::string text = FileUtil::GetFileData(SettingsFile().native());
  if (text.empty()) return {};
  const json file = json::parse(text, nullptr, false);
  // Text that does not parse gives a discarded value, which is no object either, so both cases end
  // here. The rename replaces an earlier damaged copy.
  if (!file.is_object()) {
    const fs::path aside = SettingsFile() += ".damaged";
    std::error_code failure;
    fs::rename(SettingsFile(), aside, failure);
    if (!failure) WriteLog("The settings were damaged; they are kept as " + aside.native());
    return {};
  }
  Values read;
  for (const auto& [key, value] : file.items())
    if (value.is_string()) read.emplace(key, value.get<std::string>());
  return read;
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
  const auto found = values.find(key);
  // An unchanged value is not marked, so Flush will not write it over a newer one from another
  // game.
  if (found != values.end() && found->second == value) return;
  values.insert_or_assign(std::string(key), std::string(value));
  changed.emplace(key);
}

bool Settings::Drop(const std::function<bool(std::string_view key)>& isOver) {
  return std::erase_if(values, [&](const auto& entry) {
           const bool goes = isOver(entry.first);
           // The key is noted although its value goes, since Flush must remove it from the file
           // too.
           if (goes) changed.insert(entry.first);
           return goes;
         }) > 0;
}

bool Settings::Flush() {
  std::error_code none;
  // This comes before the lock, which can only open a folder that exists.
  fs::create_directories(The<Folders>().settings, none);
  const SettingsLock lock;
  // If this game changed "a" and another has since written "b", the file ends up with both.
  // Without a readable file, all values in memory are the base.
  Values merged = Read().value_or(values);
  for (const std::string& key : changed) {
    // A changed key without a value was dropped, so it leaves the file as well.
    const auto found = values.find(key);
    if (found == values.end())
      merged.erase(key);
    else
      merged.insert_or_assign(key, found->second);
  }
  // Without the replace handler, dump would throw on text that is not valid UTF-8.
  const std::string text = json(merged).dump(1, ' ', false, json::error_handler_t::replace);
  // After a failure the changed keys stay noted, and the next Flush tries them again.
  if (!FileUtil::ReplaceFile(SettingsFile().native(), text)) return false;
  changed.clear();
  return true;
}
