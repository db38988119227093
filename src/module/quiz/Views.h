/*
 * Names the quiz's side views, its ranking and its rewards.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIAnswerRank{"UIAnswerRank", "quiz"};
inline constexpr View UIAnswerReward{"UIAnswerReward", "quiz"};
}  // namespace YRDefine::UIView
