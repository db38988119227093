/*
 * Plays through the charm screen against a scripted server: the marked level, ordinary and special
 * titles, countdowns, and the way there from the profile and back. The tests tap a tab open, let
 * time run so that replies and animations can finish, then compare the marked row, the last
 * message sent and the player's own attributes. Counts of messages show that nothing was sent, or
 * nothing twice.
 */
#include <fmt/format.h>

#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/flowers/Doors.h"
#include "tests/PalaceTest.h"

namespace {

using namespace YRDefine;

// The values serve both as the number in btn_tab_N and as the index into the lists of MarkedRowOf,
// so their order has to fit both.
enum Tab { Levels, Titles, Special };

struct CharmTest : PalaceTest {
  void OpenTab(Tab tab) {
    Open(UIView::flower_meili);
    Tap(fmt::format("btn_tab_{}", static_cast<int>(tab)));
    Run(300ms);
  }
  /// From 1, 0 for none.
  static int MarkedRowOf(Tab tab) {
    constexpr std::string_view lists[]{"YRCharmLevelListLogic", "YRCharmTitleListLogic",
                                       "YRCharmSpecialTitleListLogic"};
    const auto* list = FindLogic<ZAVDataListLogicExtend>(lists[static_cast<int>(tab)]);
    // A row without a cell counts as unmarked, and the first marked row wins.
    for (int i = 0; i < list->GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = list->GetDataGridByIndex(i);
          cell && PartOf(*cell, "stp9_selected")->GetIsVisible())
        return i + 1;
    return 0;
  }
  int SecondsNow() const { return static_cast<int>(The<Clock>().DateSeconds()); }
};

TEST_F(CharmTest, TheLevelOfTheCharmIsMarked) {
  Enter();
  // The values stand on both sides of a limit: 9 marks nothing and 10 the first row, 639 the third
  // and 640 the fourth.
  for (const auto& [charm, level] : {std::pair{9, 0}, {10, 1}, {639, 3}, {640, 4}, {1'000'000, 8}}) {
    Role().table.attr.meili = charm;
    OpenTab(Levels);
    EXPECT_EQ(MarkedRowOf(Levels), level) << charm;
    if (level == 4) Picture("charm-1-levels");
    YRUtils::BackToMainLogic();
  }
  OpenTab(Levels);
  constexpr int charmNow = 11;
  // The loop has left a charm of 1'000'000, which marks row 8. The push must bring the mark down
  // to row 3 while the tab stays open.
  server.Push(3029, U8(charmNow), Text("160"));
  Run(100ms);
  EXPECT_EQ(MarkedRowOf(Levels), 3) << "somebody has just sent flowers";
}

TEST_F(CharmTest, ATitleIsWornTakenOffAndGivenUp) {
  OpenTab(Titles);
  EXPECT_EQ(MarkedRowOf(Titles), 0);
  Tap("node_click", 2);
  Run(300ms);
  EXPECT_EQ(Role().table.attr.title_normal, "1005_2005");
  EXPECT_EQ(MarkedRowOf(Titles), 2);
  Picture("charm-2-titles");
  // A tap on the title already worn takes it off, which is sent as 1013 with an empty text.
  Tap("node_click", 2);
  Run(300ms);
  EXPECT_EQ(Sent(1013), Text(""));
  EXPECT_EQ(MarkedRowOf(Titles), 0);

  Tap("btn_delete");
  Run(300ms);
  Tap("btn_cancel");
  Run(300ms);
  EXPECT_EQ(server.Count(1017), 0);
  Tap("btn_delete");
  Run(300ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1017), Text("1002_2003"));
  EXPECT_FALSE(Sees("Lady Shu"));
  EXPECT_TRUE(Sees("Lord Shen"));
}

TEST_F(CharmTest, OnlyOwnSpecialTitlesAreWorn) {
  OpenTab(Special);
  Tap("node_click");
  EXPECT_TRUE(Sees("This title isn't yours yet"));
  EXPECT_EQ(server.Count(1014), 0);
  Tap("node_click", 2);
  Run(300ms);
  EXPECT_EQ(Sent(1014), I16(3002));
  EXPECT_EQ(MarkedRowOf(Special), 2);
  Picture("charm-3-special");
  Tap("node_click", 2);
  Run(300ms);
  EXPECT_EQ(Sent(1014), I16(0));
  EXPECT_EQ(Role().table.attr.title_special, "");
}

TEST_F(CharmTest, ATitleThatRunsOutIsAskedForOnce) {
  Enter();
  const int now = SecondsNow();
  // The text holds the title and the second at which it ends. This one ended five seconds ago, so
  // no row may be marked although the server still lists it.
  Role().table.attr.title_special = fmt::format("3004_{}", now - 5);
  // The server goes on telling of both.
  server.Answer(1016, List32({{I16(3004), I32(now - 5)}, {I16(3006), I32(now + 10)}}));
  OpenTab(Special);
  EXPECT_EQ(MarkedRowOf(Special), 0);
  EXPECT_TRUE(Sees("00:00:09") || Sees("00:00:08"));
  EXPECT_EQ(server.Count(1016), 1);
  // Title 3006 ends after ten of these seconds and causes one more request. The answer still names
  // it as ended, so a screen that asked on every such answer would go beyond 2.
  Run(20s);
  EXPECT_EQ(server.Count(1016), 2);
  Tap("node_click", 4);
  EXPECT_TRUE(Sees("This title isn't yours yet"));
}

TEST_F(CharmTest, NobodyCountsDownBehindAnotherTab) {
  Enter();
  server.Answer(1016, List32({{I16(3006), I32(SecondsNow() + 10)}}));
  OpenTab(Special);
  Tap("btn_tab_0");
  Run(20s);
  EXPECT_EQ(server.Count(1016), 1);
  Tap("btn_tab_2");
  Run(300ms);
  EXPECT_EQ(server.Count(1016), 2) << "it has run out meanwhile";
}

TEST_F(CharmTest, TheProfileLeadsThereAndBack) {
  Open(UIView::roleinfo);
  Tap("btn_magnifier");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRFlowerMeiliLogic") && !IsOpen("YRRoleInfoLogic"));
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRRoleInfoLogic") && !IsOpen("YRFlowerMeiliLogic"));
  Tap("btn_flowermail");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRFlowerMailLogic"));
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRRoleInfoLogic") && !IsOpen("YRFlowerMailLogic"));
}

}  // namespace
