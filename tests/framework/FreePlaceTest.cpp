/*
 * Checks that things floating over the screens, namely the task icon, toasts, achievement notices
 * and mail tips, keep clear of buttons, texts and one another. The tests bring them up with server
 * pushes or notification calls, let game time run, and compare rectangles in world space. Two
 * helpers name what lies beneath a node, so an empty string means that nothing is covered. The
 * lengths of the Run calls matter, as several checks depend on a notice still being there or
 * having gone.
 */
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/Stage.h"
#include "framework/TouchDispatcher.h"
#include "module/arena/Doors.h"
#include "module/bag/Doors.h"
#include "module/intrigues/Doors.h"
#include "tests/PalaceTest.h"

namespace {

/// What lies over all screens, and the buttons below it.
struct FreePlaceTest : PalaceTest {
  // Holds world coordinates taken at construction, so an Area does not follow its node; build a
  // new one after the node has moved.
  struct Area {
    Point low, high;
    explicit Area(const CZAVNode& node)
        : low(node.ConvertToWorldSpace({0, 0})),
          high(node.ConvertToWorldSpace({node.GetContentSize().width, node.GetContentSize().height})) {}
  };
  // Returns the names of the tappable buttons under the named node. Buttons 300 wide or wider and
  // node_close are left out, so covering those is accepted.
  std::string CoveredBy(std::string_view name) {
    const Area cover(Find(name));
    std::string covered;
    for (const NodePtr& node : player.Tappable()) {
      const Area button(*node);
      // Edges that merely touch count as apart, because the comparisons include equality.
      const bool isApart = button.low.x >= cover.high.x || button.high.x <= cover.low.x ||
                           button.low.y >= cover.high.y || button.high.y <= cover.low.y;
      if (!isApart && dynamic_cast<CZAVBtn*>(node.get()) && node->GetContentSize().width < 300 &&
          node->GetNodeName() != "node_close")
        covered += node->GetNodeName() + " ";
    }
    return covered;
  }
  // Walks down the tree and collects the texts whose rectangle meets the icon. A node that is
  // hidden, fully transparent or behind a screen ends the walk there, so its children are not
  // looked at either.
  static std::string TextsUnder(const CZAVNode& icon, const CZAVNode& node) {
    if (!node.GetIsVisible() || node.GetOpacity() == 0 || node.IsBehindScreen()) return "";
    std::string covered;
    const Area cover(icon), text(node);
    if (!node.GetShownText().empty() && text.low.x < cover.high.x && cover.low.x < text.high.x &&
        text.low.y < cover.high.y && cover.low.y < text.high.y)
      covered = node.GetShownText() + "; ";
    for (const NodePtr& child : node.GetChildren()) covered += TextsUnder(icon, *child);
    return covered;
  }
};

/// Values stand at the right edge of most rows, where the icon is at home.
TEST_F(FreePlaceTest, TheTaskIconCoversNoText) {
  Enter();
  for (const auto& view : {YRDefine::UIView::bag, YRDefine::UIView::UIArena, YRDefine::UIView::charge,
                           YRDefine::UIView::UIPalaceFight, YRDefine::UIView::lineup}) {
    Open(view);
    Run(2s);
    // A screen may do without the icon; then there is nothing to check.
    if (const NodePtr icon = player.Find("node_task")) {
      EXPECT_EQ(TextsUnder(*icon, The<Stage>().Windows()), "") << view;
    }
    YRUtils::BackToMainLogic();
    Run(1s);
    EXPECT_TRUE(player.Find("spt_task")) << "in the palace it is always there";
  }
}

TEST_F(FreePlaceTest, TheTaskIconStaysUnderTheFingerAndGoesWhereItIsLetGo) {
  Open(YRDefine::UIView::UIPalaceFight);
  Run(2s);
  const Point button = Find("spt_plunder").ConvertToWorldSpace({100, 28});
  const Point icon = Find("node_task").ConvertToWorldSpace({32, 32});
  // Drives the touch by hand because the finger has to stay down while a window comes up and three
  // seconds pass.
  TouchDispatcher finger;
  finger.TouchDown(icon);
  finger.TouchMove(button);
  const Point held = Find("node_task").GetPosition();
  server.Push(3051, List32({I32(1001)}));  // another window comes
  Run(3s);
  // The notice would be a reason for the icon to move away, but it must not do so while it is
  // held.
  EXPECT_EQ(Find("node_task").GetPosition(), held);
  finger.TouchUp(button);
  Run(300ms);
  EXPECT_EQ(CoveredBy("node_task"), "");
  const Point end = Find("node_task").GetPosition();
  // After the release it settles at one of two x positions, within 200 of where it was held, so it
  // goes to a free place nearby and not back to where it came from.
  EXPECT_TRUE(end.x == 0 || end.x == 576) << end.x;
  EXPECT_LT(Distance(end, held), 200);
  Run(5s);
  EXPECT_EQ(Find("node_task").GetPosition(), end) << "it has no reason to move again";
}

TEST_F(FreePlaceTest, TheNoticeOfAnAchievementLeavesTheTabsFree) {
  for (const auto& view :
       {YRDefine::UIView::bag, YRDefine::UIView::lineup, YRDefine::UIView::UIPalaceFight}) {
    Open(view);
    Run(1s);
    server.Push(3051, List32({I32(1001)}));
    Run(1s);
    EXPECT_EQ(CoveredBy("spt_rect_achievement_bg"), "") << view;
    Tap("node_close");
    Run(1s);
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(FreePlaceTest, NewsKeepsOffNewsThatIsStillThere) {
  Open(YRDefine::UIView::bag);
  server.Push(3051, List32({I32(1001)}));
  Run(1s);
  YRUtils::ShowNotificationNormal("A toast over the bag");
  Run(100ms);
  const Area toast(Find("node_notification")), news(Find("spt_rect_achievement_bg"));
  // Comparing heights is enough: the two must lie one above the other, wherever they stand
  // sideways.
  EXPECT_TRUE(toast.low.y >= news.high.y || news.low.y >= toast.high.y);
  Tap("node_close");
  Run(200ms);
  YRUtils::ShowNotificationNormal("A toast before the news");
  Run(100ms);
  server.Push(3051, List32({I32(1001)}));
  Run(200ms);
  // With a toast already up the notice waits instead of covering it, and appears by itself within
  // the next five seconds.
  EXPECT_FALSE(player.Find("spt_rect_achievement_bg"));
  Run(5s);
  EXPECT_TRUE(player.Find("spt_rect_achievement_bg"));
}

TEST_F(FreePlaceTest, NewsOfAMailLiesOnNoOtherNews) {
  const auto areApart = [this](std::string_view one, std::string_view other) {
    const Area a(Find(one)), b(Find(other));
    return a.low.y >= b.high.y || b.low.y >= a.high.y;
  };
  Enter();
  server.Push(3012, I16(31), I32(0));
  Run(3s);  // the window of a new level leaves room at the upper edge
  // Both orders are tried, since whichever comes second has to find the free place.
  for (const bool mailIsFirst : {false, true}) {
    if (mailIsFirst) server.Push(3005, U8(0));
    Run(300ms);
    YRUtils::ShowNotificationNormal("You have asked to be friends");
    if (!mailIsFirst) server.Push(3005, U8(0));
    Run(300ms);
    EXPECT_TRUE(areApart("node_notification", "node_tip"));
    // Gives both notices time to go, so that the next round starts with neither on show.
    Run(6s);
  }
  server.Push(3051, List32({I32(1001)}));
  Run(1s);
  server.Push(3005, U8(0));
  Run(300ms);
  EXPECT_TRUE(areApart("spt_rect_achievement_bg", "node_tip"));
}

TEST_F(FreePlaceTest, TheNoticeOfAnAchievementStepsAsideWhenItsScreenCloses) {
  Open({"bag", "bag"});
  server.Push(3051, List32({I32(1001)}));
  Run(1s);
  Tap("btn_return");
  Run(100ms);
  EXPECT_EQ(CoveredBy("spt_rect_achievement_bg"), "");
  // Tap throws when it can't tap its target, so this also checks that the button can be reached
  // once the screen has closed.
  Tap("node_role_head");
}

}  // namespace
