#include "engine/graphics/art/SvgFile.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>

#include "engine/graphics/art/PaintText.h"
#include "engine/graphics/art/Svg.h"
#include "engine/graphics/Pixels.h"
#include "engine/graphics/Theme.h"

namespace {

/// Whether golden letters across its middle would be lost, as on paper.
bool IsLightBehindCaption(const SDL_Surface& picture) {
  constexpr std::int64_t light = 200;
  std::int64_t brightness = 0, count = 0;
  for (int y = picture.h * 2 / 5; y < picture.h * 3 / 5; ++y)
    for (int x = picture.w / 10; x < picture.w * 9 / 10; ++x, ++count)
      if (const std::uint32_t pixel = RowOf(picture, y)[x]; pixel >> 24 > 128)
        brightness += Brightness(pixel >> 16 & 255, pixel >> 8 & 255, pixel & 255);
  return brightness > light * count;
}

}  // namespace

std::optional<SvgDrawing> ReadSvgFile(const std::string& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) return {};
  const std::string text{std::istreambuf_iterator<char>(stream), {}};
  const std::size_t box = text.find("viewBox"), head = text.find('>', text.find("<svg")),
                    end = text.rfind("</svg>");
  if (box == text.npos || head == text.npos || end == text.npos || box > head || head > end) return {};
  SvgDrawing drawing;
  if (std::sscanf(text.c_str() + box, "viewBox=%*c0 0 %f %f", &drawing.size.width, &drawing.size.height) != 2)
    return {};
  drawing.shapes = text.substr(head + 1, end - head - 1);
  return drawing;
}

Surface SvgDrawing::Paint(std::string_view caption, float pixelsPerPoint) const {
  // A scene as tall as the stage costs so much more on a fine display, and shows nothing more there.
  constexpr float stageHeight = 960, enoughForScenes = 1.25f;
  if (size.height >= stageHeight) pixelsPerPoint = std::min(pixelsPerPoint, enoughForScenes);
  Surface picture = PaintSvg(shapes, size, pixelsPerPoint);
  constexpr Colour shade{44, 17, 12, 230};
  // A wide picture is a sign; a tall one has a line written across.
  const float letters = size.height > size.width ? size.width / 15 : size.height / 2;
  if (caption.empty()) return picture;
  const bool isLight = IsLightBehindCaption(*picture);
  PaintTextIn(*picture, caption, {.size = letters, .bold = true},
              {size.width * 0.06f, 0, size.width * 0.88f, size.height}, pixelsPerPoint,
              isLight ? Theme::ink : Theme::paleGold, isLight ? Colour{255, 250, 240, 230} : shade);
  return picture;
}
