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
  void Show(std::string_view view, std::string_view configuration, std::string_view name) {
    auto* screen = ZAVLogicUtil::OpenLogic(view, configuration, LogicManager::FindLogic("Wall"));
    Run(600ms);
    Picture(name);
    ZAVLogicUtil::CloseLogicNow(screen);
  }
};

TEST_F(NewPlayerGallery, GalleryOfANewPlayersFirstScreens) {
  Show("create_role", "create_role", "create-role-boy");
  Run(400ms);
  ZAVLogicUtil::OpenLogic("create_role", "create_role", nullptr);
  Run(200ms);
  Tap("spt_gender_0");
  Run(400ms);
  Picture("create-role-girl");
  HeadlessScreen wide({1600, 900});
  TakePicture(wide, "create-role-wide");
}

TEST_F(NewPlayerGallery, GalleryOfTheFirstRetinue) {
  ZAVLogicUtil::OpenLogic("role_retinue", "role_retinue", nullptr);
  for (int head = 1; head <= 5; ++head) {
    Tap("spt_head_" + std::to_string(head));
    Run(600ms);
    Picture(fmt::format("retinue-{}", head));
  }
}

TEST_F(NewPlayerGallery, GalleryOfSettingsBindingAndPages) {
  OpenSceneWithBars();
  Show("config", "config", "settings");
  GameProxyManager::GetGameProxy()->SetPC("pc");
  Show("config", "config", "settings-without-store");
  YRCacheManager::GetRoleInfoModel().UpdateLvNum(30);
  Show("UIAccBindTip", "login", "bind-reminder");
  Show("UIBindNewAcc", "login", "bind-new");
  Show("UIBindOldAcc", "login", "bind-old");
  Show("UIActivity2", "UICustomerService", "activity-page");
  Show("customerservice", "customerservice", "customer-service");
  Show("UIWelcome", "UIWelcome", "developer");
}

}  // namespace
