/*
 * Opens the base screen without a renderer, so that each frame lands in a picture in memory.
 */
#include "engine/window/HeadlessScreen.h"

#include <SDL_image.h>

#include "engine/graphics/Pixels.h"

HeadlessScreen::HeadlessScreen(Size size) : size(size) { Open(nullptr); }

bool HeadlessScreen::SavePng(const std::string& path) const {
  return IMG_SavePNG(GetPicture(), path.c_str()) == 0;
}

void HeadlessScreen::Renew() {
  FitStage();
  Refresh();
}

Colour HeadlessScreen::ColourAt(Point stage) const {
  const Rect pixel = ToPixels({stage.x, stage.y, 0, 0});
  const std::uint32_t value = RowOf(GetPixels(), static_cast<int>(pixel.y))[static_cast<int>(pixel.x)];
  // Red lies in bits 16 to 23, green in 8 to 15, blue below: 0xFFCE60 gives 255, 206, 96.
  const auto part = [=](int shift) { return static_cast<std::uint8_t>(value >> shift); };
  return {part(16), part(8), part(0)};
}
