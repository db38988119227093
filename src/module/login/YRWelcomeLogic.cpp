#include <fmt/format.h>

#include "common/BuildSettings.h"
#include "data/cache/RoleRecords.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "module/login/Views.h"
#include "net/Request.h"

namespace {

constexpr std::int16_t tagOfDeveloper = 123;
/// Bare: without the card that a player's login names.
constexpr Request<1000, std::string_view> SendBareLogin_1000;

}  // namespace

/// For developers: connects to the development server by hand, sends it a bare login, and opens some screens
/// without one. No screen leads here; a step file says `open UIWelcome`.
class YRWelcomeLogic final : public ZAVUILogicExtend {
  void RegisterCallback() override {
    OnClick("lbl_Start", &YRWelcomeLogic::OnStartClick);
    OnClick("lbl_Send1000", &YRWelcomeLogic::OnSend1000);
    OnClick("lbl_Register", &YRWelcomeLogic::OpenRegisterWin);
    OnClick("btn_mainscene", &YRWelcomeLogic::OnMainSceneClick);
    OnClick("btn_roleinfo", &YRWelcomeLogic::OnRoleInfoClicked);
    OnMessage(SendBareLogin_1000, &YRWelcomeLogic::OnLoginAnswered);
  }

  // The development server. Whether it answers shows in the log.

  void OnStartClick() {
    const auto& server = The<BuildSettings>().development;
    The<ZAVSockets>().ConnectGameServer("mainThread", server.host, server.port, false);
  }
  void OnSend1000() { SendBareLogin_1000.Tagged(tagOfDeveloper, The<BuildSettings>().development.session); }

  void OnLoginAnswered(ZAVByteArray& pack) {
    if (pack.GetErrCode() != 0) return WriteLog(fmt::format("login refused: {}", pack.GetErrCode()));
    const auto account = pack.Get<AccountInfo>();  // its session key stays out of the log
    WriteLog(fmt::format(
        "login {}: role {}, gender {}, name {}, account {}, operator {}, server {}, at {}, type {}",
        pack.GetExt(), account.roleId, account.roleGender, account.roleName, account.accIden, account.oprId,
        account.sid, account.loginTime, account.roleType));
  }

  // Screens.

  void OpenRegisterWin() { Open(YRDefine::UIView::register_); }
  void OnMainSceneClick() { Open(YRDefine::UIView::mainscene); }
  void OnRoleInfoClicked() { Open(YRDefine::UIView::lineup); }
  void Open(const YRDefine::View& view) { ZAVLogicUtil::OpenLogic(view, this); }
};
REGISTER_LOGIC(YRWelcomeLogic);
