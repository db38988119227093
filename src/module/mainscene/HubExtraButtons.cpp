#include <algorithm>

#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "module/mainscene/HubMarks.h"
#include "util/Badges.h"

namespace {

constexpr std::string_view shine = "shining";

void PutLeftEdgeAt(CZAVNode& button, float x, float width) {
  const float middle = x + width / 2;
  button.SetPosition(middle + (button.GetAnchorPoint().x - 0.5F) * button.GetContentSize().width,
                     button.GetPositionY());
}
void PutLeftEdgeAt(CZAVNode& button, float x) { PutLeftEdgeAt(button, x, button.GetContentSize().width); }

}  // namespace

void HubMarks::UpdateView_TopBtns() {
  ResetExtraBtnsPositionHandler();
  UpdateExcitingActivityStatus();
  UpdatePromotionStatus();
}

void HubMarks::ResetExtraBtnsPositionHandler() {
  namespace OpensAt = YRDefine::FunctionsOpenedByLevel;
  constexpr float step = 100;
  constexpr int firstRankWithTribute = 3;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  float x = 0;

  ResetChargeBtnState();
  firstRecharge->SetVisibleAndRespondTouchRecur(true);
  PutLeftEdgeAt(*firstRecharge, x);
  x += step;

  activity->SetVisibleAndRespondTouchRecur(true);
  PutLeftEdgeAt(*activity, x, activityButton->GetContentSize().width);
  x += step;

  const bool givesTribute =
      role.GetRoleLv() >= OpensAt::YR_GongWu && role.GetOfficerRank() >= firstRankWithTribute;
  tribute->SetVisibleAndRespondTouchRecur(givesTribute);
  if (givesTribute) {
    OnTributeUpdateHandler();
    PutLeftEdgeAt(*tribute, x);
    x += step;
  }

  PutLeftEdgeAt(*banquet, x);  // its countdown shows and hides it

  const bool canPractise = role.GetRoleLv() >= OpensAt::YR_Practice;
  practice->SetVisible(canPractise);
  if (canPractise) {
    scene.SetPracticeBtnState();
    onlineAward->SetPosition(practice->GetContentSize().width + 30, onlineAward->GetPositionY());
  } else {
    onlineAward->SetPosition(onlineAward->GetContentSize().width / 2 + 20, onlineAward->GetPositionY());
  }
}

/// Before the first recharge the button invites to it; then it shines until the gift for it is taken.
void HubMarks::ResetChargeBtnState() {
  const int mark = YRCacheManager::GetRoleInfoModel().GetFirstChargeIden();
  if (mark < 0) {
    constexpr std::string_view plainRecharge = "logo_recharge.png";
    firstRechargeButton->SetNormalSprite(plainRecharge);
    firstRechargeButton->SetSelectedSprite(plainRecharge);
    firstRechargeButton->SetSelected();
  }
  YRUtils::AddShinningPngNode(shine, &*firstRecharge, mark > 0);
}

void HubMarks::UpdateExcitingActivityStatus() {
  YRUtils::AddShinningPngNode(shine, &*activity,
                              YRUtils::CheckSigninRewardNotReceived() ||
                                  YRUtils::CheckLevelUpRewardNotReceived() || YRUtils::CheckHasRewards2Get());
}

void HubMarks::OnTributeUpdateHandler() {
  const auto& tasks = YRCacheManager::GetRoleInfoModel().GetTributeData();
  YRUtils::AddShinningPngNode(shine, &*tribute, std::ranges::any_of(tasks, [](const auto& slot) {
                                return slot.second.taskStatus == 1 && slot.second.isComplete;
                              }));
}
