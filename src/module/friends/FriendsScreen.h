#pragma once

/// What its lists ask the friends' screen, "YRFriendsRootLogic".
struct FriendsScreen {
  virtual ~FriendsScreen() = default;
  /// Whether friends can be removed now.
  virtual bool IsEditing() const = 0;
};
