/*
 * Makes, converts, shrinks and alters surfaces. `TurnGrey`, `IsOpaque` and `RoundCorners` read
 * each pixel as one 0xAARRGGBB number, so a surface that `MakeSurface` has not made must go
 * through `ToPixelFormat` before them.
 */
#include "engine/graphics/Pixels.h"

#include <algorithm>
#include <cmath>

void SurfaceFree::operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }

Surface MakeSurface(int width, int height) {
  return Surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, pixelFormat));
}

Surface ToPixelFormat(Surface surface) {
  if (!surface || surface->format->format == pixelFormat) return surface;
  return Surface(SDL_ConvertSurfaceFormat(surface.get(), pixelFormat, 0));
}

// With 300 as the limit a side of 1000 goes to 500 and then to 300, while one of 200 stays.
Surface Shrink(Surface surface, int longestSide) {
  // By half at most in one go: each new pixel is made of its neighbours alone.
  const auto shorter = [longestSide](int side) { return std::max(std::min(side, longestSide), side / 2); };
  while (surface && (surface->w > longestSide || surface->h > longestSide)) {
    Surface smaller = MakeSurface(shorter(surface->w), shorter(surface->h));
    SDL_SoftStretchLinear(surface.get(), nullptr, smaller.get(), nullptr);
    surface = std::move(smaller);
  }
  return surface;
}

void TurnGrey(SDL_Surface& surface) {
  for (int y = 0; y < surface.h; ++y) {
    std::uint32_t* row = RowOf(surface, y);
    for (int x = 0; x < surface.w; ++x) {
      const std::uint32_t pixel = row[x];
      const std::uint32_t grey = Brightness(pixel >> 16 & 255, pixel >> 8 & 255, pixel & 255);
      row[x] = (pixel & 0xFF000000) | grey << 16 | grey << 8 | grey;
    }
  }
}

// Opacity is the highest byte, so a whole pixel below 0xFF000000 has less than 255 of it.
bool IsOpaque(const SDL_Surface& surface) {
  for (int y = 0; y < surface.h; ++y) {
    const std::uint32_t* row = RowOf(surface, y);
    for (int x = 0; x < surface.w; ++x)
      if (row[x] < 0xFF000000) return false;
  }
  return true;
}

void RoundCorners(SDL_Surface& surface, float radius) {
  // Half of each side at most, so that the four mirrored corners never share a pixel and none is
  // thinned twice.
  const int reach = std::min({static_cast<int>(std::ceil(radius)), surface.w / 2, surface.h / 2});
  for (int y = 0; y < reach; ++y) {
    for (int x = 0; x < reach; ++x) {
      const float across = radius - static_cast<float>(x) - 0.5f,
                  down = radius - static_cast<float>(y) - 0.5f;
      // With radius 8 the pixel at 2, 2 lies 7.78 from the centre of the curve and is covered by
      // 0.72, so opacity 255 becomes 184.
      const float covered = std::clamp(radius - std::hypot(across, down) + 0.5f, 0.0f, 1.0f);
      if (covered == 1) continue;
      for (const int column : {x, surface.w - 1 - x}) {
        for (const int line : {y, surface.h - 1 - y}) {
          std::uint32_t& pixel = RowOf(surface, line)[column];
          pixel = static_cast<std::uint32_t>(static_cast<float>(pixel >> 24) * covered) << 24 |
                  (pixel & 0xFFFFFF);
        }
      }
    }
  }
}
