#pragma once

#include <functional>

/// Told whenever something that can be pressed has been shown or hidden, by itself or with what lies around
/// it.
struct ButtonChanges {
  std::function<void()> tell;
};
