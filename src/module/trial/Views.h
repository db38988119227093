/*
 * Names the view that the trial's main screen opens for the ranking.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIPalaceExpRank{"UIPalaceExpRank", "trial"};
}  // namespace YRDefine::UIView
