#pragma once

#include <functional>
#include <string_view>

#include "common/Params.h"
#include "data/cache/RoleRecords.h"
/// What others call on the board of tributes, found as `YRDefine::Logic::YRPalaceTributeLogic`.
struct PalaceTribute {
  virtual ~PalaceTribute() = default;
  /// It leads back to the main scene, and not to the promotion.
  bool opened_from_mainscene = false;
};

namespace YRDefine::Param {
/// The cell whose task is offered, 1 to 9.
inline constexpr ::ParamKey<int> accept_task_idx{"accept_task_idx"};
inline constexpr ::ParamKey<TributeTask> deliver_task_info{"deliver_task_info"};
/// What follows the window of a turned card's award.
inline constexpr ::ParamKey<std::function<void()>> win_close_callback_fn{"win_close_callback_fn"};
}  // namespace YRDefine::Param

/// What the windows of a task call on the board, `YRDefine::Logic::YRPalaceTributeLogic`.
struct TributeBoard {
  virtual ~TributeBoard() = default;
  /// Follows the task's `condition` once the board has closed.
  virtual void TaskJumpHandler(std::string_view condition) = 0;
};
