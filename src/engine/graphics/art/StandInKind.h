#pragma once

#include <cstdint>
#include <string_view>

#include "engine/base/Geometry.h"

/// What a picture is of, as far as its path tells.
enum class StandInKind : std::uint8_t {
  White,
  Black,
  Thing,   // an item on a tile of its own
  Emblem,  // a small sign without a background
  Scene,   // lies behind a whole screen
  Banner,  // a wide picture that announces something
  Board,   // a surface that other things lie on
  Plaque,  // a dark strip with pale text
  Title,   // written words
  Stamp,   // a seal that says what became of something
  Frame,   // lies over a picture, coloured by its quality
  Button,
  Face,    // an expression in the chat
  Bubble,  // the ground of a chat line
};

struct StandInLook {
  StandInKind kind;
  Size size;          // without a width it is as wide as its words
  float letters = 0;  // of a title: the same for all of its kind, smaller only where one doesn't fit
};

/// The path in small letters.
StandInLook LookOfStandIn(std::string_view path);
