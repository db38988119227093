#pragma once

#include <functional>

#include "util/things/Cards.h"

/// The window in which the player picks a card as other screens call it, "YRCommonSelectCardPopwinLogic".
struct CardChooser {
  virtual ~CardChooser() = default;
  /// The function gets what was picked, once the window has closed.
  virtual void SetCloseCallback(std::function<void(const CardOrItem&)> picked) = 0;
};
