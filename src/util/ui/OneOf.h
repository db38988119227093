#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/nodes/CZAVBtn.h"
#include "framework/ZAVUILogicExtend.h"

/// Check boxes or buttons of which one is chosen, in the order of their names:
///
///     OneOf kind{*this, {"chk_attack", "chk_recovery"}, [this](int chosen) { ... }};
class OneOf {
 public:
  OneOf(ZAVUILogicExtend& screen, std::vector<std::string> names, std::function<void(int)> changed = {})
      : screen(screen), names(std::move(names)), changed(std::move(changed)) {
    for (std::size_t i = 0; i < this->names.size(); ++i)
      screen.OnClick(this->names[i], [this, i] {
        Choose(static_cast<int>(i));
        if (this->changed) this->changed(chosen);
      });
  }

  /// From 0; -1 while none is.
  int Get() const { return chosen; }
  void Choose(int number) {
    chosen = number;
    for (std::size_t i = 0; i < names.size(); ++i)
      if (const auto button = screen.FindNode<CZAVBtn>(names[i]))
        button->Select(static_cast<int>(i) == number);
  }

 private:
  ZAVUILogicExtend& screen;
  std::vector<std::string> names;
  std::function<void(int)> changed;
  int chosen = -1;
};
