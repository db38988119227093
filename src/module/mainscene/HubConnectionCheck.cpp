/*
 * Looks every five seconds whether the network and the main connection still hold, and leads to
 * the matching dialog if not.
 */
#include "module/mainscene/HubConnectionCheck.h"

#include "module/mainscene/HubScene.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "util/server/Connections.h"

HubConnectionCheck::HubConnectionCheck(HubScene& scene) : timer(scene) {
  scene.OnEvent("event_status_overdue",
                [] { YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::LoginAgain); });
}

void HubConnectionCheck::Begin() {
  timer.Every(5s, [this] { CheckNetWorkAvalible(); });
}

void HubConnectionCheck::CheckNetWorkAvalible() {
  if (ZAVPlatformUtil::GetIsNetworkAvailable() && YRUtils::CheckMainConnectionValid()) return;
  // Stops the timer first, or the dialog would be asked for again every five seconds.
  End();
  YRUtils::ShowNetWorkDisconnected(YRUtils::Disconnection::NoNetwork);
}
