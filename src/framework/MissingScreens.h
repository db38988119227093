#pragma once

#include <functional>

/// Told when a screen is to open that no layout has yet.
struct MissingScreens {
  std::function<void()> tell;
};
