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
  canvas.reset();
  if (renderer) SDL_DestroyRenderer(renderer);
  renderer = nullptr;
}

void Screen::FitStage() {
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(renderer, &width, &height);
  const auto wide = static_cast<float>(width), high = static_cast<float>(height);
  scale = std::max(0.05f, std::min(wide / Stage::size.width, high / Stage::size.height));
  const Size fitted{std::round(Stage::size.width * scale), std::round(Stage::size.height * scale)};
  place = {std::floor((wide - fitted.width) / 2), std::floor((high - fitted.height) / 2), fitted.width,
           fitted.height};
  canvas->OnOutputChanged();
  The<StageChanges>().any = true;
}

void Screen::ForgetTextures() {
  canvas = std::make_unique<SdlCanvas>(renderer);
  The<StageChanges>().any = true;
}

Point Screen::ToStage(Point pixel) const {
  return {(pixel.x - place.x) / scale, (place.y + place.height - pixel.y) / scale};
}

Rect Screen::ToPixels(const Rect& stage) const {
  return {place.x + stage.x * scale, place.y + place.height - (stage.y + stage.height) * scale,
          stage.width * scale, stage.height * scale};
}

bool Screen::Refresh() {
  if (!The<StageChanges>().any) return false;
  const auto whole = [](float length) { return static_cast<int>(length); };
  canvas->BeginFrame({whole(place.x), whole(place.y), whole(place.width), whole(place.height)}, scale,
                     The<Stage>().IsInShade());
  The<Stage>().Draw(*canvas);
  canvas->EndFrame();
  return true;
}
