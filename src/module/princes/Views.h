/*
 * Gives the views of the "princes" module a constant each, so that a misspelt one fails to
 * compile. The text in the braces is the view's name and repeats the constant's. Those for other
 * features stand in Doors.h.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIArrangeClass{"UIArrangeClass", "princes"};
inline constexpr View UIPrinceAttribute{"UIPrinceAttribute", "princes"};
inline constexpr View UIPrinceGift{"UIPrinceGift", "princes"};
inline constexpr View UIPrinceGoodFeelingIntroduction{"UIPrinceGoodFeelingIntroduction", "princes"};
inline constexpr View UIPrinceInteract{"UIPrinceInteract", "princes"};
inline constexpr View UIPrinceList{"UIPrinceList", "princes"};
inline constexpr View UIPrinceModName{"UIPrinceModName", "princes"};
inline constexpr View UIPrinceModSex{"UIPrinceModSex", "princes"};
inline constexpr View UIPrinceStudy{"UIPrinceStudy", "princes"};
inline constexpr View UIWedding{"UIWedding", "princes"};
}  // namespace YRDefine::UIView
