#pragma once

#include "common/Notices.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Logics.h"
#include "define/WebRequests.h"
#include "module/login/DisconnectionDialog.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/layout/Layouts.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "protocol/requests/Session.h"
#include "protocol/YRHttpBridge.h"
#include "protocol/YRNetFactory.h"
#include "session/YRServerLogic.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"
#include "util/server/Connections.h"

/// Does what the session relies on the login screen for.
struct FakeLogin final : ZAVUILogicExtend {
  void RegisterCallback() override {
    RegisterMessageFunc(YRDefine::ServerCode::loginWebServerMsg, MFT_HttpEventReceived,
                        [](std::string_view reply) {
                          YRUtils::HideLoadingAnimation();
                          const auto result = YRHttpBridge::checkMsgCode(reply);
                          if (!result) return;
                          YRCacheManager::GetLoginInfoModel().UpdateData(*result);
                          YRUtils::CreateMainThread();
                        });
    OnEvent("SOCKET_TCP_CONNECTED",
            [] { YRBridge::SendLogin_1000(YRCacheManager::GetLoginInfoModel().GetLoginSession(), 0); });
  }
};

/// Takes the reply to a reconnect, but stays open.
struct FakeDialog final : ZAVUILogicExtend, DisconnectionDialog {
  std::vector<int> kinds;
  void InitView(YRUtils::Disconnection kind) override { kinds.push_back(static_cast<int>(kind)); }
  void LoginGameServerCallback(ZAVByteArray& reply) override {
    if (YRNetFactory::CheckMsgCode(reply)) YRNetFactory::ParseAndUpdateRoleInfoData(reply);
  }
};

/// A client whose start-up is over, with the practice server at its other end.
class EntryTest : public GameTest {
 protected:
  EntryTest() {
    The<Device>().hasNetwork = true;
    auto proxy = std::make_unique<CZAVGameProxy>();
    proxy->SetPC("pc");
    proxy->ReceiveW001Message(R"({"proxyDomain":")" + server.Domain() + "\"}");
    GameProxyManager::SetGameProxy(std::move(proxy));

    OpenOverlay();
    YRServerLogic::Start();
  }

  /// From the web login to the game's answer, after which the main scene takes the screen's place.
  std::shared_ptr<FakeLogin> LogIn() {
    auto screen = OpenFake<FakeLogin>("YRLoginLogic");
    YRHttpBridge::loginGameServerHandler({{"pOPR", "1"},
                                          {"pSID", "7"},
                                          {"pPort", "wen"},
                                          {"pWord", "moon&=cake"},
                                          {"pDevice", "d"},
                                          {"pMac", "m"}});
    Run(500ms);
    return screen;
  }

  /// The main-line task that the server tells of.
  static void SetTask(int state) {
    ZAVByteArray pack;
    pack.AddInt(1).AddInt(1001).AddUtf8("A_1").AddByte(state).SetPos(1);
    YRCacheManager::GetTaskCacheModel().UpdateCache(pack);
  }

  static YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }
  static YRServerLogic& Logic() { return *FindLogic<YRServerLogic>(YRDefine::Logic::server); }
};

/// The same without a main scene, which would take part in everything. A test opens its own.
class SessionTest : public EntryTest {
 protected:
  SessionTest() { Library<Layouts>().Read("mainscene", "<layouts/>"); }
  ~SessionTest() override { Library<Layouts>().Load("mainscene", "layouts/mainscene.xml"); }
};
