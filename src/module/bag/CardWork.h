#pragma once

#include <fmt/format.h>

#include <string>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"
#include "protocol/requests/Cards.h"

namespace YRDefine::Param {
inline constexpr ::ParamKey<CardPtr> strength_model{"strength_model"};
/// A copy of the card as it was before it was strengthened.
inline constexpr ::ParamKey<CardPtr> strength_result_target{"strength_result_target"};
inline constexpr ::ParamKey<YRBridge::StrengthMessage_1143> strength_result_ret{"strength_result_ret"};
inline constexpr ::ParamKey<CardPtr> reborn_model{"reborn_model"};
/// A copy of the card as it was before its rebirth.
inline constexpr ::ParamKey<CardPtr> reborn_result_target_before{"reborn_result_target_before"};
inline constexpr ::ParamKey<YRBridge::CardReborn_1144> reborn_result_ret{"reborn_result_ret"};
}  // namespace YRDefine::Param

/// Attack or defence in whole numbers: "432-540".
inline std::string RangeText(ValueRange range) {
  return fmt::format("{}-{}", static_cast<std::int64_t>(range.low), static_cast<std::int64_t>(range.high));
}
