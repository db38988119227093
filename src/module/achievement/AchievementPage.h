#pragma once

#include "common/Params.h"

namespace YRDefine::Param {
/// The category's page, from 0.
inline constexpr ::ParamKey<int> achievement_detail{"achievement_detail"};
}  // namespace YRDefine::Param
