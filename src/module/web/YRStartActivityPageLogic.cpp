#include "core/YRUpdateLogic.h"
#include "framework/LogicManager.h"
#include "util/screens/TaskIcon.h"

/// Holds the operator's activity page of the player's server. Start-up waits until it has been read, when it
/// is shown so early.
class YRStartActivityPageLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_close_", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
  void OnDestroy() override {
    if (auto* screen = FindLogic<UpdateScreen>()) screen->StartCheckCurPlatform();
  }
};
REGISTER_LOGIC(YRStartActivityPageLogic);
