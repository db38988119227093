#pragma once

/// The bag as other screens call it, found as "YRBagRootLogic".
struct BagRoot {
  virtual ~BagRoot() = default;
  /// Tells the tabs whose cards have changed; each is built anew when it is next shown.
  virtual void RefreshDatasDirtyInfo(bool role, bool jewel, bool dress, bool pet, bool treasure) = 0;
};
