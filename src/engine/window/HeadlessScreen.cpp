#include "engine/window/HeadlessScreen.h"

#include <SDL.h>
#include <SDL_image.h>

HeadlessScreen::HeadlessScreen(Size size)
    : surface(SDL_CreateRGBSurfaceWithFormat(0, static_cast<int>(size.width), static_cast<int>(size.height),
                                             32, SDL_PIXELFORMAT_RGB888)) {
  Open(SDL_CreateSoftwareRenderer(surface.get()));
}

HeadlessScreen::~HeadlessScreen() { Close(); }

bool HeadlessScreen::SavePng(const std::string& path) const {
  return IMG_SavePNG(surface.get(), path.c_str()) == 0;
}
