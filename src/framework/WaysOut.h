#pragma once

#include <algorithm>
#include <array>
#include <string_view>

/// Whether a button of that name closes its screen by itself, unless the screen hears it.
constexpr bool IsWayOut(std::string_view nodeName) {
  constexpr std::array<std::string_view, 4> names{"btn_close", "btnClose", "btn_quit", "btn_return"};
  return std::ranges::find(names, nodeName) != names.end();
}
