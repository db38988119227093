#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View UIJunjichu{"UIJunjichu", "family_war"};
}  // namespace YRDefine::UIView
