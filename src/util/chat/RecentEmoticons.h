#pragma once

#include <string>
#include <string_view>

/// The emoticons that the player's role has used last on this device.
namespace YRFileUtils {

std::string GetUserID();
/// At most ten ids joined by ",", the latest first.
std::string getRecentlyExpression();
/// Puts the id first.
void setRecentlyExpression(std::string_view id);

}  // namespace YRFileUtils
