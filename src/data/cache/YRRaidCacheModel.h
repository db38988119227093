#pragma once

#include <map>
#include <string_view>

#include "data/cache/YRCacheManager.h"
#include "data/config/Raid.h"
#include "framework/ZAVModelBase.h"

/// How far the player has come in one chapter of the raid. A gate is named by its id, 0 stands for none.
struct RaidInfo {
  int raidID = 0;
  int curMaxGateID = 0;      // the highest one cleared since the last reset
  int historyMaxGateID = 0;  // the highest one ever cleared
  bool bClearance = false;   // the whole chapter was cleared once
  int resetCount = 0;
};

/// The player's raid: chapters of five gates that are fought in order, can be reset for yuanbao, and swept
/// where they were cleared before. States are those of `YRDefine::raidState`.
class YRRaidCacheModel : public ZAVModelBase {
 public:
  // Changes by the server.
  void UpdateInfo(int raidId, int curMaxGateId, int historyMaxGateId, bool cleared, int resetCount);
  void UpdateRefreshCount(int count) { refresh = count; }

  // Progress.
  int GetRefreshCount() const { return refresh; }
  /// Nothing for a chapter that the server has not told of.
  const RaidInfo* GetInfoByRaidID(int raidId) const;
  int GetMaxRaidID() const;
  int GetRaidPassedInHistoryCount() const { return GetRaidIndex(GetMaxRaidID()); }
  // What it costs to reset one chapter, or all of them; 0 where no gate was passed since the last time. The
  // server charges it.
  int GetResetCost(const RaidChapterRow& chapter) const;
  int GetResetAllCost() const;
  int GetGateState(int raidId, int gateId) const;
  int GetRaidState(int raidId) const;
  /// "" when the player can sweep, else the text that says why not.
  std::string_view CheckCanbeFastRaid() const;

  // Ids: chapter 1003 is the third one, and its gates are 100301 to 100305.
  static constexpr int GetGateIndex(int gateId) { return gateId % 100; }
  static constexpr int GetGateRaidID(int gateId) { return gateId / 100; }
  static constexpr int GetRaidIndex(int raidId) { return raidId % 1000; }

  // The tables' rows.
  static const RaidGateRow* GetGateTable(int raidId, int gateIndex);
  static const RaidGateRow* GetGateInfoByGateID(int gateId);
  static const RaidChapterRow* GetChapterInfoByChapterID(int raidId);

 private:
  std::map<int, RaidInfo> info;  // by chapter
  int refresh = 0;
};

namespace YRCacheManager {
YRRaidCacheModel& GetRaidModel();
}  // namespace YRCacheManager
