#pragma once

#include <set>
#include <string>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

class ZAVByteArray;
struct VipRow;

/// The player's VIP level, what it grants, and which levels' gift packs were taken.
class YRVipCacheModel : public ZAVModelBase {
 public:
  struct {
    int level = 0;
    int exp = 0;
    std::string giftpack_got;  // levels joined by ","
    int day_gift_gotted = -1;
    std::set<int> giftReceivedLevelTable;  // the VIP screen adds the pack it has just bought
  } table;

  void Update(ZAVByteArray& pack);

  int GetVIPLevel() const { return table.level; }
  int GetVIPExp() const { return table.exp; }

  // Gift packs of the levels.
  bool CheckGiftReceivedByGiftlv(int level) const { return table.giftReceivedLevelTable.contains(level); }
  bool CheckHasBoughtVipPack(int level) const { return CheckGiftReceivedByGiftlv(level); }
  bool CheckGiftPackEnabledByGiftlv(int level) const { return level >= 1 && level <= table.level; }
  /// The lowest level whose pack was not taken, 0 when all were.
  int GetVipPrivilegePackCanBuy() const;

  // Privileges.
  const VipRow* GetVipConfigDataByLevel(int level) const;
  /// All 0 below VIP 1.
  const VipRow& GetCurVipLevelConfigData() const;
  int GetExtraGongDouValue() const;
};

namespace YRCacheManager {
YRVipCacheModel& GetVipCacheModel();
}  // namespace YRCacheManager
