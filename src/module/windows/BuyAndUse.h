#pragma once

#include <functional>

/// The window that offers a missing item as other screens call it, "YRConfirmBuyAndUseLogic".
struct BuyAndUseWindow {
  virtual ~BuyAndUseWindow() = default;
  /// The function is called after a purchase, when the window has closed.
  virtual void UpdateView(int itemId, std::function<void()> bought) = 0;
};
