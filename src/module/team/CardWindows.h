#pragma once

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"

struct ItemRow;

namespace YRDefine::Param {
/// The card whose skill is being refined. A bag that is opened with it shows only books for it.
inline constexpr ::ParamKey<CardPtr> EquipCardToUpgrade{"EquipCardToUpgrade"};
inline constexpr ::ParamKey<CardPtr> jinjie_card_info{"jinjie_card_info"};
/// The card that has advanced.
inline constexpr ::ParamKey<CardPtr> jinjie_result_info{"jinjie_result_info"};
}  // namespace YRDefine::Param

/// The refining of a skill as the bag's skill books call it, "YREquipSkillResetLogic".
struct SkillRefine {
  virtual ~SkillRefine() = default;
  const ItemRow* targetRebornTo = nullptr;  // the chosen book
  /// Shows what that book would do.
  virtual void ResetVisibleStatus() = 0;
};
