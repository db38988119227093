#pragma once

#include "framework/View.h"

/// The views by which other features open this one.
namespace YRDefine::UIView {
inline constexpr View raid_chapter{"UIRaidChapter", "raid"};
inline constexpr View UITravelSelect{"UITravelSelect", "UITips"};
}  // namespace YRDefine::UIView
