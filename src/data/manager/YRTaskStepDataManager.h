#pragma once

#include <string>

#include "data/config/Groups.h"

/// A step of a task of the story.
struct TaskStepRow {
  int stepId;
  int taskId;
  int preStepId;  // the step before it, 0 for a task's first
  int strength;   // what it costs
  int exp, vc;    // experience and silver that it pays
  std::string judge;
  int dropId;
};

/// The steps of the story. Each chapter has a table of its own, read when the player first comes near it.
namespace YRTaskStepDataManager {

/// In their order.
const Selection<TaskStepRow>& GetTaskAllStepByTaskId(int chapterId, int taskId);
/// 0 for a task without steps.
int GetLastStepByTaskId(int chapterId, int taskId);

}  // namespace YRTaskStepDataManager
