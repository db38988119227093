#pragma once

#include <vector>

#include "common/Params.h"

namespace YRDefine::Param {
/// Ids of achievements just finished. The notice tells of the first and hands the others to the next notice.
inline constexpr ::ParamKey<std::vector<int>> achievement_complete_param{"achievement_complete_param"};
}  // namespace YRDefine::Param
