#pragma once

#include <cstdint>
#include <span>

#include "engine/base/Geometry.h"

class CZAVNode;

/// What something that lies over all screens keeps off.
enum class KeepOff : std::uint8_t {
  Buttons,     // what the player may want to press
  Everything,  // what she may want to read as well
};

struct FreePlace {
  Point position;  // for the node, whose parent has to be as large as the stage
  bool isFree;     // false when it covers something all the same, but as little as it can
};

/// The nearest such place to where the node's lower left corner would like to be, with its left edge at one
/// of these, and at any height from the given one upwards. `news`, which the player is still reading, is
/// covered last.
FreePlace FindFreePlace(const CZAVNode& node, KeepOff what, Point wish, std::span<const float> leftEdges,
                        float lowest = 0, std::span<const Rect> news = {});
