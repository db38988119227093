/*
 * Shows the way to the banquet while it lasts. A state message sets the shared hours, the entry's
 * visibility and the countdown, whose end hides the entry again; a tap asks to enter, and the
 * reply opens the banquet with the standing it brings.
 */
#include "module/mainscene/HubBanquet.h"

#include <algorithm>

#include "define/Views.h"
#include "engine/base/Game.h"
#include "framework/LogicManager.h"
#include "module/banquet/BanquetScreen.h"
#include "module/banquet/Doors.h"
#include "module/mainscene/HubScene.h"

HubBanquet::HubBanquet(HubScene& scene)
    : entry(scene, "node_guanquan"),
      timeLeft(scene, "lbl_guanquan_time_left"),
      untilEnd(
          scene, [this](std::int64_t left) { timeLeft->SetString(YRUtils::GetCDTimeStr(left)); },
          [this] { Show(false); }) {
  scene.OnClick("btn_guanquan", [&scene] { scene.Ask(YRBridge::SendBanquetEntry_1284); });
  scene.OnMessage(YRBridge::SendBanquetQuery_1283, [this](const YRBridge::BanquetState_1283& state) {
    OnStateChanged(state.eventId, state.endTime);
  });
  scene.OnReply(YRBridge::SendBanquetEntry_1284, [](const YRBridge::BanquetEntry_1284& standing) {
    if (auto* lunch = YRUtils::Open<BanquetScreen>(YRDefine::UIView::UIGuanquanLunch))
      lunch->SetMetaData(standing);
  });
}

void HubBanquet::OnStateChanged(int eventId, std::int64_t endTime) {
  constexpr int banquet = 14;
  // Another event's running time is ignored, but an end of zero or less passes for any event: it
  // is stored as 0 and so clears the hours.
  if (endTime > 0 && eventId != banquet) return;
  const Period& hours =
      The<BanquetHeld>().hours = {.end = YRUtils::InMilliseconds(std::max<std::int64_t>(endTime, 0))};
  Show(hours.IsOn());
  untilEnd.To(hours.end);
}
