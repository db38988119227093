#include "data/config/Rewards.h"
#include "framework/MissingAnswer.h"
#include "module/activity_hub/LevelRewards.h"
#include "protocol/requests/LevelRewards.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/things/Awards.h"
#include "util/ui/AwardCells.h"

/// A ladder of rewards: one for each of a few levels, to be taken once.
class YRLevelUpActivityLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  MissingAnswer::StandsOn taken{*this, YRBridge::SendLevelAwardsQuery_1129};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIExcitingActivity); });
  }
};
REGISTER_LOGIC(YRLevelUpActivityLogic);

class YRLevelUpActivityVerListLogic final : public PagedList<const RewardRow*>, public LevelRewards {
  using Self = YRLevelUpActivityVerListLogic;

  void RegisterCallback() override {
    OnRowClick("btn_receive", &Self::OnReceiveClickHandler);
    OnReply(YRBridge::SendLevelAward_1130, &Self::OnAwardTaken);
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendLevelAwardsQuery_1129, 0); }

  void OnLevelAwards(bool ok) override {
    if (ok) ShowAll();
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }
  void ShowAll() {
    constexpr int levels = 11;
    const auto& rewards =
        ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllItemsByBigType(levels);
    SetKnownPages(1);
    ShowPage(0, {rewards.begin(), rewards.end()});
  }

  void FillCell(CZAVDataGrid& cell, const RewardRow* const& reward) override {
    YRUIUtils::UpdateLevelUpRewardNode(cell, *reward);
    YRUIUtils::ResetBtnStatusOfLevelUpRewardNode(*PartOf<CZAVBtn>(cell, "btn_receive"), *reward);
  }

  void OnReceiveClickHandler(const RewardRow* const& reward) {
    Ask(YRBridge::SendLevelAward_1130, 0, YRUtils::ToNumber(reward->stype));
  }
  void OnAwardTaken(const YRBridge::LevelAward_1130& taken) {
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), taken.award);
  }
};
REGISTER_LOGIC(YRLevelUpActivityVerListLogic);
