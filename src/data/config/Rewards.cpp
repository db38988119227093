/*
 * Finds rewards by their big type and by what stype says: an exact key, a range of places or a
 * threshold. Index groups pointers to the rows by btype and sorts some of the groups; the lookups
 * read these groups, so it has to run first. Several searches depend on the order within a group,
 * because they stop at the first match or keep the last.
 */
#include "data/config/Rewards.h"

#include "common/Fields.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRRewardTemplateJsonModel>;

namespace {

/// Places or values, both ends included; a single one is a range to itself.
struct Range {
  std::int64_t low, high;
  // Kept because "5" and "5_5" have equal ends, yet GetBossRewardModel treats a single value as a
  // threshold and a range as a range.
  bool isSingle;

  explicit Range(const RewardRow& reward) {
    const Fields ends{reward.stype, "_"};
    isSingle = ends.size() < 2;
    low = ends.Number(0);
    high = ends.Number(isSingle ? 0 : 1);
  }
  bool Has(int value) const { return low <= value && value <= high; }
};

// A number as the sort key puts 9 before 10, which the text of stype would not.
std::int64_t LowEnd(const RewardRow& reward) { return Range(reward).low; }

/// Where ranges overlap the last one counts.
const RewardRow& LastWith(const Selection<RewardRow>& rewards, int rank) {
  const RewardRow* match = &YRRewardTemplateJsonModel::Empty();
  for (const RewardRow* reward : rewards)
    if (Range(*reward).Has(rank)) match = reward;
  return *match;
}

constexpr int achievements = 2, arena = 8, levelUps = 11, palaceFight = 16, secondPalaceFight = 18;
constexpr int firstBossList = 101, lastBossList = 106, bossPercentage = 103;

}  // namespace

void YRRewardTemplateJsonModel::Index() {
  for (const RewardRow& reward : *this) byType[reward.btype].push_back(&reward);
  // Types not sorted here or below keep the order of the table, on which LastWith relies.
  for (const int inSteps : {achievements, arena, levelUps}) SortBy(byType[inSteps], LowEnd);
  for (int list = firstBossList; list <= lastBossList; ++list) SortBy(byType[list], &RewardRow::b);
}

// Looks up without inserting; an unknown type shares one empty list, so the reference stays valid.
const Selection<RewardRow>& YRRewardTemplateJsonModel::GetAllItemsByBigType(int btype) const {
  static const Selection<RewardRow> none;
  const auto found = byType.find(btype);
  return found == byType.end() ? none : found->second;
}

// Compares stype as text, so a range such as "1_3" is found only by that very spelling.
const RewardRow& YRRewardTemplateJsonModel::GetItemByBigTypeAndSmallType(int btype,
                                                                         std::string_view stype) const {
  // As in every table, a later row takes the place of an earlier one with the same key.
  const Selection<RewardRow>& rewards = GetAllItemsByBigType(btype);
  const auto last = std::find_if(rewards.rbegin(), rewards.rend(),
                                 [stype](const RewardRow* reward) { return reward->stype == stype; });
  return last == rewards.rend() ? Empty() : **last;
}

const RewardRow& YRRewardTemplateJsonModel::GetItemByBigTypeAndSmallType(int btype, int stype) const {
  return GetItemByBigTypeAndSmallType(btype, std::to_string(stype));
}

Selection<RewardRow> YRRewardTemplateJsonModel::GetAllDataBybtype(int btype) const {
  // This is a copy, so sorting it leaves the group in the index as it was.
  auto rewards = GetAllItemsByBigType(btype);
  SortBy(rewards, &RewardRow::b);
  return rewards;
}

// Achievements and levels.

std::optional<int> YRRewardTemplateJsonModel::GetAchievementHighByPoint(int points) const {
  // The first step above the points is the next one because the list ascends. With steps 10, 50
  // and 100, 50 points give 100, and 100 points give nothing.
  for (const RewardRow* reward : GetAllAchievementItemsSorted())
    if (LowEnd(*reward) > points) return static_cast<int>(LowEnd(*reward));
  return {};
}

const std::string& YRRewardTemplateJsonModel::GetAchievementDescByStype(int stype) const {
  return GetItemByBigTypeAndSmallType(achievements, stype).desc;
}

const std::string& YRRewardTemplateJsonModel::GetAchievementRewardByStype(int stype) const {
  return GetItemByBigTypeAndSmallType(achievements, stype).reward;
}

// The index counts from 1 in ascending order of level; outside the list the result is the empty
// row.
const RewardRow& YRRewardTemplateJsonModel::GetLevelUpRewardModelByIndex(int index) const {
  const bool isThere = index >= 1 && index <= GetLevelUpRewardCount();
  return isThere ? *GetAllItemsByBigType(levelUps)[static_cast<std::size_t>(index - 1)] : Empty();
}

// Places.

const RewardRow* YRRewardTemplateJsonModel::GetArenaRewardInfoByRank(int rank) const {
  // Here the first matching range wins, unlike in LastWith.
  for (const RewardRow* reward : GetArenaRewards())
    if (Range(*reward).Has(rank)) return reward;
  return nullptr;
}

const RewardRow& YRRewardTemplateJsonModel::GetGongdouPaimingRewardInfo(int rank) const {
  return LastWith(GetAllItemsByBigType(palaceFight), rank);
}

const RewardRow& YRRewardTemplateJsonModel::GetGongdou2PaimingRewardInfo(int rank) const {
  return LastWith(GetAllItemsByBigType(secondPalaceFight), rank);
}

// World bosses.

const Selection<RewardRow>& YRRewardTemplateJsonModel::GetBossReward(int kind, int mode) const {
  const bool hasOwnLists = mode == 1 || mode == 4;
  // Modes 1 and 4 read lists 101 to 103, all others the lists three further on: kind 102 in mode 2
  // reads 105. A kind outside 101 to 103 asks for type 0.
  return GetAllItemsByBigType(kind >= firstBossList && kind <= bossPercentage ? kind + (hasOwnLists ? 0 : 3)
                                                                              : 0);
}

const RewardRow& YRRewardTemplateJsonModel::GetBossRewardModel(int kind, int value, int mode) const {
  const RewardRow* match = &Empty();
  // The lists are sorted by b and later matches replace earlier ones. If b puts thresholds 10, 50
  // and 100 in rising order, a value of 60 ends at the row for 50.
  for (const RewardRow* reward : GetBossReward(kind, mode)) {
    const Range range(*reward);
    if (!range.isSingle) {
      if (range.Has(value)) match = reward;
    } else if (kind != bossPercentage) {
      if (range.low <= value) match = reward;  // a threshold
    } else if (value == 0 && reward->stype == "0") {
      return *reward;
    }
  }
  return *match;
}

// Other features.

const RewardRow* YRRewardTemplateJsonModel::GetSingleSignRewardByType(int btype, int stype) const {
  // Compares numbers and takes the first match, whereas GetItemByBigTypeAndSmallType compares text
  // and takes the last.
  for (const RewardRow* reward : GetAllItemsByBigType(btype))
    if (YRUtils::ToNumber(reward->stype) == stype) return reward;
  return nullptr;
}

const std::string& YRRewardTemplateJsonModel::GetFiveStarBoxRewardByStype(int stype) const {
  constexpr int fiveStarBox = 50;
  const RewardRow* reward = GetSingleSignRewardByType(fiveStarBox, stype);
  return reward ? reward->reward : Empty().reward;
}
