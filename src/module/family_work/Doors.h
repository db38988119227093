#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View league_assiginment{"league_assiginment", "family_work"};
inline constexpr View league_capital{"league_capital", "family_work"};
inline constexpr View league_exchange{"league_exchange", "family_work"};
inline constexpr View UIJiaoYueFang{"UIJiaoYueFang", "family_work"};
inline constexpr View UINeiWuFu{"UINeiWuFu", "family_work"};
}  // namespace YRDefine::UIView
