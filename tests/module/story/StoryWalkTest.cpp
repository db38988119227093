/*
 * Checks how the story's steps, tasks and lines are looked up, and in which order a step's gains
 * are shown. The fixture writes small tables of its own, so the expected ids depend on nothing but
 * the rows in its constructor.
 */
#include "module/story/StoryWalk.h"

#include <gmock/gmock.h>

#include "data/manager/YRTaskDialogDataManager.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "module/story/StepGains.h"
#include "tests/data/OwnTables.h"

namespace {

using testing::ElementsAre;

/// A chapter of two tasks, with two steps and one.
struct StoryWalkTest : OwnTables {
  // The first step of each task has preStepId 0, so steps are linked within their task only. From
  // 12 to 21 the way leads over preTaskId, from task 101 to 102.
  StoryWalkTest() {
    Write("task_list", R"([{"taskId": "101", "chapterId": "1", "preTaskId": "0"},
                           {"taskId": "102", "chapterId": "1", "preTaskId": "101"}])");
    Write("taskStep_part_1", R"([{"stepId": "11", "taskId": "101", "preStepId": "0"},
                                 {"stepId": "12", "taskId": "101", "preStepId": "11"},
                                 {"stepId": "21", "taskId": "102", "preStepId": "0"}])");
    Write("taskDialog_part_1", R"([{"dialogId": "5", "stepId": "11", "order": "2"},
                                   {"dialogId": "6", "stepId": "12"},
                                   {"dialogId": "7", "stepId": "11", "order": "1"}])");
  }
};

TEST_F(StoryWalkTest, StepsFollowOverTheBordersOfTasks) {
  constexpr StoryPlace first{101, 11}, second{101, 12}, third{102, 21};
  EXPECT_EQ(GetNextStepById(1, first), second);
  EXPECT_EQ(GetNextStepById(1, second), third);
  EXPECT_EQ(GetNextStepById(1, third), std::nullopt);
  EXPECT_EQ(GetPreStepById(1, third), second);
  EXPECT_EQ(GetPreStepById(1, second), first);
  EXPECT_EQ(GetPreStepById(1, first), std::nullopt);
  // An unknown step gives the same empty result as the very first one.
  EXPECT_EQ(GetPreStepById(1, {101, 99}), std::nullopt);
}

TEST_F(StoryWalkTest, AStepKnowsItsPlaceInTheTask) {
  using namespace YRTaskStepDataManager;
  // Step 12 has one step before it. Step 21 is not part of task 101 and counts as 0.
  EXPECT_EQ(GetCompletedRoundNum(1, 101, 12), 1);
  EXPECT_EQ(GetCompletedRoundNum(1, 101, 21), 0);
  EXPECT_EQ(GetTaskRoundNum(1, 101), 2);
  EXPECT_EQ(GetTaskRoundNum(7, 101), 0) << "a chapter without a table";
  EXPECT_EQ(GetTaskStepDataById(1, 99), nullptr);
}

TEST_F(StoryWalkTest, LinesAreSaidAsTheyStand) {
  const auto& lines = YRTaskDialogDataManager::GetAllDialogByStepId(1, 11);
  ASSERT_EQ(lines.size(), 2);
  // Dialog 5 has order 2 and dialog 7 has order 1, yet 5 comes first: the row's position in the
  // table decides, not the order field.
  EXPECT_EQ(lines[0]->dialogId, 5);
  EXPECT_EQ(lines[1]->dialogId, 7);
  EXPECT_TRUE(YRTaskDialogDataManager::GetAllDialogByStepId(1, 21).empty());
}

TEST(StepGainsTest, ThingsComeFirstAndSilverLast) {
  EXPECT_THAT(GetGainsToShow("A_100_0,B_50_0"), ElementsAre("M", "B_50_0", "N", "A_100_0"));
  EXPECT_THAT(GetGainsToShow("A_100_0,B_50_0,D_1001_1"),
              ElementsAre("D_1001_1", "M", "B_50_0", "N", "A_100_0"));
  // N is there even without an award, while M is missing when there is no B entry.
  EXPECT_THAT(GetGainsToShow(""), ElementsAre("N"));
}

}  // namespace
