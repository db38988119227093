/*
 * Names the view of the chat screen for the code that opens it.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View chat{"UIChat", "chat"};
}  // namespace YRDefine::UIView
