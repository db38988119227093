/*
 * Checks the window of the current task: its progress, the way to its goal and the collecting of
 * its award. OpenHint enters the palace, pushes the task by message 3052 and raises the click that
 * opens the window. State 1 is a task under way and makes btn_go lead to its place; with state 2
 * the same button collects by request 1093.
 */
#include "data/cache/YRTaskCacheModel.h"
#include "tests/PalaceTest.h"

namespace {

struct TaskHintTest : PalaceTest {
  void OpenHint(int task, std::string_view progress, int state) {
    Enter();
    server.Push(3052, List32({{I32(task), Text(progress), U8(state)}}));
    Run(100ms);
    Raise("TaskNodeClicked");
    Run(200ms);
  }
};

TEST_F(TaskHintTest, ShowsHowFarTheTaskIs) {
  // For this task the progress tells what is still missing out of 3: "A_2" is shown as 1/3 and
  // "A_1" as 2/3.
  OpenHint(1001, "A_2", 1);
  EXPECT_TRUE(Sees("A Coat for Company") && Sees("1/3") && Sees("Go there"));
  Picture("task-1-runs");
  server.Push(3052, List32({{I32(1001), Text("A_1"), U8(1)}}));
  Run(100ms);
  EXPECT_TRUE(Sees("2/3")) << "she sees what she does meanwhile";
  Tap("btn_close_task");
  OpenHint(1008, "F_2", 2);
  EXPECT_TRUE(Sees("2/2") && Sees("Collect"));
  Picture("task-2-reached");
}

TEST_F(TaskHintTest, LeadsToWhereTheGoalIsReached) {
  OpenHint(1001, "A_2", 1);
  Tap("btn_go");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRWatchActingLogic"));
  EXPECT_FALSE(IsOpen("YRMainTaskTipLogic"));

  OpenHint(1002, "", 1);
  Tap("btn_go");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRLineUpLogic"));
  Raise("TaskNodeClicked");
  Tap("btn_go");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRLineUpLogic")) << "she is there already";
  EXPECT_FALSE(IsOpen("YRMainTaskTipLogic"));
}

TEST_F(TaskHintTest, ClaimsTheAward) {
  OpenHint(1008, "F_3", 2);
  // A refusal must end the loading animation and leave the window open, so that she can try again.
  server.Refuse(1093, 101);
  Tap("btn_go");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRMainTaskTipLogic"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());

  server.TakeOrder("allow 1093");
  // The last number is the next task. With 1002 the window stays for it; with 0, as further down,
  // no task is left.
  server.Answer(1093, I32(0), Text("A_500"), I32(1002));
  Tap("btn_go");
  Run(300ms);
  EXPECT_EQ(Sent(1093), I32(1008));
  EXPECT_TRUE(IsOpen("YRCommonAcquireAwardLogic"));
  Tap("btn_close");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRMainTaskTipLogic")) << "there is a next one";

  // The last task of all; its window closes with the award's.
  server.Answer(1093, I32(0), Text("A_500"), I32(0));
  Tap("btn_go");
  Run(300ms);
  EXPECT_FALSE(YRCacheManager::GetTaskCacheModel().GetHasTask());
  Tap("btn_close");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRMainTaskTipLogic"));
  Raise("TaskNodeClicked");
  Run(100ms);
  EXPECT_FALSE(IsOpen("YRMainTaskTipLogic")) << "there is nothing to show";
}

TEST_F(TaskHintTest, ExperienceNeedsNoWindow) {
  OpenHint(1008, "F_3", 2);
  // Unlike the award "A_500" above, this one opens no window, and the task's own window closes
  // although 1002 is named as the next task.
  server.Answer(1093, I32(0), Text("B_120"), I32(1002));
  Tap("btn_go");
  Run(300ms);
  EXPECT_TRUE(Sees("120"));
  EXPECT_FALSE(IsOpen("YRMainTaskTipLogic") || IsOpen("YRCommonAcquireAwardLogic"));
}

}  // namespace
