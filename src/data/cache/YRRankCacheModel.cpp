/*
 * Holds the leaderboards and the player's own ranks in two maps with the same type keys, cut into
 * pages on request. A type without a board gives an empty page and a count of 0.
 */
#include "data/cache/YRRankCacheModel.h"

#include "data/cache/FindIn.h"
#include "data/cache/PageOf.h"

YRRankCacheModel& YRCacheManager::GetRankCachemodel() { return Model<YRRankCacheModel>(); }

void YRRankCacheModel::ClearAllData() {
  myself_tbl.clear();
  table.clear();
}

const OwnRank* YRRankCacheModel::GetMyselfDataByType(int type) const { return FindIn(myself_tbl, type); }

std::vector<RankEntry> YRRankCacheModel::GetDataByTypeAndPageIndex(int type, std::size_t page,
                                                                   std::size_t perPage) const {
  const auto* entries = FindIn(table, type);
  return entries ? PageOf(*entries, page, perPage) : std::vector<RankEntry>();
}

int YRRankCacheModel::GetPageCountByType(int type, int perPage) const {
  const auto* entries = FindIn(table, type);
  // Rounds up: 21 entries at 10 a page make 30 / 10 = 3 pages. perPage must not be 0.
  return entries ? (static_cast<int>(entries->size()) + perPage - 1) / perPage : 0;
}
