#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIScratchCardResult{"UIScratchCardResult", "lotteries"};
inline constexpr View UISlotHistoryRecord{"UISlotHistoryRecord", "lotteries"};
}  // namespace YRDefine::UIView
