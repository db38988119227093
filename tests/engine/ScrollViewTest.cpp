/*
 * Tests how a scroll view follows drags, flings, glides and changes of its page. The fixture's
 * view is 300 high with a page of 1000, so its offset runs from 0 at the top to 700 at the end.
 * Drag plays a whole touch in one call, and Pass then lets the movement run out. The page's y is
 * the view's height less the page's height plus the offset, which gives 300 - 1000 + 700 = 0 at
 * the end.
 */
#include "engine/nodes/ScrollView.h"

#include "tests/engine/EngineTest.h"

namespace {

class ScrollViewTest : public EngineTest {
 protected:
  std::shared_ptr<ScrollView> view = Make(ScrollView::Way::Down, {200, 1000});

  static std::shared_ptr<ScrollView> Make(ScrollView::Way way, Size page) {
    auto made = std::make_shared<ScrollView>(way);
    made->SetContentSize({200, 300});
    made->GetPage().SetContentSize(page);
    return made;
  }
  /// As the dispatcher does it: the way is offered until it is taken, then given.
  static bool Drag(ScrollView& view, Point way, Point pointsPerSecond = {}) {
    const Touch touch{way, {}};
    // The first question, without any movement, is accepted by a view that is still gliding; one
    // at rest waits for a way that is long enough and in its own direction.
    if (!view.TakesDrag({{}, {}}) && !view.TakesDrag(touch)) return false;
    view.OnDrag(touch, way);
    view.OnDragEnd(touch, pointsPerSecond);
    return true;
  }
};

TEST_F(ScrollViewTest, FlingsAndRestsInsideItsPage) {
  EXPECT_FALSE(Drag(*view, {0, 5})) << "a tap trembles";
  EXPECT_FALSE(Drag(*view, {50, 20})) << "across is for others";
  EXPECT_TRUE(Drag(*view, {0, 50}, {0, 500}));
  Pass(100);
  EXPECT_GT(view->GetOffset(), 50);
  Pass(3000);
  // The drag itself gives 50 points, and the fling of 500 points per second coasts about 160 more.
  EXPECT_NEAR(view->GetOffset(), 210, 1);
  EXPECT_TRUE(Drag(*view, {0, 20}, {0, 90000}));
  Pass(3000);
  EXPECT_EQ(view->GetOffset(), 700);
  EXPECT_EQ(view->GetPage().GetPosition(), (Point{0, 0}));
  // Once at rest, no action may be left running.
  EXPECT_TRUE(The<RunningActions>().IsIdle());
}

TEST_F(ScrollViewTest, ATouchHoldsWhatMoves) {
  view->MoveToEnd(true);
  Pass(50);
  const float caught = view->GetOffset();
  // Taking the touch is what stops the glide, so the offset stays the same half a second later.
  EXPECT_TRUE(view->TakesDrag({{}, {}}));
  Pass(500);
  EXPECT_EQ(view->GetOffset(), caught);
}

TEST_F(ScrollViewTest, AGlideArrivesWhereItsGoalHasMoved) {
  view->MoveToEnd(true);
  Pass(300);
  const float before = view->GetOffset();
  view->GetPage().SetContentSize({200, 1400});
  // The end has moved from 700 to 1100 during the glide, which must bend towards it and not jump.
  view->MoveGoalTo(view->GetMaxOffset());
  Pass(16);
  EXPECT_LT(view->GetOffset() - before, 200) << "without a jerk";
  Pass(3000);
  EXPECT_EQ(view->GetOffset(), 1100);
  view->MoveToStart(false);
  view->MoveToEnd(true);
  Pass(50);
  // Nobody moves the goal this time: the glide was bound for 700 and must stop at the new end,
  // 600.
  view->GetPage().SetContentSize({200, 900});
  Pass(3000);
  EXPECT_EQ(view->GetOffset(), 600) << "the end has come nearer";
}

TEST_F(ScrollViewTest, TellsOfAPullBeyondItsEndAndSpringsBack) {
  float released = 0;
  view->onReleaseEnd = [&](float beyond) { released = beyond; };
  view->MoveToEnd(false);
  Drag(*view, {0, 120});
  // The pull is damped, so less than the 120 points of the finger is reported, and that already in
  // OnDragEnd.
  EXPECT_GT(released, 30);
  EXPECT_LT(released, 120);
  Pass(2000);
  EXPECT_EQ(view->GetOffset(), 700);
}

TEST_F(ScrollViewTest, AFlickTurnsOnePage) {
  const auto pages = Make(ScrollView::Way::Pages, {800, 300});
  std::vector<int> shown;
  pages->onPageChange = [&](int page) { shown.push_back(page); };
  // Four pages of 200 points lie side by side. However fast the flick is, it goes one page on.
  Drag(*pages, {-30, 0}, {-2000, 0});
  Pass(1000);
  EXPECT_EQ(pages->GetOffset(), 200);
  // Without speed, 30 points are too few to turn the page; the view goes back and reports nothing.
  Drag(*pages, {-30, 0});
  Pass(1000);
  EXPECT_EQ(pages->GetOffset(), 200);
  // Page 9 does not exist, so the last one, 3, is shown and reported.
  pages->MoveToPage(9, false);
  EXPECT_EQ(shown, (std::vector<int>{1, 3}));
}

TEST_F(ScrollViewTest, KeepsItsPlaceWhenThePageChanges) {
  const NodePtr row = std::make_shared<CZAVNode>();
  row->SetContentSize({200, 50});
  row->SetPosition(0, 300);
  view->GetPage().AddChild(row);
  // The row's lower edge lies 1000 - 300 = 700 below the page's top. The view is 300 high, so 400
  // is the least offset that shows the whole row.
  view->Reveal(*row, false);
  EXPECT_EQ(view->GetOffset(), 400);
  view->GetPage().SetContentSize({200, 1200});
  EXPECT_EQ(view->GetOffset(), 400);
  view->GetPage().SetContentSize({200, 100});
  EXPECT_EQ(view->GetOffset(), 0);
  EXPECT_EQ(view->GetPage().GetPositionY(), 200) << "a short page hangs from the upper edge";
}

}  // namespace
