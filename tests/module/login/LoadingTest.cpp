/*
 * Covers the loading screen and the behaviour of the client once loading has led to the login.
 * Load opens the loading view alone, for tests of its progress and of what it sets up, while Start
 * goes the whole way from the update view.
 */
#include <fstream>

#include "define/Logics.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/Stage.h"
#include "engine/window/ApplicationHooks.h"
#include "framework/TouchDispatcher.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/texts/WordFilter.h"
#include "tests/FakeScreens.h"
#include "tests/module/login/FromTheStart.h"

namespace {

struct LoadingTest : FromTheStart {
  void Load() { ZAVLogicUtil::OpenLogic(YRDefine::View("UILoading"), nullptr); }
};

TEST_F(LoadingTest, TellsHowFarItIs) {
  const std::filesystem::path lists = The<Folders>().writable / "MIRELOT_M_RES/configs";
  std::filesystem::create_directories(lists);
  std::ofstream(lists / "ConfigList.xml") << R"(<l><layout name="login"/><layout name="register"/></l>)";
  std::ofstream(lists / "UserFileList.xml") << R"(<l><picture path="core/background/lanterns.jpg"/></l>)";
  FileUtil::SetLoadFromWriteablePath(true);
  Load();
  // The two layouts and the picture make three steps, one for each wait. One third is 33.3 on the
  // bar but 34% in the text, so the text rounds up.
  for (const auto& [text, percent] : {std::pair{"34%", 33.3f}, {"67%", 66.7f}, {"100%", 100.0f}}) {
    Run(20ms);
    EXPECT_TRUE(Sees(std::string("Opening the palace gates… ") + text)) << text;
    EXPECT_NEAR(Find<CZAVProgressBar>("ps_loading").GetPercent(), percent, 0.1);
  }
}

TEST_F(LoadingTest, ASecondOneKeepsTheServerLogic) {
  Load();
  const auto* first = LogicManager::FindLogic(YRDefine::Logic::server);
  Load();
  EXPECT_EQ(LogicManager::FindLogic(YRDefine::Logic::server), first);
  EXPECT_EQ(ZAVWorldFilter::CheckPartialValid("filter", "You idiot"), "You *****");
}

TEST_F(LoadingTest, OnlyAReturnFromTheBackgroundLooksAfterTheSession) {
  Start();
  const auto scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  The<Device>().hasNetwork = false;
  const ApplicationHooks& hooks = The<ApplicationHooks>();
  // A return counts only after the application has gone to the background. The last check shows
  // that one stay there is good for one dialog: a second return without a new stay opens none.
  const auto returns = [&] {
    hooks.applicationWillEnterForeground();
    Run(300ms);
    return IsOpen(YRDefine::Logic::disconnection);
  };
  EXPECT_FALSE(returns());
  hooks.applicationDidEnterBackground();
  EXPECT_TRUE(returns());
  ZAVLogicUtil::CloseLogicNow(LogicManager::FindLogic(YRDefine::Logic::disconnection));
  EXPECT_FALSE(returns());
}

TEST_F(LoadingTest, ANervousFingerTapsOnce) {
  Start();
  const CZAVNode& button = Find("btn_register");
  const Size size = button.GetContentSize();
  const Point place = button.ConvertToWorldSpace({size.width / 2, size.height / 2});
  TouchDispatcher finger;
  int taps = 0;
  LogicManager::FindLogic("YRLoginLogic")->OnClick("btn_register", [&taps] { ++taps; });
  // The touches fall at about 0, 200, 400, 600 and 800 ms. Three taps come out if those at 0, 400
  // and 800 count and the ones 200 ms behind a counted tap are dropped.
  for (int touch = 0; touch < 5; ++touch) {
    finger.TouchDown(place);
    finger.TouchUp(place);
    Run(200ms);
  }
  EXPECT_EQ(taps, 3);
}

}  // namespace
