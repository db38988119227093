/*
 * Lays out the row of extra buttons and lights those where something waits. One pass places the
 * buttons from left to right, leaving no gap for a tribute that the player can't give yet, and
 * then moves the group with practice and the online award up to the row's end. Pictures and shines
 * are set afterwards from the role's data.
 */
#include "module/mainscene/HubExtraButtons.h"

#include <algorithm>

#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "module/mainscene/HubScene.h"
#include "util/screens/Badges.h"

namespace {

constexpr std::string_view shine = "shining";

// Works for any anchor: with x 100 and both widths 80, an anchor of 0.5 gives position 140 and an
// anchor of 0 gives 100.
void PutLeftEdgeAt(CZAVNode& button, float x, float width) {
  const float middle = x + width / 2;
  button.SetPosition(middle + (button.GetAnchorPoint().x - 0.5F) * button.GetContentSize().width,
                     button.GetPositionY());
}
void PutLeftEdgeAt(CZAVNode& button, float x) { PutLeftEdgeAt(button, x, button.GetContentSize().width); }

}  // namespace

HubExtraButtons::HubExtraButtons(HubScene& scene)
    : firstRecharge(scene, "node_first_recharge"),
      activity(scene, "node_activity"),
      tribute(scene, "node_tribute"),
      banquet(scene, "node_guanquan"),
      practice(scene, "node_practice"),
      onlineAward(scene, "node_online"),
      firstRechargeButton(scene, "btn_first_recharge"),
      activityButton(scene, "btn_activity") {
  scene.Follow([this] {
    ShowRow();
    ShowFirstRecharge();
    ShowShines();
  });
}

bool HubExtraButtons::GivesTribute() {
  constexpr int firstRank = 3;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  return role.GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_GongWu &&
         role.GetOfficerRank() >= firstRank;
}

void HubExtraButtons::ShowRow() {
  constexpr float step = 100;
  float x = 0;

  PutLeftEdgeAt(*firstRecharge, x);
  x += step;

  // Measured by the button inside, as the node's own size may differ from what is seen.
  PutLeftEdgeAt(*activity, x, activityButton->GetContentSize().width);
  x += step;

  tribute->SetVisible(GivesTribute());
  // With tribute the banquet stands at 300 and the rest begins from 400; without it, at 200 and
  // 300.
  if (GivesTribute()) {
    PutLeftEdgeAt(*tribute, x);
    x += step;
  }

  PutLeftEdgeAt(*banquet, x);  // its countdown shows and hides it
  x += step;
  PutRestAt(x);

  const bool canPractise =
      YRCacheManager::GetRoleInfoModel().GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_Practice;
  practice->SetVisible(canPractise);
  // Counted within the group: beside a practice button 80 wide the award stands at 110, and
  // without practice an award 60 wide stands at 50.
  onlineAward->SetPosition(
      canPractise ? practice->GetContentSize().width + 30 : onlineAward->GetContentSize().width / 2 + 20,
      onlineAward->GetPositionY());
}

/// Practice and online award follow without a gap.
void HubExtraButtons::PutRestAt(float x) {
  constexpr float ownMargin = 20;
  const CZAVNode& row = *firstRecharge->GetParent();
  CZAVNode& rest = *practice->GetParent();
  // The x was counted inside the row, so it is scaled like the row before the row's position is
  // added: at position 50 and scale 0.5, an x of 400 gives 50 + 380 * 0.5 = 240.
  rest.SetPosition(row.GetPositionX() + (x - ownMargin) * row.GetScaleX(), rest.GetPositionY());
}

/// Until the gift for the first recharge is taken, the button invites to it; it shines while the gift waits.
void HubExtraButtons::ShowFirstRecharge() {
  // The sign decides: -1 shows the plain recharge picture, 0 the gift, and 1 the gift with a
  // shine.
  const int mark = YRCacheManager::GetRoleInfoModel().GetFirstChargeIden();
  const bool isTaken = mark < 0;  // also before the server has told it
  const std::string_view picture = isTaken ? "logo_recharge.png" : "first_charge_gift.png";
  firstRechargeButton->SetNormalSprite(picture);
  firstRechargeButton->SetSelectedSprite(picture);
  firstRechargeButton->Select(isTaken);
  YRUtils::AddShinningPngNode(shine, &*firstRecharge, mark > 0);
}

void HubExtraButtons::ShowShines() {
  YRUtils::AddShinningPngNode(shine, &*activity,
                              YRUtils::CheckSigninRewardNotReceived() ||
                                  YRUtils::CheckLevelUpRewardNotReceived() || YRUtils::CheckHasRewards2Get());
  const auto& tasks = YRCacheManager::GetRoleInfoModel().GetTributeData();
  // One completed task with status 1 is enough, and with no tasks at all there is no shine.
  YRUtils::AddShinningPngNode(shine, &*tribute, std::ranges::any_of(tasks, [](const auto& slot) {
                                return slot.second.taskStatus == 1 && slot.second.isComplete;
                              }));
}
