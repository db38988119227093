#include "module/mainscene/HubBanquet.h"

#include "common/ServerTime.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/banquet/BanquetScreen.h"
#include "module/mainscene/HubScene.h"

HubBanquet::HubBanquet(HubScene& scene)
    : entry(scene, "node_guanquan"), timeLeft(scene, "lbl_guanquan_time_left"), timer(scene) {
  scene.OnClick("btn_guanquan", [&scene] { scene.Ask(YRBridge::SendMessage_1284); });
  scene.OnMessage(
      1283, [this](const YRBridge::Message_1283& state) { OnStateChanged(state.eventId, state.endTime); });
  scene.OnReply(YRBridge::SendMessage_1284, [&scene](const YRBridge::Message_1284& standing) {
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIGuanquanLunch, &scene);
    if (auto* lunch = FindLogic<BanquetScreen>()) lunch->SetMetaData(standing);
  });
}

void HubBanquet::OnStateChanged(int eventId, std::int64_t endTime) {
  constexpr int banquet = 14;
  if (endTime <= 0) return Show(false);
  if (eventId == banquet) {
    Show(true);
    GUANQUAN_TIME_STAMP = (YRUtils::InMilliseconds(endTime) - YRUtils::GetCurrServerTime()) / 1000;
    timeLeft->SetString(YRUtils::GetCDTimeStr(GUANQUAN_TIME_STAMP * 1000));
  }
  StartGuanquanTick();
}

void HubBanquet::StartGuanquanTick() {
  timer.Every(1s, [this] { GaunquanTick(); });
}

void HubBanquet::GaunquanTick() {
  if (GUANQUAN_TIME_STAMP <= 0) {
    timer.Stop();
    Show(false);
    return;
  }
  --GUANQUAN_TIME_STAMP;
  timeLeft->SetString(YRUtils::GetCDTimeStr(GUANQUAN_TIME_STAMP * 1000));
}
