#pragma once

#include <string_view>

#include "framework/View.h"
#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"

/// Where a window about a card leads back to, and which card it was about.
struct ReturnTarget {
  YRDefine::View view;
  CardPtr cardmodel;
};

/// Opens it over the main scene; a card's window shows that card and what can be done to it.
void GoBackTo(const ReturnTarget& target, const CardPtr& card);

namespace YRDefine::Param {
/// Its card is the role card that wears the equipment.
inline constexpr ::ParamKey<ReturnTarget> equipCardInfoLogicOpenedFrom{"equipCardInfoLogicOpenedFrom"};
inline constexpr ::ParamKey<ReturnTarget> bagLogicOpenedFrom{"bagLogicOpenedFrom"};
}  // namespace YRDefine::Param
