#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIBedroom{"UIBedroom", "princes"};
inline constexpr View UIPrinceActivity{"UIPrinceActivity", "princes"};
}  // namespace YRDefine::UIView
