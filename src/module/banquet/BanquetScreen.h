#pragma once

#include "common/Period.h"
#include "protocol/requests/Banquet.h"

/// The banquet that is held now, as the palace hears of it: `The<BanquetHeld>()`.
struct BanquetHeld {
  Period hours;
};

/// The banquet as other screens call it, "YRGuanquanLunchLogic".
struct BanquetScreen {
  virtual ~BanquetScreen() = default;
  /// How the player stands in it; its opener has asked.
  virtual void SetMetaData(const YRBridge::BanquetEntry_1284& standing) = 0;
};

/// Its ranking as the banquet calls it, "YRGuanquanLunchRankRootLogic".
struct BanquetRanking {
  virtual ~BanquetRanking() = default;
  virtual void SetMetaData(const YRBridge::BanquetRanking_1285& ranking) = 0;
};
/// And on its prizes, "YRGuanquanExRewardsLogic".
struct BanquetPrizes {
  virtual ~BanquetPrizes() = default;
  virtual void SetMetaData(const YRBridge::BanquetEntry_1284& standing) = 0;
};
