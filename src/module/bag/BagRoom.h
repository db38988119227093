#pragma once

#include "data/cache/YRRoleCacheModel.h"

/// Room for cards in the bag, which the player buys by the piece. Items take none.
namespace BagRoom {

inline constexpr int most = 1000, placesPerPurchase = 50;

inline int Places() {
  constexpr int atFirst = 200;
  return atFirst + YRCacheManager::GetRoleInfoModel().GetBagCapacity();
}

}  // namespace BagRoom
