#include "module/mainscene/HubExtraButtons.h"

#include <algorithm>

#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Features.h"
#include "module/mainscene/HubScene.h"
#include "protocol/requests/Payment.h"
#include "util/screens/Badges.h"

namespace {

constexpr std::string_view shine = "shining";

void PutLeftEdgeAt(CZAVNode& button, float x, float width) {
  const float middle = x + width / 2;
  button.SetPosition(middle + (button.GetAnchorPoint().x - 0.5F) * button.GetContentSize().width,
                     button.GetPositionY());
}
void PutLeftEdgeAt(CZAVNode& button, float x) { PutLeftEdgeAt(button, x, button.GetContentSize().width); }

}  // namespace

HubExtraButtons::HubExtraButtons(HubScene& scene)
    : scene(scene),
      firstRecharge(scene, "node_first_recharge"),
      activity(scene, "node_activity"),
      tribute(scene, "node_tribute"),
      banquet(scene, "node_guanquan"),
      practice(scene, "node_practice"),
      onlineAward(scene, "node_online"),
      firstRechargeButton(scene, "btn_first_recharge"),
      activityButton(scene, "btn_activity") {
  for (const std::string_view change :
       {YRDefine::Event::roleLevelChanged, YRDefine::Event::officialRankChanged})
    scene.OnEvent(change, [this] { ResetExtraBtnsPositionHandler(); });
  scene.Follow([this] { UpdateExcitingActivityStatus(); });
  scene.OnEvent(YRDefine::Event::update_first_charge_iden_event, [this] { ResetChargeBtnState(); });
  scene.OnEvent(YRDefine::Event::update_tribute_event, [this] { OnTributeUpdateHandler(); });
  scene.OnMessage(YRBridge::SendRecvFirstChargePackage,
                  [this](const YRBridge::RecvFirstChargePackage&) { ResetChargeBtnState(); });
}

bool HubExtraButtons::GivesTribute() {
  constexpr int firstRank = 3;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  return role.GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_GongWu &&
         role.GetOfficerRank() >= firstRank;
}

void HubExtraButtons::ResetExtraBtnsPositionHandler() {
  constexpr float step = 100;
  float x = 0;

  ResetChargeBtnState();
  firstRecharge->SetVisibleAndRespondTouchRecur(true);
  PutLeftEdgeAt(*firstRecharge, x);
  x += step;

  activity->SetVisibleAndRespondTouchRecur(true);
  PutLeftEdgeAt(*activity, x, activityButton->GetContentSize().width);
  x += step;

  const bool givesTribute = GivesTribute();
  tribute->SetVisibleAndRespondTouchRecur(givesTribute);
  if (givesTribute) {
    OnTributeUpdateHandler();
    PutLeftEdgeAt(*tribute, x);
    x += step;
  }

  PutLeftEdgeAt(*banquet, x);  // its countdown shows and hides it

  const bool canPractise =
      YRCacheManager::GetRoleInfoModel().GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_Practice;
  practice->SetVisible(canPractise);
  if (canPractise) {
    scene.SetPracticeBtnState();
    onlineAward->SetPosition(practice->GetContentSize().width + 30, onlineAward->GetPositionY());
  } else {
    onlineAward->SetPosition(onlineAward->GetContentSize().width / 2 + 20, onlineAward->GetPositionY());
  }
}

/// Until the gift for the first recharge is taken, the button invites to it; it shines while the gift waits.
void HubExtraButtons::ResetChargeBtnState() {
  const int mark = YRCacheManager::GetRoleInfoModel().GetFirstChargeIden();
  const bool isTaken = mark < 0;  // also before the server has told it
  const std::string_view picture = isTaken ? "logo_recharge.png" : "first_charge_gift.png";
  firstRechargeButton->SetNormalSprite(picture);
  firstRechargeButton->SetSelectedSprite(picture);
  firstRechargeButton->Select(isTaken);
  YRUtils::AddShinningPngNode(shine, &*firstRecharge, mark > 0);
}

void HubExtraButtons::UpdateExcitingActivityStatus() {
  YRUtils::AddShinningPngNode(shine, &*activity,
                              YRUtils::CheckSigninRewardNotReceived() ||
                                  YRUtils::CheckLevelUpRewardNotReceived() || YRUtils::CheckHasRewards2Get());
}

void HubExtraButtons::OnTributeUpdateHandler() {
  const auto& tasks = YRCacheManager::GetRoleInfoModel().GetTributeData();
  YRUtils::AddShinningPngNode(shine, &*tribute, std::ranges::any_of(tasks, [](const auto& slot) {
                                return slot.second.taskStatus == 1 && slot.second.isComplete;
                              }));
}
