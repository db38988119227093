/*
 * Names the views that this feature opens from its own screens, such as the amount window of
 * YRGoodsDonationLogic; those meant for other features stand in Doors.h.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View league_buynum{"league_buynum", "family_work"};
inline constexpr View league_donation{"league_donation", "family_work"};
inline constexpr View league_exchange_notsucc{"league_exchange_notsucc", "family_work"};
inline constexpr View league_practice{"league_practice", "family_work"};
inline constexpr View UICollage{"UICollage", "family_work"};
inline constexpr View UIGroupWheel{"UIGroupWheel", "family_work"};
inline constexpr View UIWishTree{"UIWishTree", "family_work"};
}  // namespace YRDefine::UIView
