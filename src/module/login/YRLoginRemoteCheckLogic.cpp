#include <utility>

#include "module/login/SessionBreak.h"
#include "util/Connections.h"
#include "util/TaskIcon.h"

/// Says that the account has logged in on another device. There is no way on but a new login.
class YRLoginRemoteCheckLogic final : public ZAVUILogicExtend {
  bool isRelogging = false;

  void RegisterCallback() override { OnClick("btn_relogin", &YRLoginRemoteCheckLogic::OnBtnReloginClick); }

  void CustomInitializeBeforeDataAndResLoaded() override {
    YRUtils::ShowTask(false);
    LetMainSceneRest();
  }

  void OnBtnReloginClick() {
    if (!std::exchange(isRelogging, true)) YRUtils::ReLoginGame();
  }

  void OnDestroy() override { ZAVAppUtil::DispatchEventNow(); }
};
REGISTER_LOGIC(YRLoginRemoteCheckLogic);
