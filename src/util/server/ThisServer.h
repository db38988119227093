#pragma once

#include <string>
#include <string_view>

/// What depends on the game server that the player is logged in to.
namespace YRUtils {

/// A player of another server keeps the rest of the name to himself: "Wen" and "**".
std::string HideRoleNameByIndex(std::string_view roleName, std::string_view serverId);

// The files of the operator's timed activities.
std::string GetPloyMenuUrl();
std::string GetPloyZipUrl();
std::string GetPloyUrl(std::string_view activityId, std::string_view version);

}  // namespace YRUtils
