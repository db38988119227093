#pragma once

#include <string>

#include "data/config/Groups.h"

/// A step of a task of the story.
struct TaskStepRow {
  int stepId;
  int taskId;
  int preStepId;      // the step before it, 0 for a task's first
  int strength;       // what it costs
  int exp, vc;        // experience and silver that it pays
  std::string judge;  // the battle at the end of a task and its kind: "10101_1"
  int dropId;
};

/// The steps of the story. Unknown ids give nothing, or 0 where an id is asked for.
namespace YRTaskStepDataManager {

/// In their order.
const Selection<TaskStepRow>& GetTaskAllStepByTaskId(int chapterId, int taskId);
const TaskStepRow* GetTaskStepDataById(int chapterId, int stepId);

int GetFirstStepByTaskId(int chapterId, int taskId);
int GetLastStepByTaskId(int chapterId, int taskId);
/// Within the task; 0 after its last one.
int GetNextStepById(int chapterId, int stepId);

int GetTaskRoundNum(int chapterId, int taskId);
/// The task's steps before that one.
int GetCompletedRoundNum(int chapterId, int taskId, int stepId);

}  // namespace YRTaskStepDataManager
