/*
 * Opens two windows that hide the task icon and closes them in both orders, checking that it stays
 * away until the second one has gone.
 */
#include "util/screens/TaskIcon.h"

#include "tests/session/SessionTest.h"

namespace {

struct WindowOverIcon final : ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
};

TEST_F(SessionTest, TheTaskIconComesBackWithTheLastWindow) {
  OpenFake("YRMainSceneLogic");
  SetTask(1);
  const auto isShown = [this] { return player.Find("spt_task") != nullptr; };
  YRUtils::ShowTask(true);
  EXPECT_TRUE(isShown());
  for (const int firstToClose : {0, 1}) {
    const std::shared_ptr<ZAVUILogicExtend> windows[]{OpenFake<WindowOverIcon>("One"),
                                                      OpenFake<WindowOverIcon>("Another")};
    EXPECT_FALSE(isShown());
    ZAVLogicUtil::CloseLogicNow(windows[firstToClose].get());
    EXPECT_FALSE(isShown());
    // With one window still open, a direct request to show the icon has to give way to that
    // window.
    YRUtils::ShowTask(true);  // a new task has come
    EXPECT_FALSE(isShown());
    ZAVLogicUtil::CloseLogicNow(windows[1 - firstToClose].get());
    EXPECT_TRUE(isShown());
  }
  // Closing the last window brings the icon back for a running task, not for one in state 3.
  SetTask(3);  // the last one is over
  ZAVLogicUtil::CloseLogicNow(OpenFake<WindowOverIcon>("One").get());
  EXPECT_FALSE(isShown());
}

}  // namespace
