/*
 * Gives the mail list the key under which it opens a mail.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View mail_read{"mail_read", "mail"};
}  // namespace YRDefine::UIView
