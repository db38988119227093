#include "engine/graphics/Pixels.h"

void SurfaceFree::operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }

Surface MakeSurface(int width, int height) {
  return Surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, pixelFormat));
}

Surface ToPixelFormat(Surface surface) {
  if (!surface || surface->format->format == pixelFormat) return surface;
  return Surface(SDL_ConvertSurfaceFormat(surface.get(), pixelFormat, 0));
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

bool IsOpaque(const SDL_Surface& surface) {
  for (int y = 0; y < surface.h; ++y) {
    const std::uint32_t* row = RowOf(surface, y);
    for (int x = 0; x < surface.w; ++x)
      if (row[x] < 0xFF000000) return false;
  }
  return true;
}
