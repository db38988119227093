#include <algorithm>

#include "engine/graphics/art/PaintText.h"
#include "engine/graphics/art/StandIn.h"
#include "engine/graphics/Pixels.h"

Surface PaintDigits(const DigitCells& cells, std::string_view path, float pixelsPerPoint) {
  const Size size = cells.GetSize();
  const auto pixels = [=](float points) {
    return std::max(1, static_cast<int>(points * pixelsPerPoint + 0.5f));
  };
  Surface strip = MakeSurface(pixels(size.width), pixels(size.height));
  const bool isBlue = path.find("dfs") != path.npos;
  const Colour colour = isBlue ? Colour{170, 220, 255} : Colour{255, 214, 92};
  const Colour outline = isBlue ? Colour{24, 52, 104} : Colour{120, 24, 12};
  const TextStyle style{.size = std::min(cells.cell.height * 0.92f, cells.cell.width * 1.55f), .bold = true};
  for (char letter = cells.first; letter <= DigitCells::last; ++letter) {
    const Rect cell{static_cast<float>(letter - cells.first) * cells.cell.width, 0, cells.cell.width,
                    cells.cell.height};
    PaintTextIn(*strip, std::string_view(&letter, 1), style, cell, pixelsPerPoint, colour, outline);
  }
  return strip;
}
