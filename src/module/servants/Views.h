/*
 * Names four screens of the servant trade for the code that opens them, each paired with
 * "strangers".
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UIFriendsRecord{"UIFriendsRecord", "strangers"};
inline constexpr View UIFriendsTradeLevel{"UIFriendsTradeLevel", "strangers"};
inline constexpr View UISlaveBuy{"UISlaveBuy", "strangers"};
inline constexpr View UISlaveInteract{"UISlaveInteract", "strangers"};
}  // namespace YRDefine::UIView
