#pragma once

#include <SDL.h>

#include <cstdint>

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"

/// The one format in which the drawing side keeps pixels: 0xAARRGGBB.
constexpr SDL_PixelFormatEnum pixelFormat = SDL_PIXELFORMAT_ARGB8888;

constexpr std::uint32_t ToPixel(Colour colour) {
  return std::uint32_t{colour.a} << 24 | colour.r << 16 | colour.g << 8 | colour.b;
}

Surface MakeSurface(int width, int height);
/// The same pixels in the one format; nothing for nothing.
Surface ToPixelFormat(Surface surface);

inline std::uint32_t* RowOf(const SDL_Surface& surface, int y) {
  return reinterpret_cast<std::uint32_t*>(static_cast<std::uint8_t*>(surface.pixels) + y * surface.pitch);
}

/// How bright a colour is, from 0 to 255.
constexpr std::uint8_t Brightness(int r, int g, int b) {
  return static_cast<std::uint8_t>((r * 77 + g * 151 + b * 28) >> 8);
}

/// No longer than that on either side; the pixels that go are averaged into those that stay.
Surface Shrink(Surface surface, int longestSide);

void TurnGrey(SDL_Surface& surface);
bool IsOpaque(const SDL_Surface& surface);

/// Makes what lies outside of round corners transparent; the radius in pixels.
void RoundCorners(SDL_Surface& surface, float radius);
