#pragma once

#include <string>

#include "common/Params.h"

/// What the strip of activities and the pages that open over its window hand on.
namespace YRDefine::Param {
/// The activity of such a page. Pages inside the window ask `GetSelectedPloyId` of the model.
inline constexpr ::ParamKey<int> curr_selected_ploy_id{"curr_selected_ploy_id"};
/// What a lottery has brought, as an award; "" for nothing.
inline constexpr ::ParamKey<std::string> scratchcard_result_info{"scratchcard_result_info"};
}  // namespace YRDefine::Param
