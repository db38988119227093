#pragma once

#include <functional>
#include <utility>

#include "framework/ZAVLogicExtend.h"

/// What a screen gives to others to call later. Once the screen has closed, a call does nothing.
template <class... Values>
std::function<void(Values...)> WhileOpen(ZAVLogicExtend& screen, std::function<void(Values...)> function) {
  if (!function) return nullptr;
  return [screen = screen.weak_from_this(), function = std::move(function)](Values... values) {
    const auto live = screen.lock();
    if (live && !live->GetWaitForDestroy()) function(std::forward<Values>(values)...);
  };
}
