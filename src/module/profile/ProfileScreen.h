#pragma once

/// The player's own profile as other screens call it, found as "YRRoleInfoLogic".
struct ProfileScreen {
  virtual ~ProfileScreen() = default;
  /// Fills it anew from the role's state.
  virtual void RefreshRoleInfoData() = 0;
};
