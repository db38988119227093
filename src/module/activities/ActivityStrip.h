#pragma once

#include <string>

#include "common/Params.h"

namespace YRDefine::Param {
/// The activity of a page that opens over the window. Pages inside it ask `GetSelectedPloyId` of the model.
inline constexpr ::ParamKey<int> curr_selected_ploy_id{"curr_selected_ploy_id"};
/// What a lottery has brought, as an award; "" for nothing.
inline constexpr ::ParamKey<std::string> scratchcard_result_info{"scratchcard_result_info"};
/// The phone that gets the credit.
inline constexpr ::ParamKey<std::string> receive_fee_phone_num{"receive_fee_phone_num"};
}  // namespace YRDefine::Param

/// What the pages call on the strip of activities, `YRDefine::Logic::YRActivityHorListLogic`.
struct ActivityStrip {
  virtual ~ActivityStrip() = default;
  /// Tells apart the pages that one class shows.
  virtual int GetCurrMenuType() const = 0;
  /// The page inside the window takes touches again. Pages over it call this when they close.
  virtual void ResetLogicRespondTouchHandler() = 0;
};
