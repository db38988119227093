#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/nodes/RichText.h"

/// What a window says to the player, as its layout wants it.
struct MessageLook {
  float lineWidth;
  Colour colour{47, 0, 0};
  bool numbersStandOut = false;
};

/// The words of a message, ready for a rich-text label: "yb" and "yl" become the pictures of coins. The
/// names, which players have written, take the place of each "%s" and stay as they are.
RichText MessageText(std::string_view text, const MessageLook& look, std::span<const std::string> names = {});
