/*
 * Keeps the practice going by asking the server for experience each time it falls due, and draws
 * its button. A gain reply either carries the next due time, for which startPractice sets the
 * timer, or ends the practice in the cache. Besides the timer, gain watches for an overdue
 * practice and asks again. Show redraws the button, its shine and the running dots from the cached
 * role.
 */
#include "module/mainscene/HubPractice.h"

#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Views.h"
#include "engine/actions/Actions.h"
#include "framework/LogicManager.h"
#include "module/mainscene/HubScene.h"
#include "module/training/Doors.h"
#include "protocol/requests/Practice.h"
#include "util/Guide.h"
#include "util/screens/Badges.h"

HubPractice::HubPractice(HubScene& scene)
    : holder(scene, "node_practice"),
      button(scene, "btn_practice"),
      dotsHolder(scene, "node_ani"),
      dots{{{scene, "sp_dot1"}, {scene, "sp_dot2"}, {scene, "sp_dot3"}}},
      timer(scene),
      gain{scene, [this] { return !IsOverdue(); },
           [this] {
             YRBridge::SendPracticeQuery_1225();  // whether it runs at all
             getExpFromServer();
           }} {
  for (const char* name : {"btn_practice", "btn_practice_around"})
    scene.OnClick(name, [] {
      if (YRUtils::CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_Practice))
        YRUtils::Open(YRDefine::UIView::practice_root);
    });
  scene.Follow([this] { Show(); });
  scene.OnMessage(YRBridge::SendPracticeGain_1228, [this](const YRBridge::PracticeGain_1228& practice) {
    YRBridge::SendPracticeQuery_1225();
    // A next time of zero or less means that the practice has ended, so the timer stops and the
    // cache is corrected.
    if (practice.nexttime > 0) return startPractice(practice.nexttime);
    timer.Stop();
    YRCacheManager::GetRoleInfoModel().table.practice_islearning = false;
  });
}

void HubPractice::startPractice(std::int64_t time) {
  nTime = time;
  // The server clock is cut down to whole seconds: a time of 500 at 497300 milliseconds gives 500
  // - 497, a wait of 3.
  const std::int64_t wait = time - YRUtils::GetCurrServerTime() / 1000;
  if (wait >= 0)
    timer.After(static_cast<double>(wait), [this] { getExpFromServer(); });
  else
    timer.Stop();
}

void HubPractice::getExpFromServer() { YRBridge::SendPracticeGain_1228(nTime); }

bool HubPractice::IsOverdue() const {
  return YRCacheManager::GetRoleInfoModel().table.practice_islearning &&
         nTime <= YRUtils::GetCurrServerTime() / 1000;
}

void HubPractice::Show() {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const bool isLearning = role.table.practice_islearning;
  const bool isShown = isLearning || role.GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_Practice;
  // The shine invites a player who has the level but is not practising; it goes out once the
  // practice runs.
  YRUtils::AddShinningPngNode("shining", &*holder, isShown && !isLearning);
  button->SetSpriteFilePathRelative(isLearning ? "MIRELOT_M_RES/image/practice/practice_icon2.png"
                                               : "MIRELOT_M_RES/image/practice/practice_logo.png");
  button->SetVisibleAndRespondTouchRecur(isShown);

  dotsHolder->SetVisible(isLearning);
  // Only a change starts or stops the dots; otherwise each redraw would throw them back to the
  // first step.
  if (std::exchange(hasRunningDots, isLearning) == isLearning) return;
  dotsHolder->StopAllActions();
  if (!isLearning) return;
  std::vector<Action> steps;
  // One round shows one, two, three and no dots for 0.7 seconds each, 2.8 seconds in all.
  for (const int count : {1, 2, 3, 0})
    steps.push_back(Sequence([this, count] { ShowDots(count); }, Delay(0.7)));
  dotsHolder->RunAction(RepeatForever(SequenceOf(std::move(steps))));
}

void HubPractice::ShowDots(int count) {
  // The count falls with each dot: 2 shows the first two and hides the third, 0 hides all three.
  for (Child<CZAVNode>& dot : dots) dot->SetVisible(count-- > 0);
}
