/*
 * Sends a report every 60 seconds between the start and stop events. It also ends by itself when
 * honour falls below 15 or the server answers with code 5504.
 */
#include "module/mainscene/HubIdleReport.h"

#include "common/Notices.h"
#include "data/cache/YRRoleCacheModel.h"
#include "module/mainscene/Events.h"
#include "module/mainscene/HubScene.h"
#include "protocol/requests/IdleReport.h"

HubIdleReport::HubIdleReport(HubScene& scene) : timer(scene) {
  scene.OnEvent(YRDefine::Event::start_hook_event,
                [this] { timer.Every(60s, [this] { OnKeepHookTimer(); }); });
  scene.OnEvent(YRDefine::Event::stop_hook_event, [this] { StopHookHandler(); });
  scene.OnMessage(YRBridge::SendIdleReport_1234, [this](const ZAVByteArray& reply) {
    constexpr int notIdling = 5504;
    if (reply.GetErrCode() == notIdling) StopHookHandler();
  });
}

void HubIdleReport::StopHookHandler() { timer.Stop(); }

void HubIdleReport::OnKeepHookTimer() {
  constexpr int neededHonour = 15;
  const bool goesOn = YRCacheManager::GetRoleInfoModel().GetHonour() >= neededHonour;
  if (!goesOn) {
    YRUtils::ShowNotice("honour_not_enough");
    StopHookHandler();
    ZAVAppUtil::CreateAndSendUserDefinedEvent("stopHook");
  }
  // Sent even when the timer has just been stopped: with honour 14 this last report carries false,
  // which tells the server that idling ends, while 15 still carries true.
  YRBridge::SendIdleReport_1234(goesOn);
}
