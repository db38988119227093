#pragma once

#include <cstdint>

#include "engine/base/Geometry.h"
#include "engine/graphics/Canvas.h"

constexpr std::uint32_t ToPixel(Colour colour) {
  return std::uint32_t{colour.a} << 24 | colour.r << 16 | colour.g << 8 | colour.b;
}

/// Draws pixels (0xAARRGGBB) over those of a row, each tinted first.
void BlendRow(Blend blend, std::uint32_t* row, const std::uint32_t* pixels, int count, Colour tint);
