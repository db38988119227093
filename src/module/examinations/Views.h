#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UINonsuchPromotionBet{"UINonsuchPromotionBet", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionExamResult{"UINonsuchPromotionExamResult", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionMemberList{"UINonsuchPromotionMemberList", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionRankList{"UINonsuchPromotionRankList", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionSupport{"UINonsuchPromotionSupport", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionWenjuResult{"UINonsuchPromotionWenjuResult", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionWujuRoot{"UINonsuchPromotionWujuRoot", "UINonsuchPromotion"};
inline constexpr View UIPromotionEnroll{"UIPromotionEnroll", "UINonsuchPromotion"};
inline constexpr View UIPromotionEnrollPopwin{"UIPromotionEnrollPopwin", "UINonsuchPromotion"};
inline constexpr View UIPromotionWenjuExamCountdown{"UIPromotionWenjuExamCountdown", "UINonsuchPromotion"};
inline constexpr View UIWenJu{"UIWenJu", "UINonsuchPromotion"};
inline constexpr View UIWujuChallenge{"UIWujuChallenge", "UINonsuchPromotion"};
inline constexpr View UIWujuFightRoundResult{"UIWujuFightRoundResult", "UINonsuchPromotion"};
}  // namespace YRDefine::UIView
