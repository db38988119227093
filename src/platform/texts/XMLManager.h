#pragma once

#include <string_view>

/// Every text that a player reads, from `resources/texts`. `XMLManager::GetString("ok")`.
namespace XMLManager {

/// "" for a missing key. The view stays good for the whole run.
std::string_view GetString(std::string_view key, std::string_view table = "");

}  // namespace XMLManager
