#pragma once

#include "engine/base/Game.h"

/// Two switches of the operator's timed activities.
namespace YRDefine {

/// When true, the menu of activities is read from the player's folder instead of being downloaded.
inline constexpr bool loadLocalPloy = false;

struct ActivityReload {
  bool needed = false;
};
/// Set while the activity window is open and the server has announced other activities; they are loaded anew
/// when it closes.
inline bool& reloadPloyBool() { return The<ActivityReload>().needed; }

}  // namespace YRDefine
