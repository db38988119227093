#pragma once

#include <algorithm>
#include <array>
#include <string_view>

/// Whether a button of that name closes its screen by itself, unless the screen hears it.
constexpr bool IsWayOut(std::string_view nodeName) {
  constexpr std::array<std::string_view, 4> names{"btn_close", "btnClose", "btn_quit", "btn_return"};
  return std::ranges::find(names, nodeName) != names.end();
}

/// Whether a tap on it closes something, also where the screen hears it and gave it a name of its own.
constexpr bool LeadsOut(std::string_view nodeName) {
  return IsWayOut(nodeName) || nodeName.starts_with("btn_close") || nodeName == "btn_return_" ||
         nodeName == "btn_back";
}
