#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/LogicManager.h"

/// Counts down above everything else until the server stops for maintenance. Play goes on below it.
class YRStopServiceNoticeLogic final : public ZAVUILogicExtend {
  Child<CZAVLabel> lblCd{*this, "lbl_cd"};

  void CustomInitializeAfterDataAndResLoaded() override {
    Every(1s, &YRStopServiceNoticeLogic::Tick);
    Tick();
  }

  /// The seconds lie in the role model, where another announcement changes them.
  void Tick() {
    YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    const int seconds = role.GetStopServiceTime();
    if (seconds < 0) return ZAVLogicUtil::CloseLogicNow(this);
    lblCd->SetString(YRUtils::GetCDTimeStr(seconds * std::int64_t{1000}));
    role.UpdateStopServiceTime(seconds - 1);
  }
};
REGISTER_LOGIC(YRStopServiceNoticeLogic);
