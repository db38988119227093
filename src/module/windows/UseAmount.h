#pragma once

#include <functional>

struct ItemRow;

/// The calls of other screens to the window that asks how many of an item to use, "YRCommonUseLogic".
struct UseAmountWindow {
  virtual ~UseAmountWindow() = default;
  /// The function gets the number once the window has closed, and is not called without a confirmation.
  virtual void UpdateView(const ItemRow& item, int held, std::function<void(int count)> use) = 0;
};
