/*
 * Fits the stage into the pixels at hand and draws it when something has changed. FitStage works
 * out scale and place, which the conversions between pixels and stage points rely on, so Open must
 * come before any of them. With a renderer the canvas draws through it; without one it draws into
 * a picture, whose changed parts go to Show.
 */
#include "engine/window/Screen.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/base/Game.h"
#include "engine/graphics/SdlCanvas.h"
#include "engine/nodes/Stage.h"

Screen::Screen() = default;
Screen::~Screen() { Close(); }

void Screen::Open(SDL_Renderer* newRenderer) {
  renderer = newRenderer;
  canvas = std::make_unique<SdlCanvas>(renderer);
  FitStage();
}

void Screen::Close() {
  // The canvas works with the renderer, so it goes first. A second call finds nothing left to do.
  canvas.reset();
  if (renderer) SDL_DestroyRenderer(renderer);
  renderer = nullptr;
}

void Screen::FitStage() {
  size = GetPixelSize();
  const int width = static_cast<int>(size.width), height = static_cast<int>(size.height);
  if (!renderer && (!picture || picture->w != width || picture->h != height))
    picture.reset(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGB888));
  // The tighter side decides: 1280 x 960 pixels give min(2, 1) = 1, and the stage lies at x 320,
  // 640 wide.
  scale = std::max(0.05f, std::min(size.width / Stage::size.width, size.height / Stage::size.height));
  // Whole pixels alone: one that the stage covers in part would show what lies below a darkened screen.
  const auto covered = [this](float length) { return std::floor(length * scale + 0.01f); };
  const Size fitted{covered(Stage::size.width), covered(Stage::size.height)};
  place = {std::floor((size.width - fitted.width) / 2), std::floor((size.height - fitted.height) / 2),
           fitted.width, fitted.height};
  canvas->OnOutputChanged();
  The<StageChanges>().any = true;
}

void Screen::ForgetTextures() {
  canvas = std::make_unique<SdlCanvas>(renderer);
  The<StageChanges>().any = true;
}

Point Screen::ToStage(Point pixel) const {
  // Pixel rows count downwards and stage points upwards, so y is measured from the lower edge of
  // the place.
  return {(pixel.x - place.x) / scale, (place.y + place.height - pixel.y) / scale};
}

Rect Screen::ToPixels(const Rect& stage) const {
  return {place.x + stage.x * scale, place.y + place.height - (stage.y + stage.height) * scale,
          stage.width * scale, stage.height * scale};
}

bool Screen::Refresh() {
  // Stage::Draw clears this mark once the frame is drawn.
  if (!The<StageChanges>().any) return false;
  const auto whole = [](float length) { return static_cast<int>(length); };
  canvas->BeginFrame(size, {whole(place.x), whole(place.y), whole(place.width), whole(place.height)}, scale,
                     The<Stage>().IsInShade());
  The<Stage>().Draw(*canvas);
  if (const std::vector<SDL_Rect> parts = canvas->EndFrame(picture.get()); !parts.empty()) Show(parts);
  return true;
}
