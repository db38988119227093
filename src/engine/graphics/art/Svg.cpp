#include "engine/graphics/art/Svg.h"

#include <fmt/format.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/graphics/Pixels.h"

Surface PaintSvg(std::string_view shapes, Size size, float pixelsPerPoint) {
  const std::string text = fmt::format(
      R"(<svg xmlns="http://www.w3.org/2000/svg" width="{0}" height="{1}" viewBox="0 0 {0} {1}">{2}</svg>)",
      size.width, size.height, shapes);
  const auto pixels = [=](float points) {
    return std::max(1, static_cast<int>(std::lround(points * pixelsPerPoint)));
  };
  SDL_RWops* source = SDL_RWFromConstMem(text.data(), static_cast<int>(text.size()));
  Surface painted(IMG_LoadSizedSVG_RW(source, pixels(size.width), pixels(size.height)));
  SDL_RWclose(source);
  return ToPixelFormat(std::move(painted));
}
