#pragma once

/// The calls of the farm to the mansion, "YRMansionLogic", when the visitor has come home.
struct MansionHub {
  virtual ~MansionHub() = default;
  /// Shows whose mansion it is.
  virtual void InitFriendInfo() = 0;
};
