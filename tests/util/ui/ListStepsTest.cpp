/*
 * Checks the arrows that move a list by one item and the test for whether its last item is in
 * view. Lay fills the list with square items of 100 in a view of the same size, so offsets can be
 * read as items: 100 is one step. The game has to run after a tap, because the list glides to its
 * new place.
 */
#include "util/ui/ListSteps.h"

#include "framework/lists/ZAVListLogicExtend.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

using namespace YRUIUtils;

struct ListStepsTest : GameTest {
  std::shared_ptr<ZAVListLogicExtend> list = OpenFake<ZAVListLogicExtend>("Strip");
  // Declared after the list, from which it is initialised; the order of these two members must
  // stay.
  ScrollView& view = list->GetMoveView();

  void Lay(int items, ScrollView::Way way) {
    constexpr float length = 100;
    const bool sideways = way == ScrollView::Way::Sideways;
    view.SetWay(way);
    view.SetContentSize({length, length});
    for (int i = 0; i < items; ++i) {
      const auto item = std::make_shared<CZAVNode>();
      item->SetContentSize({length, length});
      // Heights count upwards, so a list going down places its first item highest: four items lie
      // at 300, 200, 100 and 0.
      item->SetPosition(sideways ? Point{length * static_cast<float>(i), 0}
                                 : Point{0, length * static_cast<float>(items - 1 - i)});
      view.GetPage().AddChild(item);
    }
    const float all = length * static_cast<float>(items);
    view.GetPage().SetContentSize(sideways ? Size{all, length} : Size{length, all});
  }
};

TEST_F(ListStepsTest, ArrowsGoOneItemOnAndStopAtTheEnds) {
  Lay(3, ScrollView::Way::Sideways);
  // Three items in a view of one leave 200 as the furthest offset. The first tap is already at the
  // start and the fourth at the end, so neither moves the list.
  const struct {
    void (*step)(ZAVListLogicExtend*);
    float offset;
  } taps[]{{MoveHorListToRight, 0},
           {MoveHorListToLeft, 100},
           {MoveHorListToLeft, 200},
           {MoveHorListToLeft, 200},
           {MoveHorListToRight, 100}};
  for (const auto& tap : taps) {
    tap.step(list.get());
    Run(200ms);
    EXPECT_FLOAT_EQ(view.GetOffset(), tap.offset);
  }
  MoveHorListToLeft(nullptr);
}

TEST_F(ListStepsTest, ATapDuringAStepGoesOnFromThere) {
  Lay(5, ScrollView::Way::Sideways);
  MoveHorListToLeft(list.get());
  Run(80ms);
  // Caught in the middle of the step. The second tap adds a full item to this place, so from 40 it
  // would go to 140, not to 200.
  const float reached = view.GetOffset();
  MoveHorListToLeft(list.get());
  Run(300ms);
  EXPECT_GT(reached, 0);
  EXPECT_LT(reached, 100);
  EXPECT_FLOAT_EQ(view.GetOffset(), reached + 100);
}

TEST_F(ListStepsTest, WhetherTheLastItemIsInView) {
  EXPECT_TRUE(CheckLastItemVisibleInDataGridPage(list.get()));  // it holds nothing
  Lay(4, ScrollView::Way::Down);
  EXPECT_FALSE(CheckLastItemVisibleInDataGridPage(list.get()));
  // The last of four items begins at 300 and the view now reaches from 201 to 301. A strip of 1 is
  // enough to count as visible.
  view.MoveTo(201, false);
  EXPECT_TRUE(CheckLastItemVisibleInDataGridPage(list.get()));
  EXPECT_TRUE(CheckLastItemVisibleInDataGridPage(nullptr));
}
