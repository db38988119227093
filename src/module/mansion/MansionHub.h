#pragma once

/// The mansion as the farm calls it, "YRMansionLogic", when the visitor has come home.
struct MansionHub {
  virtual ~MansionHub() = default;
  /// Shows whose mansion it is.
  virtual void InitFriendInfo() = 0;
};
