#pragma once

/// The calls of other screens to the player's own profile, found as "YRRoleInfoLogic".
struct ProfileScreen {
  virtual ~ProfileScreen() = default;
  /// Fills it anew from the role's state.
  virtual void RefreshRoleInfoData() = 0;
};
