#include <utility>

#include "module/login/SessionBreak.h"
#include "util/screens/TaskIcon.h"
#include "util/server/Connections.h"

/// Says that the account has logged in on another device. There is no way on but a new login.
class YRLoginRemoteCheckLogic final : public ZAVUILogicExtend {
  bool isRelogging = false;

  void RegisterCallback() override { OnClick("btn_relogin", &YRLoginRemoteCheckLogic::OnBtnReloginClick); }

  void CustomInitializeBeforeDataAndResLoaded() override {
    YRUtils::ShowTask(false);
    LetMainSceneRest();
  }

  void OnBtnReloginClick() {
    if (std::exchange(isRelogging, true)) return;
    After(5s, [this] { isRelogging = false; });  // a store's SDK may have left the logout undone
    YRUtils::ReLoginGame();
  }
};
REGISTER_LOGIC(YRLoginRemoteCheckLogic);
