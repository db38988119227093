/*
 * Pairs the name of each palace and promotion screen with a second name, UIPromotion or UITips, so
 * that code opening a screen passes one View constant instead of repeating both strings.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIPalaceTips{"UIPalaceTips", "UIPromotion"};
inline constexpr View UIPalaceTips_2{"UIPalaceTips_2", "UIPromotion"};
inline constexpr View UIPromotionPalace{"UIPromotionPalace", "UIPromotion"};
inline constexpr View UIPromotionRank{"UIPromotionRank", "UIPromotion"};
inline constexpr View UIPromotionWatchActing{"UIPromotionWatchActing", "UIPromotion"};
inline constexpr View UIPromtionFail{"UIPromtionFail", "UITips"};
inline constexpr View UIPromtionSucc{"UIPromtionSucc", "UITips"};
inline constexpr View UITipsChooseDifficulty{"UITipsChooseDifficulty", "UITips"};
}  // namespace YRDefine::UIView
