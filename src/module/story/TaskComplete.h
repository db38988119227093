#pragma once

#include "common/Params.h"

/// What the window about a finished task tells.
struct TaskComplete {
  int chapterId = 0, taskId = 0, stepId = 0;
  bool isLook = false;  // the player only looks at the goal
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<TaskComplete> chapter_task_complete_data{"chapter_task_complete_data"};
}  // namespace YRDefine::Param
