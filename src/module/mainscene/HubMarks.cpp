/*
 * Ties scene events and server messages to the marks on the main scene, and draws the badges and
 * speech bubbles. Register binds the handlers; OnLayoutLoaded prepares the bubbles, brings the
 * tribute and task marks up to date and has the petals drop five seconds later. A bubble remembers
 * whether it speaks and runs its cycle only while it does.
 */
#include "module/mainscene/HubMarks.h"

#include "common/NodeEffects.h"
#include "common/Notices.h"
#include "define/Events.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "module/mainscene/Rename.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Payment.h"
#include "protocol/requests/Profile.h"
#include "util/Badges.h"
#include "util/HeadIcons.h"

void HubMarks::Register() {
  namespace Events = YRDefine::Event;
  scene.OnEvent(Events::update_tribute_event, [this] { OnTributeUpdateHandler(); });
  scene.OnEvent(Events::update_achievement_notify_rewards_event, [] {
    YRUtils::ShowStringTip(XMLManager::GetString("achievement_point_rewards_can_receive"));
  });
  scene.OnEvent(Events::update_proposal_num_event, [this] { OnProposalNumUpdateEventHandler(); });
  scene.OnEvent(Events::updateMarriageInfoEvent, [this] { OnMarriageInfoUpdateEventHandler(); });
  scene.RegisterMessageFunc(
      Events::GetRoleHeadIconFromWebServer, MFT_HttpEventReceived,
      [](std::string_view savedPath) { The<YRHeadIconManager>().OnDownloadEnded(savedPath); });
  scene.OnMessage(1012, [](const YRBridge::Message_1012& reply) { TakeNewRoleName(reply.name); });
  scene.OnMessage(1050, [this](const YRBridge::RecvFirstChargePackage&) { ResetChargeBtnState(); });
}

void HubMarks::OnLayoutLoaded() {
  letterButtonPlace = letterButton->GetPosition();
  stageBubble.Prepare(XMLManager::GetString("str_watchacting_tip"));
  kitchenBubble.Prepare(XMLManager::GetString("str_kitchen_tip"));
  // Called directly once, since the event brings only later changes.
  OnTributeUpdateHandler();
  RefreshMainTaskStatus();
  scene.After(5s, [this] { DropPetals(); });
}

// Badges of the buildings.

void HubMarks::UpdatePromotionStatus() {
  YRUtils::ShowTipIcon(&*promotionBadge, YRUtils::CheckAllPromotionChanllengeUsed() ||
                                             YRUtils::CheckPromotionSalaryCanReceive());
}
void HubMarks::SetXuanXiuNum(int count) { YRUtils::ShowTipIcon(&*consortBadge, count > 0); }
void HubMarks::SetDuobaoNum(int count) { YRUtils::ShowTipIcon(&*treasureBadge, count > 0); }

// Bubbles.

void SpeechBubble::Prepare(std::string_view text) {
  PartOf<CZAVLabel>(*node, "lbl_tip")->SetString(text);
  node->SetScale(0.8F);
  // Matches the initial speaks of false, so a first Speak(false) can return early and the bubble
  // is still hidden.
  node->SetVisible(false);
}

void SpeechBubble::Speak(bool on) {
  // A repeated call with the same state leaves the running cycle alone; otherwise each refresh
  // would start it from the beginning.
  if (std::exchange(speaks, on) == on) return;
  // Without this, an old cycle would bring the bubble back after it was turned off.
  node->StopAllActions();
  node->SetVisible(on);
  if (on) node->RunAction(RepeatForever(Sequence(Show(), Delay(4), Hide(), Delay(6))));
}
