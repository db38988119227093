/*
 * Runs the online award through three states: counting down, ready to take, and all taken. The
 * server's answer to a query or to a taken award sets the next end time, and a one-second timer
 * redraws the button from it until the countdown ends. A click takes the award when ready, and
 * otherwise previews the next one.
 */
#include "module/mainscene/HubOnlineAward.h"

#include "common/ServerTime.h"
#include "framework/LogicManager.h"
#include "module/mainscene/HubScene.h"
#include "module/windows/AwardWindow.h"
#include "util/screens/Badges.h"
#include "util/things/Awards.h"

namespace {

constexpr std::int64_t allTaken = -1;  // as an end time

}  // namespace

HubOnlineAward::HubOnlineAward(HubScene& scene)
    : scene(scene),
      holder(scene, "node_online"),
      button(scene, "btn_onlineaward"),
      title(scene, "lbl_onlineaward"),
      timeLeft(scene, "lbl_remainaward_time"),
      timer(scene),
      online_award_end_time(allTaken) {
  scene.OnClick("btn_onlineaward", [this] { OnLineAwardClick(); });
  scene.OnMessage(YRBridge::SendOnlineAwardQuery_1597,
                  [this](const YRBridge::OnlineAwardState_1597& next) { StartOnlineAwardCDTimer(next); });
  scene.OnReply(YRBridge::SendOnlineAward_1596, [this](const YRBridge::OnlineAward_1596& taken) {
    StartOnlineAwardCDTimer(taken.next);
    YRUtils::PlayAcquireAwardHandler(&this->scene, taken.award);
  });
}

void HubOnlineAward::OnLineAwardClick() {
  if (isReady) return scene.Ask(YRBridge::SendOnlineAward_1596);
  if (nextAward.empty()) return;
  YRUtils::PlayAcquireAwardHandler(&scene, nextAward);
  // The preview window gets the end time as well, so it can count down on its own.
  if (auto* window = FindLogic<AwardWindow>()) window->SetCDTimeHandler(online_award_end_time);
}

void HubOnlineAward::StartOnlineAwardCDTimer(const YRBridge::OnlineAwardState_1597& next) {
  nextAward = next.nextAward;
  // At server time 1000000, 90 seconds left give 1090000. A value of 0 is kept and lies far in the
  // past, which means ready; -1 is kept as allTaken.
  online_award_end_time = next.secondsLeft > 0
                              ? YRUtils::GetCurrServerTime() + std::int64_t{next.secondsLeft} * 1000
                              : next.secondsLeft;
  timeLeft->SetScaleX(0.8F);  // hours, minutes and seconds in the width of a button
  timer.Every(1s, [this] { UpdateOnlineAwardCDTimer(); });
  // Runs after the timer is started, because it stops the timer again if there is nothing to
  // count.
  UpdateOnlineAwardCDTimer();
}

void HubOnlineAward::UpdateOnlineAwardCDTimer() {
  const std::int64_t left = online_award_end_time - YRUtils::GetCurrServerTime();
  const bool isOver = online_award_end_time == allTaken;
  const bool isCounting = !isOver && left > 0;
  isReady = !isOver && !isCounting;
  if (!isCounting) timer.Stop();

  button->SetVisibleAndRespondTouchRecur(!isOver);
  title->SetVisible(!isCounting);
  timeLeft->SetVisible(isCounting);
  if (isCounting) timeLeft->SetString(YRUtils::GetCDTimeStr(left));
  YRUtils::AddShinningPngNode("shining", &*holder, isReady);
}
