#pragma once

/// The shared top bar as other screens call it, found as `YRDefine::Logic::common_top`.
struct TopBar {
  virtual ~TopBar() = default;
  /// Fills it anew from the role's state, but for the head picture.
  virtual void OnRoleAttrInfoChangedCallback() = 0;
};
