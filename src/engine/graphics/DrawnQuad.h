#pragma once

#include <SDL.h>

#include <array>
#include <cmath>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"

/// A quad as it is drawn, in pixels: a part of a texture or, without one, a plain colour.
struct DrawnQuad {
  Texture* texture;
  Blend blend;
  SDL_Rect reach;  // the pixels that it can touch, within its clip
  std::array<SDL_Vertex, 4> corners;

  /// Neither turned nor mirrored, and on whole pixels.
  bool IsUpright() const {
    const auto& [upperLeft, upperRight, lowerRight, lowerLeft] = corners;
    const SDL_FPoint &from = upperLeft.position, &to = lowerRight.position;
    const auto isWhole = [](float place) { return place == std::floor(place); };
    return upperRight.position.y == from.y && lowerLeft.position.x == from.x && to.x > from.x &&
           to.y > from.y && isWhole(from.x) && isWhole(from.y) && isWhole(to.x) && isWhole(to.y);
  }
};
