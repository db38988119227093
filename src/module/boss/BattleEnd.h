#pragma once

#include <cstdint>

#include "common/Params.h"

/// What the view after an attack on the world boss tells.
struct BossBattleEnd {
  std::int64_t hurt_num = 0;  // the damage of the attack
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<BossBattleEnd> UIBossBattleEnd{"UIBossBattleEnd"};
}  // namespace YRDefine::Param
