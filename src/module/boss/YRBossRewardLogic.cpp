/*
 * Shows what a boss battle pays: three lists of reward rows, and a screen around them that adds
 * the row matching the player's present standing. The lists differ only in the kind they pass to
 * the config lookup, while the screen works that kind out from the open tab. Lists and screen each
 * read the boss's id from their own parameters and draw the awards through one helper.
 */
#include "data/cache/YRBossCacheModel.h"
#include "data/config/Rewards.h"
#include "module/boss/BossRanks.h"
#include "module/boss/BossScreen.h"
#include "util/Screen.h"
#include "util/ui/AwardCells.h"

namespace {

// The order follows the tabs: the screen adds the tab's index to the first value, so tab 2 asks
// for 101 + 2 = 103. A value put in between would part the lists from the tabs.
enum BossRewards : int { ForPlayers = 101, ForFamilies, ForEverybody };

const YRRewardTemplateJsonModel& Rewards() {
  return ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
}

void ShowBossAwards(CZAVNode& node, const RewardRow& reward) {
  YRUIUtils::ShowAwards(node, "datagrid_card_icon_", reward.reward, 5);
}

}  // namespace

/// What each place brings, or each part of the boss's health that is left.
class BossRewardList : public RowList<const RewardRow*> {
 protected:
  explicit BossRewardList(BossRewards kind) : kind(kind) {}

 private:
  const BossRewards kind;
  // An id below 1 is raised to 1, so the lookup is not asked for boss 0.
  const int bossId = std::max(YRUtils::Given(*this, Param::BossId), 1);

  std::vector<const RewardRow*> Rows() override { return Rewards().GetBossReward(kind, bossId); }
  void FillCell(CZAVDataGrid& cell, const RewardRow* const& reward) override {
    SetText(cell, "label_rank", reward->name);
    ShowBossAwards(cell, *reward);
  }
};

REGISTER_LOGIC_AS(BossRewardList, YRBossRewardPersonalListLogic, ForPlayers);
REGISTER_LOGIC_AS(BossRewardList, YRBossRewardFamilyListLogic, ForFamilies);
REGISTER_LOGIC_AS(BossRewardList, YRBossRewardWorldListLogic, ForEverybody);

/// The screen around them, with what the player would get as things stand.
class YRBossRewardLogic final : public ZAVMultiplexLogicExtend {
  const int bossId = std::max(YRUtils::Given(*this, Param::BossId), 1);
  BossRanks ranks{*this, bossId};
  Child<CZAVLabel> title{*this, "label_award_1"}, caption{*this, "label_rank"},
      place{*this, "label_rank_num"};

  void RegisterCallback() override { Follow(&YRBossRewardLogic::ShowOwn); }
  void OnPageChanged(int /*before*/, int /*tab*/) override { ShowOwn(); }

  void ShowOwn() {
    const int tab = GetCurPageIndex();
    const YRBossCacheModel& model = YRCacheManager::GetBossBattleCacheModel();
    // On tab 2 the family's rank is read as well, but it reaches only a label that is hidden
    // there.
    const int rank = tab == 0 ? model.GetRoleHurtRank() : model.GetRoleFamilyRank();
    const bool isForEverybody = tab == 2;
    title->SetString(XMLManager::GetString(isForEverybody ? "boss_award_2" : "boss_award_1"));
    caption->SetVisible(!isForEverybody);
    place->SetVisible(!isForEverybody);
    caption->SetString(XMLManager::GetString(tab == 0 ? "boss_my_rank" : "boss_my_rank2"));
    place->SetString(rank > 0 ? std::to_string(rank) : std::string(XMLManager::GetString("boss_rank_2")));
    // The second argument changes its meaning with the kind: a rank on the first two tabs, the
    // boss's health ratio on the third. On tab 1 with rank 4 and boss 2 the call asks for 102, 4,
    // 2.
    const RewardRow& reward = Rewards().GetBossRewardModel(
        ForPlayers + tab, isForEverybody ? model.GetBossHpRatio() : rank, bossId);
    ShowBossAwards(*GetView(), reward);
    PartOf(*GetView(), "label_nothing")->SetVisible(reward.reward.empty());
  }
};
REGISTER_LOGIC(YRBossRewardLogic);
