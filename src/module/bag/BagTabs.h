#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <vector>

#include "module/bag/BagFilter.h"

/// What the bag's card lists share through the bag, "YRBagRootLogic".
struct BagTabs {
  virtual ~BagTabs() = default;
  /// The quality shown on the current tab, 0 for all.
  virtual int GetFilterType() const = 0;
  /// Tells where such cards are to be had.
  virtual void ShowGoto(bool show) = 0;
  virtual float GetNodeSortingHeight() const = 0;
  /// Called once when the bag has closed.
  virtual void SetCloseCallbackFn(std::function<void()> action) = 0;

  std::optional<BagFilter> bagUIFilter;
  std::map<int, bool> cardGroupTypeTbl;  // by card type, whether its list was empty
  int cardGroupType = 0;                 // for which the hint shows
};

/// What the bag calls on each of its card lists.
struct BagCardList {
  virtual ~BagCardList() = default;
  /// The uuids of the cards to take apart.
  virtual std::vector<std::int64_t> GetSelectedCardList() const = 0;
};
