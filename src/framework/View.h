#pragma once

#include <string_view>

namespace YRDefine {
/// A screen as it is opened: the name of its view, and the layout that holds it, a file or a folder of
/// `resources/layouts` of the same name unless given.
struct View : std::string_view {
  std::string_view layout;
  constexpr View() = default;
  explicit constexpr View(std::string_view name) : View(name, name) {}
  constexpr View(std::string_view name, std::string_view inLayout)
      : std::string_view(name), layout(inLayout) {}
};
}  // namespace YRDefine
