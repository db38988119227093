#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View marriage{"marriage"};
inline constexpr View marriage_intimate_introduction{"marriage_intimate_introduction", "marriage"};
inline constexpr View marriage_proposal_book{"marriage_proposal_book", "marriage"};
}  // namespace YRDefine::UIView
