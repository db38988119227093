/*
 * Takes pictures of role creation, the first retinue, the settings, account binding and a few
 * pages. The fixture provides a game proxy and a web address for them. Show serves screens that
 * need no further input; those that are tapped first are opened directly and stay open.
 */
#include <nlohmann/json.hpp>

#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "practice/World.h"
#include "tests/FakeScreens.h"
#include "tests/GalleryTest.h"
#include "tests/module/mainscene/SceneWithBars.h"

namespace {

struct NewPlayerGallery : GalleryTest {
  NewPlayerGallery() {
    auto proxy = std::make_unique<CZAVGameProxy>();
    proxy->SetPC("qdn_android_jade");
    GameProxyManager::SetGameProxy(std::move(proxy));
    YRCacheManager::GetLoginInfoModel().UpdateData(
        {{"conn_web", server.world.Get<Practice::Addresses>().web}});
  }
  // Opens the view above the logic named Wall, gives it 600 ms to settle and closes it after the
  // picture, so it does not cover the next one.
  void Show(const YRDefine::View& view, std::string_view name) {
    auto* screen = ZAVLogicUtil::OpenLogic(view, LogicManager::FindLogic("Wall"));
    Run(600ms);
    Picture(name);
    ZAVLogicUtil::CloseLogicNow(screen);
  }
};

TEST_F(NewPlayerGallery, GalleryOfANewPlayersFirstScreens) {
  Show(YRDefine::View("create_role"), "create-role-boy");
  Run(400ms);
  ZAVLogicUtil::OpenLogic(YRDefine::View("create_role"), nullptr);
  Run(200ms);
  Tap("spt_gender_0");
  Run(400ms);
  Picture("create-role-girl");
  // The role screen is still open with the second gender chosen and is drawn once more at a wide
  // size.
  HeadlessScreen wide({1600, 900});
  TakePicture(wide, "create-role-wide");
}

TEST_F(NewPlayerGallery, GalleryOfTheFirstRetinue) {
  ZAVLogicUtil::OpenLogic(YRDefine::View("role_retinue"), nullptr);
  for (int head = 1; head <= 5; ++head) {
    Tap("spt_head_" + std::to_string(head));
    Run(600ms);
    Picture(fmt::format("retinue-{}", head));
  }
}

TEST_F(NewPlayerGallery, GalleryOfSettingsBindingAndPages) {
  OpenSceneWithBars();
  Show(YRDefine::View("config"), "settings");
  // Replaces the value set by the fixture for the rest of the test, so the first settings picture
  // has to be taken before it.
  GameProxyManager::GetGameProxy()->SetPC("pc");
  Show(YRDefine::View("config"), "settings-without-store");
  YRCacheManager::GetRoleInfoModel().UpdateLvNum(30);
  Show({"UIAccBindTip", "login"}, "bind-reminder");
  Show({"UIBindNewAcc", "login"}, "bind-new");
  Show({"UIBindOldAcc", "login"}, "bind-old");
  Show({"UIActivity2", "UICustomerService"}, "activity-page");
  Show(YRDefine::View("customerservice"), "customer-service");
  Show(YRDefine::View("UIWelcome"), "developer");
}

}  // namespace
