#include "common/Countdown.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/LogicManager.h"
#include "module/windows/Events.h"

/// Counts down above everything else until the server stops for maintenance. Play goes on below it.
class YRStopServiceNoticeLogic final : public ZAVUILogicExtend {
  Child<CZAVLabel> lblCd{*this, "lbl_cd"};
  Countdown untilStop{*this, [this](std::int64_t left) { ShowTimeLeft(left); },
                      [this] { ZAVLogicUtil::CloseLogicNow(this); }};

  void RegisterCallback() override {
    OnEvent(YRDefine::Event::updateStopServiceTimeEvent, &YRStopServiceNoticeLogic::CountFromAnnouncement);
  }
  void CustomInitializeAfterDataAndResLoaded() override { CountFromAnnouncement(); }

  void CountFromAnnouncement() {
    const std::int64_t seconds = YRCacheManager::GetRoleInfoModel().GetStopServiceTime();
    constexpr std::int64_t lastSecond = 999;  // 00:00:00 stands as long as every other
    untilStop.To(YRUtils::GetExactServerTime() + seconds * 1000 + lastSecond);
  }

  /// The role model counts along, one second ahead: -1 says that no stop is to come.
  void ShowTimeLeft(std::int64_t left) {
    lblCd->SetString(YRUtils::GetCDTimeStr(left));
    YRCacheManager::GetRoleInfoModel().UpdateStopServiceTime(static_cast<int>(left / 1000) - 1);
  }
};
REGISTER_LOGIC(YRStopServiceNoticeLogic);
