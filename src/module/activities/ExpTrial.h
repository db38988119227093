#pragma once

#include "common/Params.h"

/// Where the player stands in the trial for experience.
struct ExpTrial {
  int lv_exp = 0;     // her trial level
  int fight_num = 0;  // challenges used today
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<ExpTrial> exp_fight_info{"exp_fight_info"};
}  // namespace YRDefine::Param
