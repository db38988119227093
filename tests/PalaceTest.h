#pragma once

#include <chrono>
#include <optional>
#include <string_view>

#include "common/ScreenStack.h"
#include "define/Views.h"
#include "engine/window/ApplicationHooks.h"
#include "framework/steps/Background.h"
#include "module/farm/Doors.h"
#include "practice/World.h"
#include "tests/GalleryTest.h"
#include "tests/session/SessionTest.h"

/// For tests of a screen: a player who has logged in and stands in the palace, with her cards, her items and
/// the server's clock. Change the world before the first `Open`, or push the change:
///
///     struct BagTest : PalaceTest {};
///
///     TEST_F(BagTest, ABoxIsOpened) {
///       server.world.Get<Practice::Items>().all = {{5, 3101, 1}};  // its place in the bag, what, how many
///       Open(YRDefine::UIView::bag);
///       TapAndWait("btn_use_1");
///       TapAndWait("btn_use");
///       EXPECT_EQ(Sent(1031), (Bytes{I16(5), I16(1), Text("nil")}));
///       Picture("bag-box");
///     }
class PalaceTest : public EntryTest {
 protected:
  using Bytes = Practice::Bytes;

  PalaceTest() {
    The<ApplicationHooks>().applicationWillEnterForeground = YRUtils::applicationWillEnterForeground;
  }

  /// Through the login into the main scene, with nothing open over it.
  void Enter() {
    if (FindLogic<MainScene>(YRDefine::Logic::main)) return;
    LogIn();
    Run(3s);
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
  /// A screen over the main scene.
  ZAVUILogicExtend& Open(const YRDefine::View& view) {
    Enter();
    ZAVUILogicExtend* const screen = ZAVLogicUtil::OpenLogic(view, YRUtils::GetMainLogic());
    Run(200ms);
    if (!screen) throw std::runtime_error("there is no view " + std::string(view));
    return *screen;
  }
  /// Taps, and gives the answer time to come and to be shown.
  void TapAndWait(std::string_view nodeName, int number, std::chrono::milliseconds time = 400ms) {
    Tap(nodeName, number);
    Run(time);
  }
  void TapAndWait(std::string_view nodeName, std::chrono::milliseconds time = 400ms) {
    TapAndWait(nodeName, 1, time);
  }
  /// The phone sleeps that long, and its connection is gone by then. The client logs in again by itself.
  void SleepWithoutConnection(std::chrono::milliseconds time = 1s) {
    server.game.Cut();
    SpendInBackground(time.count(), loop);
    Run(5s);
  }
  /// The body of the last request of that id.
  Bytes Sent(int id) const {
    const auto* last = server.Last(id);
    return last ? last->body : Bytes{};
  }
  /// With `PALACE_PICTURES=/tmp/pictures` a person can look at it.
  void Picture(std::string_view name) {
    if (!screen) screen.emplace();
    TakePicture(*screen, name);
  }

 private:
  std::optional<HeadlessScreen> screen;
};

using Practice::I16, Practice::I32, Practice::I64, Practice::List16, Practice::List32, Practice::List8,
    Practice::Text, Practice::U8;
