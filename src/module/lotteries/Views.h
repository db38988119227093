#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIChristmasActivity{"UIChristmasActivity", "lotteries"};
inline constexpr View UIRotorActivity{"UIRotorActivity", "lotteries"};
inline constexpr View UIScratchCardActivity{"UIScratchCardActivity", "lotteries"};
inline constexpr View UIScratchCardResult{"UIScratchCardResult", "lotteries"};
inline constexpr View UISlotActivity{"UISlotActivity", "lotteries"};
inline constexpr View UISlotHistoryRecord{"UISlotHistoryRecord", "lotteries"};
}  // namespace YRDefine::UIView
