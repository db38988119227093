#pragma once

#include <cstdint>

#include "data/cache/YRTaskCacheModel.h"

/// How far a main-line task is. Some goals count what is still missing, some are reached at once, some look
/// at the player's friends or team.
struct TaskProgress {
  std::int64_t value = 0;  // the hint of a reached goal shows "value/target"
  std::int64_t target = 0;
  std::int64_t done = 0;  // the hint of a running task shows "done/target"
};

namespace YRTaskProgressData {

/// All 0 for a task that `taskdefine` lacks.
TaskProgress GetTaskProgress(const TaskRecord& task);

}  // namespace YRTaskProgressData
