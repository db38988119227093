#pragma once

#include <cstdint>
#include <string_view>

class CZAVNode;

/// Small cells with a value, or with a bar for a value and its maximum: the styles "value" and "meter" of the
/// layouts.
namespace YRUIUtils {

void UpdateCommonDataGridValue(CZAVNode& cell, std::string_view value);
void UpdateCommonDataGridValue(CZAVNode& cell, std::int64_t value);
void UpdateProgressValue(CZAVNode& cell, std::int64_t value, std::int64_t maximum);

}  // namespace YRUIUtils
