#pragma once

#include <functional>

class ZAVLogicExtend;

/// The window that offers a missing item as other screens call it, "YRConfirmBuyAndUseLogic".
struct BuyAndUseWindow {
  virtual ~BuyAndUseWindow() = default;
  /// `bought` is called after a purchase, when the window has closed. The offer ends when it no longer
  /// `stands`.
  virtual void UpdateView(ZAVLogicExtend& asker, int itemId, std::function<void()> bought,
                          std::function<bool()> stands) = 0;
};
