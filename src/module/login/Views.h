/*
 * Views that the login screen opens; `register_` ends in an underscore because `register` is a
 * keyword.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View create_role{"create_role"};
inline constexpr View register_{"register"};
inline constexpr View server_list{"server_list", "login"};
}  // namespace YRDefine::UIView
