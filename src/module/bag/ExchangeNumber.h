#pragma once

#include <functional>

struct ItemRow;

/// The window that asks how many exchanges to make as the fragments call it, "YRExchageNumLogic".
struct ExchangeNumber {
  virtual ~ExchangeNumber() = default;
  /// Of the fragment, and what one exchange takes. The window stays open until the server has agreed.
  virtual void SetMetaData(const ItemRow& fragment, int exCount, std::function<void(int count)> exchange) = 0;
};
