/*
 * Checks how screens borrow the bars of the main scene, how the bars come home, and how touch is
 * locked while a screen is busy. The fixture builds a main scene with three bars as its sub
 * logics, and the tests open bare screens over it, attach or detach bars, close screens, and then
 * look at parents, places and touch. The bars belong to main, so wherever they have been lent,
 * they must be back with it once the borrower has gone.
 */
#include "common/ScreenStack.h"

#include "common/Params.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "engine/nodes/Stage.h"
#include "module/settings/Doors.h"
#include "tests/GameTest.h"

namespace {

/// A main scene with its three bars, and screens that open over it.
struct ScreenStackTest : GameTest {
  using Logic = std::shared_ptr<ZAVUILogicExtend>;
  // Has to stay before the bars: members are initialised in this order, and Bar hangs each of them
  // on main.
  Logic main = Open(YRDefine::Logic::main);
  Logic top = Bar(YRDefine::Logic::common_top), bottom = Bar(YRDefine::Logic::common_bottom),
        roll = Bar(YRDefine::Logic::chat_roll);

  static Logic Make(std::string_view name, Size size) {
    auto logic = std::make_shared<ZAVUILogicExtend>();
    logic->SetClassName(name);
    logic->SetView(std::make_shared<CZAVNode>());
    logic->GetView()->SetContentSize(size);
    return logic;
  }
  // Opens a bare screen as large as the stage, over those opened before. The caller shares
  // ownership, so a test can hold on to a logic that has been closed.
  static Logic Open(std::string_view name) {
    Logic screen = Make(name, Stage::size);
    The<Stage>().Windows().AddChild(screen->GetViewPtr());
    LogicManager::AddLogic(screen);
    return screen;
  }
  Logic Bar(std::string_view name) const {
    Logic bar = Make(name, {640, 100});
    main->GetView()->AddChild(bar->GetViewPtr());
    main->AddSubLogic(bar);
    return bar;
  }
};

TEST_F(ScreenStackTest, AScreenGivesBackTheBarsThatItHolds) {
  const Logic first = Open("First"), second = Open("Second");
  YRUtils::AttachTop(first.get());
  YRUtils::AttachBottom(first.get());
  // The bar is 100 high and places are measured from below, so here it touches the upper edge.
  EXPECT_EQ(top->GetView()->GetPositionY(), Stage::size.height - 100);
  EXPECT_EQ(roll->GetView()->GetPositionY(), 120);

  YRUtils::AttachBottom(second.get());
  // The second screen has taken the bar over, so this call must change nothing, or the bar would
  // vanish from the screen that now shows it.
  YRUtils::DetachBottom(first.get());  // no longer its own
  EXPECT_EQ(bottom->GetParentLogic(), second.get());
  EXPECT_EQ(bottom->GetView()->GetParent(), second->GetView());

  // At this point second holds the bottom bar and first the top one. Closing has to send them home
  // first, or they would be destroyed along with the views that carry them.
  ZAVLogicUtil::CloseLogicNow(second.get());  // without a word about the bars
  ZAVLogicUtil::CloseLogicNow(first.get());
  for (const Logic& bar : {top, bottom, roll}) {
    EXPECT_EQ(bar->GetParentLogic(), main.get());
    EXPECT_FALSE(bar->GetWaitForDestroy());
  }
}

TEST_F(ScreenStackTest, AScreenWithTheBarsOutlivesTheOneThatOpenedIt) {
  const Logic first = Open("First");
  // Both are opened from first, but only the settings take the bars. That is why they stay when
  // first closes, while the tips go with it.
  for (const auto view : {YRDefine::UIView::config, YRDefine::UIView::ui_wormtips})
    ZAVLogicUtil::OpenLogic(view, first.get());
  EXPECT_EQ(bottom->GetParentLogic(), LogicManager::FindLogic("YRConfigLogic"));
  ZAVLogicUtil::CloseLogicNow(first.get());
  EXPECT_TRUE(IsOpen("YRConfigLogic"));
  EXPECT_FALSE(IsOpen("YRWarmTips"));
}

TEST_F(ScreenStackTest, TellsTheScreenThatWaitsForTheBars) {
  const Logic first = Open("First"), second = Open("Second");
  std::vector<std::string> told;
  first->OnEvent("msg_dlg_enactive", [&](const std::string& name) { told.push_back(name); });
  YRUtils::AttachBottom(second.get());
  // The screen is named beforehand, and the detaching tells it. The second detaching finds no bar
  // to give back and must not tell it again.
  YRUtils::SetNeedEnactiveLogic("First");
  YRUtils::DetachBottom(second.get());
  YRUtils::DetachBottom(second.get());
  EXPECT_THAT(told, testing::ElementsAre("First"));
}

TEST_F(ScreenStackTest, GoesBackToTheMainScene) {
  constexpr ParamKey<int> page{"page"};
  YRUtils::AddParam(page, 3);
  for (const auto name : {YRDefine::Logic::server, YRDefine::Logic::new_user_guide}) Open(name);
  // Held weakly, so that the test itself does not keep these screens alive when they are closed.
  const std::vector<std::weak_ptr<ZAVUILogicExtend>> screens{Open("First"), Open("Second")};
  YRUtils::AttachBottom(screens.back().lock().get());

  YRUtils::BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  // Five screens were opened and two have gone. The bars are not counted, being sub logics of
  // main.
  EXPECT_EQ(LogicManager::GetLogicsCount(), 3);
  EXPECT_EQ(YRUtils::GetParam(page), nullptr);
  // The server list and the guide were opened later than main, yet they are passed over.
  EXPECT_EQ(YRUtils::GetLastOpenedLogic(), main.get());
  EXPECT_EQ(bottom->GetParentLogic(), main.get());
}

TEST_F(ScreenStackTest, CountsTouchLocksAndLeavesOutTheGuide) {
  const Logic guide = Open(YRDefine::Logic::new_user_guide);
  // Two locks and one release leave a depth of 1, so main stays locked until the second release.
  // The guide passes touch all the while.
  YRUtils::SetAllLogicsRespondTouch(false);
  YRUtils::SetAllLogicsRespondTouch(false);
  YRUtils::SetAllLogicsRespondTouch(true);
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 1);
  EXPECT_FALSE(main->PassesTouch());
  EXPECT_TRUE(guide->PassesTouch());
  YRUtils::SetAllLogicsRespondTouch(true);
  EXPECT_TRUE(main->PassesTouch());
}

TEST_F(ScreenStackTest, AQuestionInFrontOfALockingScreenCanBeAnswered) {
  const Logic question = Open("Question"), binding = Open("Binding");
  const NodePtr view = question->GetViewPtr();
  // Moves the question from the windows to the popups. It was opened before the binding screen, so
  // only its layer can bring it to the front.
  view->RemoveFromParent();
  The<Stage>().Popups().AddChild(view);
  TouchLock touch{*binding};
  touch.Lock();
  EXPECT_EQ(The<LiveLogics>().Front(), question.get());
  EXPECT_TRUE(question->PassesTouch());
  EXPECT_FALSE(main->PassesTouch());
}

TEST_F(ScreenStackTest, AClosedScreenLeavesNoLock) {
  const Logic screen = Open("First");
  TouchLock touch{*screen};
  touch.Lock();
  touch.Lock();
  EXPECT_FALSE(main->PassesTouch());
  // The lock is never released by hand, and it still exists when the depth is read, so it is the
  // closing that must clear both calls and not the destructor.
  ZAVLogicUtil::CloseLogicNow(screen.get());
  EXPECT_TRUE(main->PassesTouch());
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), 0);
}

}  // namespace
