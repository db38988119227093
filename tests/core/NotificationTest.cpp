/*
 * Exercises the overlay that lies above the screens: the loading spinner with its touch lock,
 * toasts, the circle under a finger, the task icon and the back key. Time passes only when a test
 * runs the loop, so time limits are checked just before and just after they end. What the overlay
 * announces reaches the tests through a listener registered with LogicManager.
 */
#include "core/YRNotificationLogic.h"
#include "engine/nodes/Stage.h"
#include "framework/TouchDispatcher.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

namespace {

struct Listener final : ZAVLogicExtend {
  std::vector<std::string> heard;
  explicit Listener(std::initializer_list<const char*> events) {
    // The handler keeps the bare pointer, which works because the names handed in are string
    // literals and live as long as the program.
    for (const char* event : events) OnEvent(event, [this, event] { heard.emplace_back(event); });
  }
};

class NotificationTest : public GameTest {
 protected:
  // The view has to be declared before the overlay, which is a reference into it; a view of
  // another type would make the cast throw.
  std::shared_ptr<ZAVUILogicExtend> view = OpenOverlay();
  NotificationOverlay& overlay = dynamic_cast<NotificationOverlay&>(*view);
  std::shared_ptr<Listener> listener = std::make_shared<Listener>(
      std::initializer_list<const char*>{"net_connection_time_out", "TaskNodeClicked"});

  NotificationTest() { LogicManager::AddLogic(listener); }
};

TEST_F(NotificationTest, TheSpinnerLocksTheScreensUntilItsFirstTimeOut) {
  ZAVUILogicExtend* screen = ZAVLogicUtil::OpenLogic(YRDefine::View("UICommonTips"), nullptr);
  // Hiding a spinner that is not shown must leave the lock count at 0 and not push it below.
  overlay.HideLoadingAnimation();
  EXPECT_EQ(screen->GetTouchLocks(), 0);
  overlay.ShowLoadingAnimation(20);
  // The second call must not prolong the first: at 19 seconds the spinner still locks the screen,
  // at 21 it is gone, and one time-out is heard, not two.
  overlay.ShowLoadingAnimation(60);
  Run(19s);
  EXPECT_TRUE(overlay.IsShowLoadingAnimation());
  EXPECT_THROW(Tap("btn_ok"), CannotDo);
  Run(2s);
  EXPECT_FALSE(overlay.IsShowLoadingAnimation());
  EXPECT_THAT(listener->heard, testing::ElementsAre("net_connection_time_out"));
  Tap("btn_ok");
}

TEST_F(NotificationTest, TheSpinnerDoesNotCountTheSleepOfTheDevice) {
  overlay.ShowLoadingAnimation(20);
  Run(10s);
  // One huge step stands for the sleeping device and must hardly count: 10 and 8 seconds make 18
  // of the 20, and 3 more end the spinner.
  loop.Step(600'000);
  Run(8s);
  EXPECT_TRUE(overlay.IsShowLoadingAnimation());
  Run(3s);
  EXPECT_FALSE(overlay.IsShowLoadingAnimation());
}

TEST_F(NotificationTest, AReplyThatNeverCameDoesNotHoldTheNextSpinner) {
  auto& wait = The<ReplyWait>();
  // This wait is never ended. If it still counted after the hiding, the end of 1133 would leave
  // one wait open and the spinner up.
  wait.Begin(1132);
  overlay.HideLoadingAnimation();  // somebody else's message did so
  wait.Begin(1133);
  wait.End(1133);
  EXPECT_FALSE(overlay.IsShowLoadingAnimation());
}

TEST_F(NotificationTest, AToastTakesThePlaceOfTheOneBefore) {
  overlay.ShowNotification("The first", 2);
  Run(1s);
  overlay.ShowNotification("The second", 2);
  EXPECT_FALSE(Sees("The first"));
  // The first toast's 2 seconds run out during this wait, and its end must not take the second one
  // away.
  Run(1900ms);
  EXPECT_TRUE(Sees("The second"));
  Run(700ms);
  EXPECT_FALSE(Sees("The second"));
}

TEST_F(NotificationTest, AToastStandsAboveWhatIsRead) {
  ZAVLogicUtil::OpenLogic(YRDefine::View("UICommonTips"), nullptr);
  overlay.ShowNotification("Not now", 2);
  Run(100ms);
  EXPECT_GT(Find("node_notification").ConvertToWorldSpace({0, 0}).y, Stage::size.height / 2);
}

TEST_F(NotificationTest, TheCircleStandsUnderTheFinger) {
  const Point place{300, 500};
  TouchDispatcher().TouchDown(place);
  Run(20ms);
  const CZAVNode* ripple = view->GetView()->GetChildByTag(101);
  ASSERT_TRUE(ripple);
  const Size size = ripple->GetContentSize();
  EXPECT_LT(Distance(ripple->ConvertToWorldSpace({size.width / 2, size.height / 2}), place), 1);
}

TEST_F(NotificationTest, OnlyATapOnTheTaskIconCounts) {
  struct MainScene final : ZAVLogicExtend {};
  overlay.ShowTask(true);
  EXPECT_FALSE(player.Find("spt_task")) << "there is no main scene";
  const auto scene = std::make_shared<MainScene>();
  scene->SetLogicName("YRMainSceneLogic");
  LogicManager::AddLogic(scene);
  // The icon needs a logic named YRMainSceneLogic, so the call is repeated once that is
  // registered.
  overlay.ShowTask(true);

  TouchDispatcher finger;
  const Size size = Find("spt_task").GetContentSize();
  const Point icon = Find("spt_task").ConvertToWorldSpace({size.width / 2, size.height / 2});
  // A finger that strays by 11 is dragging, one that strays by 10 still taps; two strokes
  // therefore give one event.
  for (const float way : {11.0F, 10.0F}) {
    finger.TouchDown(icon);
    finger.TouchMove(icon + Point{0, way});
    finger.TouchUp(icon + Point{0, way});
    Run(1s);
  }
  EXPECT_THAT(listener->heard, testing::ElementsAre("TaskNodeClicked"));
}

TEST_F(NotificationTest, TheBackKeyBelongsToTheChannelSdkOfAPhone) {
  std::vector<std::string> told;
  The<ChannelSdk>().onGameEvent = [&](std::string_view event, const ZAVProxyParams&) {
    told.emplace_back(event);
  };
  player.Back();
  EXPECT_THAT(told, testing::IsEmpty());
  The<Device>().type = "android";
  player.Back();
  EXPECT_THAT(told, testing::ElementsAre("event_key_back_clicked"));
}

}  // namespace
