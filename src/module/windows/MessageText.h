#pragma once

#include <string_view>

#include "engine/nodes/RichText.h"

/// What a window says to the player, as its layout wants it.
struct MessageLook {
  float lineWidth;
  Colour colour{47, 0, 0};
  bool numbersStandOut = false;
};

/// The words of a message, ready for a rich-text label: "yb" and "yl" become the pictures of coins.
RichText MessageText(std::string_view text, const MessageLook& look);
