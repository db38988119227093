#include <fmt/format.h>

#include "common/NodeEffects.h"
#include "common/Notices.h"
#include "engine/nodes/CZAVLabel.h"
#include "module/login/DisconnectionDialog.h"
#include "module/login/SessionBreak.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/texts/XMLManager.h"
#include "protocol/YRNetFactory.h"
#include "session/ServerClock.h"
#include "util/screens/TaskIcon.h"
#include "util/server/Connections.h"

/// Opens over the main scene when the connection is lost, and leads back into the game or to a new login.
class YRSessionInvalidLogic final : public ZAVUILogicExtend, public DisconnectionDialog {
  using Kind = YRUtils::Disconnection;

  Child<CZAVLabel> lblUp{*this, "lbl_up"}, lblDown{*this, "lbl_down"};
  Child<CZAVBtn> btnOk{*this, "btn_ok"};
  HiddenTaskIcon taskIcon{*this};
  Kind kind = Kind::NoNetwork;
  bool isReconnected = false;

  void RegisterCallback() override { OnClick("btn_ok", &YRSessionInvalidLogic::OnBtnOkClick); }

  void CustomInitializeBeforeDataAndResLoaded() override {
    LetMainSceneRest();
    The<ServerClock>().ResetDataHandler();
  }

  void InitView(Kind newKind) override {
    kind = newKind;
    const auto text = [number = static_cast<int>(kind)](int part) {
      return XMLManager::GetString(fmt::format("net_invalid_{}_{}", number, part));
    };
    lblUp->SetString(text(1));
    lblDown->SetString(text(2));
    YRUtils::UpdateButtonText(*btnOk, text(3));
  }

  void OnBtnOkClick() {
    const bool isOnline = ZAVPlatformUtil::GetIsNetworkAvailable();
    switch (kind) {
      case Kind::NoNetwork:
        if (isOnline) return Reconnect();
        return YRUtils::ShowNotice("network_exception");
      case Kind::TimeOut:
        return isOnline ? Reconnect() : InitView(Kind::NoNetwork);
      case Kind::LoginAgain:
        return YRUtils::ReLoginGame();
    }
  }

  static void Reconnect() {
    YRUtils::ShowLoadingAnimation();  // whatever comes of it hides it
    YRUtils::TryReconnect();
  }

  void LoginGameServerCallback(ZAVByteArray& reply) override {
    if (reply.GetErrCode() != 0) return InitView(Kind::LoginAgain);
    isReconnected = true;
    YRNetFactory::ParseAndUpdateRoleInfoData(reply);
    ZAVLogicUtil::CloseLogic(this);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    auto* scene = FindLogic<MainScene>();
    if (!isReconnected || !scene) return;
    scene->EnterGame();
    scene->BeginHeartbeatScheduler();
  }
};
REGISTER_LOGIC(YRSessionInvalidLogic);
