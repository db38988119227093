#pragma once

#include "protocol/requests/Banquet.h"

/// The calls of other screens to the banquet, "YRGuanquanLunchLogic".
struct BanquetScreen {
  virtual ~BanquetScreen() = default;
  /// How the player stands in it; its opener has asked.
  virtual void SetMetaData(const YRBridge::BanquetEntry_1284& standing) = 0;
};

/// The calls of the banquet to its ranking, "YRGuanquanLunchRankRootLogic".
struct BanquetRanking {
  virtual ~BanquetRanking() = default;
  virtual void SetMetaData(const YRBridge::BanquetRanking_1285& ranking) = 0;
};
/// And on its prizes, "YRGuanquanExRewardsLogic".
struct BanquetPrizes {
  virtual ~BanquetPrizes() = default;
  virtual void SetMetaData(const YRBridge::BanquetEntry_1284& standing) = 0;
};
