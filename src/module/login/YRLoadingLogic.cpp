/*
 * Loads the game's first resources behind a progress bar and prepares things that outlast this
 * screen: the touch interval, the application hooks, the shared pictures, the server logic and the
 * word filter. The base class drives it through the overridden methods. When the last resource is
 * in, the login screen replaces this one.
 */
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <memory>
#include <utility>

#include "core/StartupSteps.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/window/ApplicationHooks.h"
#include "framework/LogicManager.h"
#include "framework/TouchPace.h"
#include "framework/ZAVLoadingLogicExtend.h"
#include "module/login/VersionLabels.h"
#include "platform/files/FileUtil.h"
#include "platform/texts/CZAVHtmlHelpler.h"
#include "platform/texts/WordFilter.h"
#include "session/YRServerLogic.h"
#include "util/server/Connections.h"

/// The first screen after the update: reads what the game needs at once, and sets up what all later screens
/// rely on. Then the player can log in.
class YRLoadingLogic final : public ZAVSyncLoadingLogicExtend {
  Child<CZAVLabel> lblLoading{*this, "lbl_loading"};
  Child<CZAVProgressBar> progress{*this, "ps_loading"};
  VersionLabels versions{*this};

  std::string_view GetConfigListRelativePath() const override {
    return "MIRELOT_M_RES/configs/ConfigList.xml";
  }
  std::string_view GetUserFileListRelativePath() const override {
    return "MIRELOT_M_RES/configs/UserFileList.xml";
  }

  void CustomInitializeBeforeDataAndResLoaded() override {
    // In milliseconds, so 0.4 seconds must lie between touches.
    constexpr Clock::Milliseconds betweenTouches = 400;
    ZAVAppUtil::SetMinTouchInterval(betweenTouches);
    InstallApplicationHooks();
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    versions.Show();
    ReportStartupStep(11);
    KeepPictures();
    // The server logic outlives this screen, so a second pass through here must not start another.
    if (!LogicManager::FindLogic(YRDefine::Logic::server)) YRServerLogic::Start();
    The<EmoticonRule>().on = true;
    ZAVWorldFilter::CreateAndAddNewFilter(YRDefine::filterName::filter,
                                          "MIRELOT_M_RES/configs/user/word.txt");
    ReportStartupStep(12);
  }

  /// The session may not have survived the time in the background.
  static void InstallApplicationHooks() {
    // Both hooks share this flag. It lives on the heap because they are called long after this
    // function has returned.
    const auto isInBackground = std::make_shared<bool>(false);
    auto& hooks = The<ApplicationHooks>();
    hooks.applicationDidEnterBackground = [isInBackground] { *isInBackground = true; };
    hooks.applicationWillEnterForeground = [isInBackground] {
      // Reads and clears the flag in one step: a return counts only after a real stay in the
      // background, and only once.
      if (std::exchange(*isInBackground, false)) YRUtils::applicationWillEnterForeground();
    };
  }

  /// Most screens show them; they stay for the whole run.
  static void KeepPictures() {
    constexpr std::array pictures{
        "MIRELOT_M_RES/fonts/bitmapFontBtnChinese.png", "MIRELOT_M_RES/fonts/bitmapFontChinese.png",
        "MIRELOT_M_RES/image/misc_new/bg/bg.jpg", "MIRELOT_M_RES/image/misc/rect_bag_normal.png",
        "MIRELOT_M_RES/image/misc/rect_bag_select.png"};
    // The result is dropped on purpose; the lookup is made for its effect on the picture store.
    for (const char* picture : pictures) The<Pictures>().Find(picture);
  }

  void OnOneResourceLoaded(int, int index, int total) override {
    // `index` counts from 0: the first of four resources gives 25, the last 100. The cast keeps
    // the division from dropping the fraction.
    ShowProgress(static_cast<float>(index + 1) * 100 / static_cast<float>(total));
  }

  void OnAllResourceLoaded(int) override {
    ShowProgress(100);
    // Has to be set before the login screen opens, since its files are read after that.
    if (XMLManager::GetString("UseEncryptRes") == "true") FileUtil::SetUseEncryptRes(true);
    ReportStartupStep(13);
    // Leaves a moment for the full bar to be seen and for this callback to return before the scene
    // is replaced.
    After(Seconds{1.0 / 30}, &YRLoadingLogic::OpenLogin);
  }

  void ShowProgress(float percent) {
    // Only the text is rounded up: at 33.3 it says 34%, while the bar gets 33.3.
    lblLoading->SetString(fmt::format("{}{}%", XMLManager::GetString("loading_info"), std::ceil(percent)));
    progress->ChangeTo(percent);
  }

  void OpenLogin() { SceneManager::ReplaceSceneWithNewUI(YRDefine::UIView::login); }
};
REGISTER_LOGIC(YRLoadingLogic);
