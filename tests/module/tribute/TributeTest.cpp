/*
 * Checks the board of tribute tasks, whose cells are worked off in order: accept a task, deliver
 * it, then turn its card for an extra award. AnswerWith scripts the board by a list of cell
 * states, and other tests let the practice server keep it and play through it from the first cell.
 * What a tap on a cell does depends on its state and on the cells before it. The later tests cover
 * tasks that expire or change while a window is open, and new levels that have to wait for an
 * award or for the board to close.
 */
#include "define/Events.h"
#include "module/tribute/Doors.h"
#include "module/tribute/Events.h"
#include "tests/PalaceTest.h"

namespace {

struct TributeTest : PalaceTest {
  void OpenBoard() { Open(YRDefine::UIView::UIPalaceTribute); }
  /// Cells from the first one on, by their states; all accepted ones can be delivered.
  void AnswerWith(std::initializer_list<int> states) {
    // Cells are numbered by the rows gathered so far, so {3, 1} puts cell 1 into state 3 and cell
    // 2 into state 1. Cells that are not named are missing from the answer.
    std::vector<Bytes> rows;
    for (const int state : states)
      rows.push_back({U8(static_cast<int>(rows.size()) + 1), I32(1), Text(""), U8(state), U8(1)});
    server.Answer(1326, List32(rows));
  }
};

TEST_F(TributeTest, TasksAreTakenInTheirOrder) {
  struct Case {
    std::initializer_list<int> states;
    const char* cell;
    const char* says;
  };
  // The cases show the states at work. A cell in state 1 blocks the later ones until it is
  // finished, while states 2 and 3 let the next cell be accepted. With {3, 2}, cell 3 is open and
  // cell 4 is not.
  const Case cases[]{
      {{}, "node_container_5", "Start with the first task"},
      {{}, "node_container_1", "A new task"},
      {{3, 1}, "node_container_4", "Finish task 2 first"},
      {{3, 2}, "node_container_4", "Accept task 3 first"},
      {{3, 2}, "node_container_3", "A new task"},
      {{3, 0}, "node_container_2", "A new task"},
      {{1}, "node_container_1", "Play 5 steps of the story"},
  };
  for (const Case& one : cases) {
    AnswerWith(one.states);
    OpenBoard();
    Tap(one.cell);
    Run(200ms);
    EXPECT_TRUE(Sees(one.says)) << one.says;
    YRUtils::BackToMainLogic();
    Run(3s);
  }
}

TEST_F(TributeTest, ATaskIsAcceptedSwappedDeliveredAndItsCardTurned) {
  OpenBoard();
  Tap("node_container_1");
  Run(200ms);
  // Silver is noted before the delivery, which adds 1000. The card adds another 2500 after its
  // turn, for which the second tap on the same cell waits 1.5 seconds.
  const std::int64_t silver = Role().GetYinliangNum();
  Tap("btn_submit");
  Run(300ms);
  EXPECT_EQ(Role().GetYinliangNum(), silver + 1000);
  Tap("node_container_1");
  Run(1500ms);
  EXPECT_TRUE(Sees("Something lay below the card"));
  EXPECT_EQ(Role().GetYinliangNum(), silver + 1000 + 2500);
  Tap("btn_close");
  Run(200ms);

  Tap("node_container_2");
  Run(200ms);
  Picture("tribute-offer");
  Tap("btn_accept");
  Run(300ms);
  EXPECT_TRUE(Sees("Play 15 steps of the story"));
  Tap("btn_reset");
  Run(200ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_TRUE(Sees("Visit the selection hall once"));
  // The swap has put another task into the same cell, so the role's data must hold the new task
  // under number 2.
  EXPECT_EQ(Role().GetTributeData().at(2).taskId, 3);
}

TEST_F(TributeTest, ATaskThatIsDoneIsNotSwapped) {
  AnswerWith({3});
  OpenBoard();
  server.TakeOrder("allow 1326");
  server.Answer(1322, U8(2), I32(2));
  TapAndWait("node_container_2");
  TapAndWait("btn_accept");
  TapAndWait("btn_reset");
  EXPECT_TRUE(Sees("It costs"));
  // The news comes while the question about the swap is still open. The question has to close, or
  // she would pay for swapping a task that is already done.
  server.Push(3046,
              List32({{U8(1), I32(1), Text(""), U8(3), U8(1)}, {U8(2), I32(2), Text(""), U8(1), U8(0)}}));
  Run(200ms);
  EXPECT_FALSE(Sees("It costs"));
  EXPECT_TRUE(player.Find("btn_submit"));
}

TEST_F(TributeTest, ATaskOfYesterdayLeadsToTheNewBoard) {
  OpenBoard();
  Tap("node_container_1");
  Run(200ms);
  Tap("btn_submit");
  Run(300ms);
  Tap("node_container_1");
  Run(1500ms);
  Tap("btn_close");
  Run(200ms);
  Tap("node_container_2");
  Run(200ms);
  // Code 5711 closes the window of the task.
  server.Refuse(1322, 5711);
  Tap("btn_accept");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRTipAcceptTaskLogic"));
  const int asked = server.Count(1326);
  // Counted from here, the new day must ask for the board exactly once.
  Raise(YRDefine::Event::newDay);
  Run(300ms);
  EXPECT_EQ(server.Count(1326), asked + 1);
}

TEST_F(TributeTest, AnExpiredTaskClosesItsWindow) {
  OpenBoard();
  Tap("node_container_1");
  Run(200ms);
  // A refusal with another code leaves the window open, so that she can try again. Code 5711 then
  // closes it and fetches the board anew, which makes two requests with the one from the opening.
  server.Refuse(1323, 101);
  Tap("btn_submit");
  Run(2500ms);
  EXPECT_TRUE(IsOpen("YRTipShowTaskLogic"));
  server.Refuse(1323, 5711);
  Tap("btn_submit");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRTipShowTaskLogic"));
  EXPECT_EQ(server.Count(1326), 2);
}

TEST_F(TributeTest, ALevelReachedWithACardWaitsUntilTheAwardWasSeen) {
  Enter();
  // With 0 no level event may come. With 1 there is an award window, and the event has to wait
  // until it is closed, so the expected count equals the value itself.
  for (const int extra : {0, 1}) {
    int shown = 0;
    const auto watcher = OpenFake("YRLevelUpWatcher");
    watcher->OnEvent(YRDefine::Event::PlayLvUpEvent, [&] { ++shown; });
    AnswerWith({2});
    server.Answer(1324, U8(1), U8(2), U8(extra), U8(1));
    OpenBoard();
    Tap("node_container_1");
    Run(1500ms);
    EXPECT_EQ(shown, 0);
    if (extra == 1) Tap("btn_close");
    Run(200ms);
    EXPECT_EQ(shown, extra);
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(TributeTest, ALevelReachedWithATaskShowsWhenTheBoardCloses) {
  OpenBoard();
  // The new level arrives while the board is open, and its window has to wait until the board is
  // closed.
  server.Push(3012, I16(Role().GetRoleLv() + 1), I32(0));
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRLevelUpLogic"));
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRLevelUpLogic"));
}

TEST_F(TributeTest, AllTasksAreFinishedAtOnceFromLevel150) {
  Enter();
  // Changes the level on the server and pushes it. The board stays open between 149 and 150, so
  // the button has to look at the level when it is tapped.
  const auto setLevel = [this](std::int16_t level) {
    server.world.Get<Practice::Player>().level = level;
    server.PushState(3003);
    Run(200ms);
  };
  setLevel(149);
  OpenBoard();
  Tap("btn_one_over");
  Run(200ms);
  EXPECT_TRUE(Sees("opens at level 150"));
  setLevel(150);
  Tap("btn_one_over");
  Run(200ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(server.Count(1327), 1);
  Tap("btn_close");
  Run(300ms);
  Picture("tribute-all-turned");
  // After everything was finished at once, another tap explains itself and offers nothing to pay
  // for.
  Tap("btn_one_over");
  Run(200ms);
  EXPECT_TRUE(Sees("Every task is done"));
}

TEST_F(TributeTest, ATaskLeadsToWhereItIsDone) {
  server.Answer(1326, List32({{U8(1), I32(8), Text("0/1"), U8(1), U8(0)}}));  // beat an examiner
  OpenBoard();
  Tap("node_container_1");
  Run(200ms);
  Tap("btn_goto");
  Run(300ms);
  // The board has to close as well, and not merely lie under the screen that the task leads to.
  EXPECT_FALSE(IsOpen("YRPalaceTributeLogic"));
  EXPECT_TRUE(IsOpen("YRPromotionMultiplexLogic"));
}

}  // namespace
