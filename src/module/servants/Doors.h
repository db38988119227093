#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIFriendsTrade1{"UIFriendsTrade1", "strangers"};
inline constexpr View UIScanSlave{"UIScanSlave", "friends"};
}  // namespace YRDefine::UIView
