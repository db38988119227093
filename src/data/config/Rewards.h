#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "data/config/Selection.h"

/// One reward of one feature. The big type names the feature, the small one the place within it: a number,
/// or a range of two such as "4_10".
struct RewardRow {
  int btype;
  std::string stype;
  std::string reward;  // award codes
  int b;               // the order within a feature's list
  std::string name, desc, icon;
};

class YRRewardTemplateJsonModel : public Table<RewardRow> {
 public:
  // Any feature.
  const Selection<RewardRow>& GetAllItemsByBigType(int btype) const;
  const RewardRow& GetItemByBigTypeAndSmallType(int btype, std::string_view stype) const;
  const RewardRow& GetItemByBigTypeAndSmallType(int btype, int stype) const;
  /// In their own order.
  Selection<RewardRow> GetAllDataBybtype(int btype) const;

  // Achievements and levels, the lowest first.
  const Selection<RewardRow>& GetAllAchievementItemsSorted() const { return GetAllItemsByBigType(2); }
  /// The next achievement above these points.
  std::optional<int> GetAchievementHighByPoint(int points) const;
  const std::string& GetAchievementDescByStype(int stype) const;
  const std::string& GetAchievementRewardByStype(int stype) const;
  int GetLevelUpRewardCount() const { return static_cast<int>(GetAllItemsByBigType(11).size()); }
  /// Counted from 1.
  const RewardRow& GetLevelUpRewardModelByIndex(int index) const;

  // Places in the arena and in the palace fights.
  const Selection<RewardRow>& GetArenaRewards() const { return GetAllItemsByBigType(8); }
  const RewardRow* GetArenaRewardInfoByRank(int rank) const;
  const Selection<RewardRow>& GetGongdouRewardInfo() const { return GetAllItemsByBigType(17); }
  const RewardRow& GetGongdouPaimingRewardInfo(int rank) const;
  const Selection<RewardRow>& GetGongdou2RewardInfo() const { return GetAllItemsByBigType(18); }
  const RewardRow& GetGongdou2PaimingRewardInfo(int rank) const;

  // World bosses. Kind 101 is the rank, 102 the second list, 103 the percentage; modes 1 and 4 have their
  // own lists.
  const Selection<RewardRow>& GetBossReward(int kind, int mode) const;
  const RewardRow& GetBossRewardModel(int kind, int value, int mode) const;

  // Other features.
  const Selection<RewardRow>& GetWeiboShareAward() const { return GetAllItemsByBigType(13); }
  const Selection<RewardRow>& GetAnswerRewardTb() const { return GetAllItemsByBigType(110); }
  /// The one of both types, or nothing: for the sign-in a day and a VIP level.
  const RewardRow* GetSingleSignRewardByType(int btype, int stype) const;
  /// "" for an unknown box.
  const std::string& GetFiveStarBoxRewardByStype(int stype) const;

  void Index();

 private:
  std::map<int, Selection<RewardRow>> byType;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRRewardTemplateJsonModel> reward_template{"reward_template"};
}
