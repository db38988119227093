/*
 * Writes laid-out text into the pixels of a picture, with an outline if one is asked for. Text for
 * an area is first fitted and centred, then painted like any other: unseen pixels take on a
 * colour, the outline is laid down as shifted copies, and the letters come last. Each copy goes
 * glyph by glyph from a coverage bitmap into the picture, blended pixel by pixel. Positions stay
 * in points until a glyph is placed.
 */
#include "engine/graphics/art/PaintText.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Game.h"
#include "engine/graphics/Fonts.h"
#include "engine/graphics/Pixels.h"
#include "engine/nodes/FitText.h"

namespace {

/// Lays a colour over a pixel whose own colour is not weighted by its opacity.
void LayOver(std::uint32_t& pixel, Colour colour, std::uint32_t coverage) {
  // Half covered by an opaque colour, over is 128. On an unseen pixel under is 0, so the result is
  // the pure colour at opacity 128; on an opaque one under is 127 and the two colours mix at
  // opacity 255. The sum cannot exceed 255.
  const std::uint32_t over = coverage * colour.a / 255;
  const std::uint32_t under = (pixel >> 24) * (255 - over) / 255;
  const std::uint32_t opacity = over + under;
  // Guards the division below, and leaves an unseen pixel the colour that ColourUnseen gave it.
  if (opacity == 0) return;
  const auto mix = [&](std::uint32_t own, int shift) {
    return (own * over + (pixel >> shift & 255) * under) / opacity << shift;
  };
  pixel = opacity << 24 | mix(colour.r, 16) | mix(colour.g, 8) | mix(colour.b, 0);
}

void LayTextOver(SDL_Surface& picture, const TextLayout& text, Point corner, float pixelsPerPoint,
                 Colour colour) {
  const TextStyle& style = text.GetStyle();
  const int pixelSize = std::max(1, static_cast<int>(std::lround(style.size * pixelsPerPoint)));
  for (const TextLayout::Glyph& letter : text.GetGlyphs()) {
    if (letter.codepoint <= ' ') continue;
    // The pen stands on the baseline, hence the ascent added to the letter's upper corner.
    const Point pen = (corner + letter.corner + Point{0, Fonts::ascent * style.size}) * pixelsPerPoint;
    // The font draws the letter shifted by the fraction, which keeps the spacing even at small
    // sizes. Rounding down holds the fraction between 0 and 1 left of the picture too: -0.3
    // becomes -1 and 0.7.
    const float whole = std::floor(pen.x);
    const Fonts::Bitmap bitmap =
        Library<Fonts>().Draw(letter.codepoint, style.bold, pixelSize, pen.x - whole);
    const int left = static_cast<int>(whole) + bitmap.left,
              top = static_cast<int>(std::lround(pen.y)) - bitmap.top;
    // Only the part inside the picture is visited: with top at -3 the loop starts at the bitmap's
    // row 3.
    for (int y = std::max(0, -top); y < bitmap.height && top + y < picture.h; ++y) {
      std::uint32_t* row = RowOf(picture, top + y);
      for (int x = std::max(0, -left); x < bitmap.width && left + x < picture.w; ++x)
        if (const std::uint8_t covered = bitmap.rows[y * bitmap.pitch + x])
          LayOver(row[left + x], colour, covered);
    }
  }
}

/// Where a picture is drawn smaller, the edges of its letters mix with the pixels around them, unseen ones
/// too: black there would be a grey rim.
void ColourUnseen(SDL_Surface& picture, Colour colour) {
  colour.a = 0;
  // Only pixels that are wholly 0 change, so anything already painted keeps its colour.
  for (int y = 0; y < picture.h; ++y)
    std::replace(RowOf(picture, y), RowOf(picture, y) + picture.w, 0U, ToPixel(colour));
}

}  // namespace

void PaintText(SDL_Surface& picture, const TextLayout& text, Point corner, float pixelsPerPoint,
               Colour colour, Colour outline) {
  ColourUnseen(picture, outline.a > 0 ? outline : colour);
  if (outline.a > 0) {
    // The outline is at least one pixel wide: for size 18 at one pixel per point 0.9 is raised to
    // 1, at two pixels it stays 0.9 points. The diagonal steps use 0.7 to reach about as far as
    // the straight ones.
    const float away = std::max(1 / pixelsPerPoint, text.GetStyle().size * 0.05f);
    for (const Point step : {Point{-1, 0}, Point{1, 0}, Point{0, -1}, Point{0, 1}, Point{-0.7f, -0.7f},
                             Point{0.7f, -0.7f}, Point{-0.7f, 0.7f}, Point{0.7f, 0.7f}})
      LayTextOver(picture, text, corner + step * away, pixelsPerPoint, outline);
  }
  LayTextOver(picture, text, corner, pixelsPerPoint, colour);
}

void PaintTextIn(SDL_Surface& picture, std::string_view text, TextStyle style, const Rect& area,
                 float pixelsPerPoint, Colour colour, Colour outline) {
  // Centring needs a width to centre in, so the wrap width is the area's. The height is centred by
  // the corner below: a layout 20 high in an area of 30 starts 5 points down.
  style.align = TextAlign::Centre;
  style.wrapWidth = area.width;
  const TextLayout layout = FitText(text, style, {area.width, area.height});
  // `area` counts from the picture's upper left corner.
  const Point corner{area.x, area.y + (area.height - layout.GetSize().height) / 2};
  PaintText(picture, layout, corner, pixelsPerPoint, colour, outline);
}
