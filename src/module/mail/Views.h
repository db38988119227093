#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View interact_mail{"interact_mail", "interact"};
inline constexpr View mail{"mail"};
inline constexpr View mail_read{"mail_read", "mail"};
}  // namespace YRDefine::UIView
