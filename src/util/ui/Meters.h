#pragma once

#include <cstdint>
#include <string_view>

class CZAVNode;

/// Small cells with a value, or with a bar for a value and its maximum: the styles "value", "meter",
/// "renown", "honour" and "cook_level" of the layouts.
namespace YRUIUtils {

void UpdateCommonDataGridValue(CZAVNode& cell, std::string_view value);
void UpdateCommonDataGridValue(CZAVNode& cell, std::int64_t value);
void UpdateProgressValue(CZAVNode& cell, std::int64_t value, std::int64_t maximum);

/// The player's experience within the level; full at the highest one.
void SetCurExpProgressWithGrid(CZAVNode& cell);

/// Renown against what the official rank asks for.
void SetRenown(CZAVNode& meter, int officialRank, std::int64_t renown);
void SetMyselfRenown(CZAVNode& meter);
void SetHonour(CZAVNode& meter, std::int64_t honour);

/// The player as a cook: title, level and experience.
void UpdateCookLvInfo(CZAVNode& panel);

}  // namespace YRUIUtils
