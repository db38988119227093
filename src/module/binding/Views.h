/*
 * Names the two binding forms to which the reminder leads.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIBindNewAcc{"UIBindNewAcc", "login"};
inline constexpr View UIBindOldAcc{"UIBindOldAcc", "login"};
}  // namespace YRDefine::UIView
