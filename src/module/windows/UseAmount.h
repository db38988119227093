#pragma once

#include <functional>

struct ItemRow;

/// The window that asks how many of an item to use as other screens call it, "YRCommonUseLogic".
struct UseAmountWindow {
  virtual ~UseAmountWindow() = default;
  /// The function gets the number once the window has closed, and is not called without a confirmation.
  virtual void UpdateView(const ItemRow& item, std::function<void(int count)> use) = 0;
};
