/*
 * Answers questions about the steps of a task from the chapter's own table. Every call goes
 * through `StepsOf`, which reads that table if it is still empty, so the first call for a chapter
 * may touch the disk. Steps are not sorted here: first, last and completed counts follow the order
 * within the group.
 */
#include "data/manager/YRTaskStepDataManager.h"

#include "data/manager/ChapterTables.h"

namespace YRTaskStepDataManager {
namespace {

const ChapterTable<TaskStepRow>& StepsOf(int chapterId) {
  return ReadChapterTable<TaskStepRow>("taskStep_part", chapterId, &TaskStepRow::taskId);
}

}  // namespace

const Selection<TaskStepRow>& GetTaskAllStepByTaskId(int chapterId, int taskId) {
  return StepsOf(chapterId).groups[taskId];
}

const TaskStepRow* GetTaskStepDataById(int chapterId, int stepId) {
  return StepsOf(chapterId).rows.Find(stepId);
}

int GetFirstStepByTaskId(int chapterId, int taskId) {
  const Selection<TaskStepRow>& steps = GetTaskAllStepByTaskId(chapterId, taskId);
  return steps.empty() ? 0 : steps.front()->stepId;
}

int GetLastStepByTaskId(int chapterId, int taskId) {
  const Selection<TaskStepRow>& steps = GetTaskAllStepByTaskId(chapterId, taskId);
  return steps.empty() ? 0 : steps.back()->stepId;
}

// The whole chapter is searched, and the `preStepId` links alone keep the result within the task:
// a task's last step is named by no other row, which gives 0.
int GetNextStepById(int chapterId, int stepId) {
  const auto& steps = StepsOf(chapterId).rows.Rows();
  const auto next = std::ranges::find(steps, stepId, &TaskStepRow::preStepId);
  // A task's first step has `preStepId` 0, so without the test for 0 an id of 0 would give the
  // first step of some task.
  return stepId == 0 || next == steps.end() ? 0 : next->stepId;
}

int GetTaskRoundNum(int chapterId, int taskId) {
  return static_cast<int>(GetTaskAllStepByTaskId(chapterId, taskId).size());
}

// The index of a step equals the number of steps before it: in 21, 22, 23, step 23 gives 2. A
// result of 0 means either the first step or one that the task doesn't have.
int GetCompletedRoundNum(int chapterId, int taskId, int stepId) {
  const Selection<TaskStepRow>& steps = GetTaskAllStepByTaskId(chapterId, taskId);
  const auto step = std::ranges::find(steps, stepId, &TaskStepRow::stepId);
  return step == steps.end() ? 0 : static_cast<int>(step - steps.begin());
}

}  // namespace YRTaskStepDataManager
