/*
 * Describes the examination's windows and pages for the logics that open them, each pairing its
 * own name with the shared second string; inline keeps one object per view however many sources
 * include it.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UINonsuchPromotionMemberList{"UINonsuchPromotionMemberList", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionRankList{"UINonsuchPromotionRankList", "UINonsuchPromotion"};
inline constexpr View UINonsuchPromotionWenjuResult{"UINonsuchPromotionWenjuResult", "UINonsuchPromotion"};
inline constexpr View UIPromotionEnrollPopwin{"UIPromotionEnrollPopwin", "UINonsuchPromotion"};
inline constexpr View UIWujuChallenge{"UIWujuChallenge", "UINonsuchPromotion"};
inline constexpr View UIWujuFightRoundResult{"UIWujuFightRoundResult", "UINonsuchPromotion"};
}  // namespace YRDefine::UIView
