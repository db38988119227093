#pragma once

#include "common/Params.h"

struct AdvanceRow;

namespace YRDefine::Param {
/// The tier to draw from, 1 to 3.
inline constexpr ::ParamKey<int> xuanxiu_type{"xuanxiu_type"};
/// The catalogue opens for the player to pick her head picture.
inline constexpr ::ParamKey<bool> starlist_opened_from_headselect{"starlist_opened_from_headselect"};
/// The card whose advance the atlas explains.
inline constexpr ::ParamKey<const AdvanceRow*> UIJueXin{"UIJueXin"};
}  // namespace YRDefine::Param
