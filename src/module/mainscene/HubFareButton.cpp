/*
 * Shows the fare button and its sparkle only between the activity's begin and over times. Each
 * change event hides both and restarts a one-second timer, whose ticks compare the cached times
 * with the server clock and call Show when the state flips.
 */
#include "module/mainscene/HubFareButton.h"

#include "common/ServerTime.h"
#include "data/cache/YRActivityCacheModel.h"
#include "define/Events.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/activity_hub/Doors.h"
#include "module/mainscene/HubScene.h"

HubFareButton::HubFareButton(HubScene& scene)
    : button(scene, "btn_fare_activity"), sparkle(scene, "swf_node_fare"), timer(scene) {
  scene.OnClick("btn_fare_activity", [] { YRUtils::Open(YRDefine::UIView::UIRechargeReceiveFareActivity); });
  scene.OnEvent(YRDefine::Event::ReceiveFare_Activity_Event_Change,
                [this] { ReceiveFare_Activity_Event_Change(); });
}

void HubFareButton::ReceiveFare_Activity_Event_Change() {
  Show(false);
  timer.Stop();
  if (YRCacheManager::GetActivityModel().GetActivityReceiveInfoTable().activity_begin_time <= 0) return;
  timer.Every(1s, [this] { UpdateAwardReceiveCDTimer(); });
  UpdateAwardReceiveCDTimer();
}

void HubFareButton::UpdateAwardReceiveCDTimer() {
  const ActivityReceiveInfo& activity = YRCacheManager::GetActivityModel().GetActivityReceiveInfoTable();
  if (activity.activity_over_time <= 0) return;
  const std::int64_t now = YRUtils::GetCurrServerTime();
  // The activity's times are in seconds, the server clock in milliseconds: an over time of 1000 is
  // compared as 1000000. At exactly that moment the activity already counts as over.
  const bool isOver = std::int64_t{activity.activity_over_time} * 1000 <= now;
  if (isOver) timer.Stop();
  const bool isOn = !isOver && std::int64_t{activity.activity_begin_time} * 1000 <= now;
  if (isOn != isShown) Show(isOn);
}

void HubFareButton::Show(bool show) {
  isShown = show;
  button->SetVisibleAndRespondTouchRecur(show);
  sparkle->SetVisible(show);
  if (!show) return sparkle->End();
  // The movie is loaded only while the node has no path yet; later showings just play it again.
  if (sparkle->GetPath().empty())
    sparkle->InitWithSWFRelativePath("MIRELOT_M_RES/image/activity/fare.swf", true);
  sparkle->Play();
}
