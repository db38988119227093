#pragma once

#include <cstdint>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"

struct ItemRow;

namespace YRDefine::Param {
/// The card whose skill is being refined. While it is stored, the bag shows only books for it.
inline constexpr ::ParamKey<CardPtr> EquipCardToUpgrade{"EquipCardToUpgrade"};
inline constexpr ::ParamKey<CardPtr> jinjie_card_info{"jinjie_card_info"};
/// The uuid of the card that has advanced.
inline constexpr ::ParamKey<std::int64_t> jinjie_result_info{"jinjie_result_info"};
}  // namespace YRDefine::Param

/// What the bag's skill books call on the refining of a skill, "YREquipSkillResetLogic".
struct SkillRefine {
  virtual ~SkillRefine() = default;
  const ItemRow* targetRebornTo = nullptr;  // the chosen book
  /// Shows what that book would do.
  virtual void ResetVisibleStatus() = 0;
};
