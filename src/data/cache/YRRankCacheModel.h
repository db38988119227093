#pragma once

#include <cstddef>
#include <map>
#include <vector>

#include "data/cache/RankRecords.h"
#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The leaderboards that the server has sent, by their type. They stay until the player opens the
/// leaderboards anew from the main menu.
class YRRankCacheModel : public ZAVModelBase {
 public:
  void SetMyselfDataByType(int type, OwnRank own) { myself_tbl[type] = std::move(own); }
  void SetDataByType(int type, std::vector<RankEntry> entries) { table[type] = std::move(entries); }
  void ClearAllData();

  /// Nothing before the board has come.
  const OwnRank* GetMyselfDataByType(int type) const;
  /// Pages count from 0.
  std::vector<RankEntry> GetDataByTypeAndPageIndex(int type, std::size_t page, std::size_t perPage) const;
  int GetPageCountByType(int type, int perPage) const;

 private:
  std::map<int, OwnRank> myself_tbl;
  std::map<int, std::vector<RankEntry>> table;
};

namespace YRCacheManager {
YRRankCacheModel& GetRankCachemodel();
}  // namespace YRCacheManager
