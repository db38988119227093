/*
 * Walks through the tabs of the leaderboards and checks which board each one asks the server for,
 * what it shows and how its pages end. OpenTab changes the page directly and then lets time run,
 * so that the reply is in before a test looks. Boards that have come are kept, while a refused one
 * is asked for again when its tab is next shown.
 */
#include "module/ranking/Boards.h"
#include "module/ranking/Doors.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

struct LeaderboardsTest : PalaceTest {
  void OpenBoards() { Open(YRDefine::UIView::rank); }
  void OpenTab(int tab) {
    FindLogic<ZAVMultiplexLogicExtend>("YRRankRootLogic")->ChangePageByPageIndex(tab);
    Run(300ms);
  }
};

TEST_F(LeaderboardsTest, EachTabHasItsOwnBoard) {
  OpenBoards();
  // One text for each entry of boards, in the same order: the loop uses the tab's number as the
  // index into both.
  constexpr std::string_view seen[]{
      "Your level: 30", "Your attack: ",  "Your defence: ",      "Your rank: ", "Your family: ",
      "Not married",    "Your charm: 90", "Your quarrels: 2448", "Points",      "Works for"};
  for (int tab = 0; tab < static_cast<int>(boards.size()); ++tab) {
    OpenTab(tab);
    EXPECT_EQ(Sent(1321), U8(boards[static_cast<std::size_t>(tab)].type));
    EXPECT_TRUE(Sees(seen[tab])) << tab;
    Picture("rank-" + std::to_string(tab));
  }
  OpenTab(0);
  EXPECT_EQ(server.Count(1321), 10) << "a board comes once";
}

TEST_F(LeaderboardsTest, PagesEndWhereTheBoardEnds) {
  OpenBoards();
  constexpr int couples = 5;
  OpenTab(couples);
  const auto shows = [&](std::string_view page, bool back, bool on) {
    EXPECT_EQ(Find("lbl_page_at").GetShownText(), page);
    EXPECT_EQ(Find("lbl_page_count").GetShownText(), "3");
    EXPECT_EQ(Find<CZAVBtn>("btn_arrow_left").GetIsEnabled(), back);
    EXPECT_EQ(Find<CZAVBtn>("btn_arrow_right").GetIsEnabled(), on);
  };
  shows("1", false, true);
  Tap("btn_arrow_right");
  Run(100ms);
  Tap("btn_arrow_right");
  Run(100ms);
  shows("3", true, false);
  EXPECT_EQ(FindLogic<ZAVDataListLogicExtend>("YRRankLoverScrollLogic")->GetRowsCount(), 3);
  // The last page starts at 21 and has three rows, which fits two full pages of ten before it.
  EXPECT_EQ(Find("atlas_label_rank_nums").GetShownText(), "21");
}

TEST_F(LeaderboardsTest, ARefusedBoardIsAskedForAgain) {
  Enter();
  server.Refuse(1321, 101);
  OpenBoards();
  EXPECT_TRUE(Sees("Your purse is too light"));
  server.TakeOrder("allow 1321");
  // Leaving the tab and coming back is what makes the client ask for the refused board again.
  OpenTab(1);
  OpenTab(0);
  EXPECT_TRUE(Sees("Your level: 30"));
}

TEST_F(LeaderboardsTest, OnlyThoseWithServantsAreLookedAtForThem) {
  OpenBoards();
  OpenTab(9);
  Tap("btn_right_toScanSlave", 4);  // every fourth has none
  Run(200ms);
  EXPECT_TRUE(Sees("There are no servants"));
}

}  // namespace
