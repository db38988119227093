/*
 * Renders a row of bold, outlined characters into one image, a cell for each, sized to fill the
 * cells and coloured by a word in the path.
 */
#include <algorithm>

#include "engine/graphics/art/PaintText.h"
#include "engine/graphics/art/StandIn.h"
#include "engine/graphics/Fonts.h"
#include "engine/graphics/Pixels.h"

Surface PaintDigits(const DigitCells& cells, std::string_view path, float pixelsPerPoint) {
  const Size size = cells.GetSize();
  // Rounds to the nearest pixel but gives at least 1, so the surface has no empty side.
  const auto pixels = [=](float points) {
    return std::max(1, static_cast<int>(points * pixelsPerPoint + 0.5f));
  };
  Surface strip = MakeSurface(pixels(size.width), pixels(size.height));
  const bool isBlue = path.find("dfs") != path.npos;
  const Colour colour = isBlue ? Colour{170, 220, 255} : Colour{255, 214, 92};
  const Colour outline = isBlue ? Colour{24, 52, 104} : Colour{120, 24, 12};
  // Digits fill their cell: what matters is the digit's own height, not the line's.
  constexpr float digitHeight = 0.74f, digitWidth = 0.64f;
  // The tighter side decides: a cell of 20 x 30 allows 34.1 by height and 31.25 by width, so 31.25
  // is used.
  const Size cell = cells.cell;
  const TextStyle style{.size = std::min(cell.height * 0.84f / digitHeight, cell.width / digitWidth),
                        .bold = true};
  for (char letter = cells.first; letter <= DigitCells::last; ++letter) {
    TextLayout digit(std::string_view(&letter, 1), style);
    // Shrinks in proportion: a sign 25 wide in a cell of 20 is laid out again at four fifths of
    // the size.
    if (const float width = digit.GetSize().width; width > cell.width)  // the wide signs
      digit =
          TextLayout(std::string_view(&letter, 1), {.size = style.size * cell.width / width, .bold = true});
    const float baseline =
        (digit.GetLineHeight() - digit.GetStyle().size) / 2 + Fonts::ascent * digit.GetStyle().size;
    // Centres the digit's own height, measured from the baseline.
    const Point corner{
        static_cast<float>(letter - cells.first) * cell.width + (cell.width - digit.GetSize().width) / 2,
        (cell.height + digitHeight * digit.GetStyle().size) / 2 - baseline};
    PaintText(*strip, digit, corner, pixelsPerPoint, colour, outline);
  }
  return strip;
}
