/*
 * Lists level rewards from the reward_template table and lets the player claim them row by row.
 * The screen logic declares query 1129 as something it needs and posts a guide event when that
 * message arrives. The list logic fills a cell for each table row and sends request 1130 for the
 * row whose button was pressed. The award in the reply is then played on the root logic, not on
 * the list.
 */
#include "data/config/Rewards.h"
#include "protocol/requests/LevelRewards.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/things/Awards.h"
#include "util/ui/AwardCells.h"

/// A ladder of rewards: one for each of a few levels, to be taken once.
class YRLevelUpActivityLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Need taken{*this, YRBridge::SendLevelAwardsQuery_1129};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIExcitingActivity); });
    OnMessage(YRBridge::SendLevelAwardsQuery_1129,
              [](ZAVByteArray&) { YRUtils::PostNewGuideJustWatchDoneEvent(); });
  }
};
REGISTER_LOGIC(YRLevelUpActivityLogic);

class YRLevelUpActivityVerListLogic final : public RowList<const RewardRow*> {
  using Self = YRLevelUpActivityVerListLogic;

  void RegisterCallback() override {
    OnRowClick("btn_receive", &Self::OnReceiveClickHandler);
    OnReply(YRBridge::SendLevelAward_1130, &Self::OnAwardTaken);
  }

  std::vector<const RewardRow*> Rows() override {
    // Passed as the big type that picks rows out of reward_template; it is not a count of levels.
    constexpr int levels = 11;
    const auto& rewards =
        ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllItemsByBigType(levels);
    return {rewards.begin(), rewards.end()};
  }

  void FillCell(CZAVDataGrid& cell, const RewardRow* const& reward) override {
    YRUIUtils::UpdateLevelUpRewardNode(cell, *reward);
    YRUIUtils::ResetBtnStatusOfLevelUpRewardNode(*PartOf<CZAVBtn>(cell, "btn_receive"), *reward);
  }

  void OnReceiveClickHandler(const RewardRow* const& reward) {
    // The table holds stype as text, so it is turned into a number before it goes out to say which
    // reward is meant.
    Ask(YRBridge::SendLevelAward_1130, 0, YRUtils::ToNumber(reward->stype));
  }
  void OnAwardTaken(const YRBridge::LevelAward_1130& taken) {
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), taken.award);
  }
};
REGISTER_LOGIC(YRLevelUpActivityVerListLogic);
