/*
 * Takes pictures of the loading, login, server list and registration screens, of the login through
 * an SDK and of the session dialogs. The tests bring each screen up by the taps and waits a player
 * would need, or open it directly over a fake main scene, and then save it under a name.
 */
#include "common/YRFileUtils.h"
#include "data/cache/YRLoginAccountModel.h"
#include "define/Logics.h"
#include "module/login/DisconnectionDialog.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "tests/FakeScreens.h"
#include "tests/GalleryTest.h"
#include "tests/module/login/FromTheStart.h"

namespace {

/// Pictures of the first screens as a player comes to them.
struct GalleryLoginTest : FromTheStart {
  HeadlessScreen screen;

  void Picture(std::string_view name) { TakePicture(screen, name); }
};

TEST_F(GalleryLoginTest, WithAnAccount) {
  std::string list = "[";
  // Number 1 is marked new, every third one hot, and the rest get a key x in the same place. The
  // long name falls on 2, 7, 12 and 17, so short and long entries stand side by side.
  for (int number = 1; number <= 21; ++number)
    list += fmt::format(R"({}{{"sid":"{}","sname":"{}","open_status":"1","{}":"1"}})", number > 1 ? "," : "",
                        number, number % 5 == 2 ? "The Western Pavilion of Ten Thousand Cranes" : "Jade Lake",
                        number == 1  ? "is_new"
                        : number % 3 ? "x"
                                     : "hot");
  server.Http("/serverList.json", list + "]");
  ZAVLogicUtil::OpenLogic(YRDefine::View("UILoading"), nullptr);
  Run(20ms);
  Picture("loading");
  Start();
  Picture("login");
  TapAndWait("btn_login");
  Picture("login_fault");
  Run(3s);
  for (const auto& [name, size] : {std::pair("login_wide", Size{1600, 900}), {"login_tall", {720, 1560}}}) {
    // This screen hides the fixture's own one, so the same login is drawn at another size.
    HeadlessScreen screen(size);
    TakePicture(screen, name);
  }
  // The remembered server is one with the long name, and it has to be stored before the list
  // opens.
  YRFileUtils::setUserLoginServerId("2");
  YRFileUtils::setUserLoginServerName("The Western Pavilion of Ten Thousand Cranes");
  TapAndWait("btn_login_server");
  Picture("server_list");
  Tap("btn_server", 2);
  Run(100ms);
  Type("txfPassport", "wenling");
  Type("txfPassword", "moonmoonmoon88");
  TapAndWait("btn_save_pwd");
  Picture("login_filled");
  TapAndWait("btn_register");
  Picture("register");
}

TEST_F(GalleryLoginTest, ThroughTheSdk) {
  // Set before Start, because the login screen already comes up during it.
  The<Build>().operatorId = "qdn_android_kx52";
  The<ChannelSdk>().handlesLogin = true;
  Start();
  The<ChannelSdk>().start.onProxyToGameEvent("event_init_finish", {});
  Run(2s);
  Picture("login_sdk");
}

TEST_F(GalleryLoginTest, Dialogs) {
  Start();
  const auto scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  ZAVLogicUtil::OpenLogic(YRDefine::View("session_expired"), scene.get());
  using enum YRUtils::Disconnection;
  for (const auto kind : {NoNetwork, TimeOut, LoginAgain}) {
    // The open dialog is filled anew for each kind instead of being opened again, and the number
    // of the kind ends the picture's name.
    FindLogic<DisconnectionDialog>(YRDefine::Logic::disconnection)->InitView(kind);
    Run(50ms);
    Picture(fmt::format("session_expired_{}", static_cast<int>(kind)));
  }
  ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic(YRDefine::Logic::disconnection));
  ZAVLogicUtil::OpenLogic(YRDefine::View("login_remote_check"), scene.get());
  Run(50ms);
  Picture("login_remote_check");
}

}  // namespace
