#pragma once

/// The calls of other screens to the shared top bar, found as `YRDefine::Logic::common_top`.
struct TopBar {
  virtual ~TopBar() = default;
  /// Fills it anew from the role's state, but for the head picture.
  virtual void OnRoleAttrInfoChangedCallback() = 0;
};
