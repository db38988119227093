#pragma once

#include <string_view>

#include "common/Params.h"
#include "data/cache/RoleRecords.h"
/// The board of tributes as other screens call it, found as `YRDefine::Logic::YRPalaceTributeLogic`.
struct PalaceTribute {
  virtual ~PalaceTribute() = default;
  /// It leads back to the main scene, and not to the promotion.
  bool opened_from_mainscene = false;
};

namespace YRDefine::Param {
/// The cell whose task is offered, 1 to 9.
inline constexpr ::ParamKey<int> accept_task_idx{"accept_task_idx"};
inline constexpr ::ParamKey<TributeTask> deliver_task_info{"deliver_task_info"};
}  // namespace YRDefine::Param

/// The board as the windows of a task call it, `YRDefine::Logic::YRPalaceTributeLogic`.
struct TributeBoard {
  virtual ~TributeBoard() = default;
  /// Leaves for where the task's `condition` is met.
  virtual void TaskJumpHandler(std::string_view condition) = 0;
};
