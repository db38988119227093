#pragma once

#include "protocol/requests/Banquet.h"

/// What others call on the banquet, "YRGuanquanLunchLogic".
struct BanquetScreen {
  virtual ~BanquetScreen() = default;
  /// How the player stands in it; its opener has asked.
  virtual void SetMetaData(const YRBridge::Message_1284& standing) = 0;
};
