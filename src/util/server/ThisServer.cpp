/*
 * Works out what depends on the login server: how a player's name is shown here and where the
 * files of the timed activities lie. The three address functions add their file name and version
 * to one common builder, which reads the login cache anew at each call.
 */
#include "util/server/ThisServer.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/cache/YRLoginCacheModel.h"
#include "engine/base/Log.h"

namespace {

// Joins base, server id and rest with single slashes, whether or not the base ends in one, and
// logs the result under `name`.
std::string ActivityAddress(std::string_view name, std::string_view rest) {
  const YRLoginCacheModel& login = YRCacheManager::GetLoginInfoModel();
  const std::string& base = login.GetCDNUrl();
  std::string address =
      fmt::format("{}{}{}/{}", base, base.ends_with('/') ? "" : "/", login.GetServerId(), rest);
  WriteLog(fmt::format("{} : {}", name, address));
  return address;
}

}  // namespace

namespace YRUtils {

std::string HideRoleNameByIndex(std::string_view roleName, std::string_view serverId) {
  const std::string& ownServer = YRCacheManager::GetLoginInfoModel().GetServerId();
  if (ToNumber(serverId) == ToNumber(ownServer)) return std::string(roleName);
  // Whole characters within three bytes, and at least one.
  const auto isInsideCharacter = [roleName](std::size_t at) {
    // A byte of the form 10xxxxxx continues a UTF-8 character, so cutting before it would split
    // that character.
    return at < roleName.size() && (roleName[at] & 0xC0) == 0x80;
  };
  // With two-byte characters the cut moves back from 3 to 2. A four-byte first character takes it
  // back to 1 and then on to 4, so it stays whole.
  std::size_t end = std::min<std::size_t>(roleName.size(), 3);
  while (end > 1 && isInsideCharacter(end)) --end;
  while (isInsideCharacter(end)) ++end;
  return std::string(roleName.substr(0, end)) + "**";
}

std::string GetPloyMenuUrl() {
  const std::string& version = YRCacheManager::GetLoginInfoModel().GetPloyVersion();
  return ActivityAddress("ployMenu.xml url", "ployMenu.xml?v=" + version);
}
std::string GetPloyZipUrl() {
  const std::string& version = YRCacheManager::GetLoginInfoModel().GetPloyVersion();
  return ActivityAddress("ploy.zip url", "ploy.zip?v=" + version);
}
std::string GetPloyUrl(std::string_view activityId, std::string_view version) {
  return ActivityAddress("ployId.xml xml", fmt::format("ploy/{}.xml?v={}", activityId, version));
}

}  // namespace YRUtils
