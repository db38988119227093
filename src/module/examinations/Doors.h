#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UINonsuchPromotionBet{"UINonsuchPromotionBet", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionExamResult{"UINonsuchPromotionExamResult", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionSupport{"UINonsuchPromotionSupport", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionWujuRoot{"UINonsuchPromotionWujuRoot", "UINonsuchPromotion"};
inline constexpr View UIPromotionEnroll{"UIPromotionEnroll", "UINonsuchPromotion"};
inline constexpr View UIPromotionWenjuExamCountdown{"UIPromotionWenjuExamCountdown", "UINonsuchPromotion"};
inline constexpr View UIWenJu{"UIWenJu", "UINonsuchPromotion"};

/// Where a player goes who looks for the examination, by how far it is.
inline constexpr View examStages[]{UIPromotionEnroll, UIPromotionWenjuExamCountdown, UIWenJu,
                                   UINonsuchPromotionWujuRoot, UINonsuchPromotionExamResult};
}  // namespace YRDefine::UIView
