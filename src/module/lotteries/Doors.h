#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIChristmasActivity{"UIChristmasActivity", "lotteries"};
inline constexpr View UIRotorActivity{"UIRotorActivity", "lotteries"};
inline constexpr View UIScratchCardActivity{"UIScratchCardActivity", "lotteries"};
inline constexpr View UISlotActivity{"UISlotActivity", "lotteries"};
}  // namespace YRDefine::UIView
