/*
 * Turns a laid-out text into textured quads in window pixels. `Of` splits each letter's place into
 * a whole pixel and a part of one, and asks `Find` for the matching picture, which `Fonts` draws
 * and the atlas takes in on first use. The finished quads stay in the text's own `run`, to be
 * returned as they are while epoch and scale hold. Glyphs and quads both refer to places in the
 * atlas, so when those become invalid the glyphs need `Clear` and the texts a new epoch.
 */
#include "engine/graphics/GlyphRuns.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Game.h"
#include "engine/graphics/Fonts.h"
#include "engine/graphics/Pixels.h"

namespace {
// Narrow letters are drawn at quarters of a pixel, so that words look evenly spaced at any size.
constexpr int shiftsPerPixel = 4;
constexpr char32_t firstWideLetter = 0x2E80;
}  // namespace

const GlyphRuns::Glyph& GlyphRuns::Find(char32_t letter, bool bold, int pixelSize, int shift) {
  // Bit 0 holds the weight, bits 1 and 2 the shift from 0 to 3; the size starts at bit 8 and the
  // letter at bit 32, so different requests get different keys.
  const std::uint64_t key =
      std::uint64_t{letter} << 32 | static_cast<std::uint64_t>(pixelSize) << 8 | shift << 1 | bold;
  const auto [found, isNew] = glyphs.try_emplace(key);
  Glyph& glyph = found->second;
  if (!isNew) return glyph;

  if (const Fonts::Emoji emoji = Library<Fonts>().DrawEmoji(letter, pixelSize); emoji.pixels) {
    glyph.hasOwnColours = true;
    Add(glyph, *emoji.pixels, 0, emoji.top);
    return glyph;
  }
  const Fonts::Bitmap bitmap =
      Library<Fonts>().Draw(letter, bold, pixelSize, static_cast<float>(shift) / shiftsPerPixel);
  // The empty entry stays in the map, so the fonts are not asked again, and `Of` skips it for want
  // of a texture.
  if (bitmap.width == 0) return glyph;
  // A border of nothing, so that turned letters have smooth edges.
  const Surface pixels = MakeSurface(bitmap.width + 2, bitmap.height + 2);
  for (int y = 0; y < pixels->h; ++y) {
    std::uint32_t* row = RowOf(*pixels, y);
    std::fill_n(row, pixels->w, 0x00FFFFFF);
    if (y == 0 || y > bitmap.height) continue;
    const std::uint8_t* covered = bitmap.rows + (y - 1) * bitmap.pitch;
    for (int x = 0; x < bitmap.width; ++x) row[x + 1] |= std::uint32_t{covered[x]} << 24;
  }
  Add(glyph, *pixels, bitmap.left - 1, bitmap.top + 1);
  return glyph;
}

void GlyphRuns::Add(Glyph& glyph, const SDL_Surface& pixels, int left, int top) {
  glyph.place = atlas.Add(pixels);
  glyph.corner = {static_cast<float>(left), static_cast<float>(-top)};
  glyph.size = {static_cast<float>(pixels.w), static_cast<float>(pixels.h)};
}

const std::vector<GlyphRuns::Quad>& GlyphRuns::Of(const TextLayout& text, float pixelsPerPoint,
                                                  std::uint32_t epoch) {
  TextLayout::Run& run = text.run;
  if (run.epoch == epoch && std::abs(run.pixelsPerPoint - pixelsPerPoint) < 0.001f) return run.quads;
  run.epoch = epoch;
  run.pixelsPerPoint = pixelsPerPoint;
  run.quads.clear();

  const TextStyle& style = text.GetStyle();
  const int pixelSize = std::max(1, static_cast<int>(std::lround(style.size * pixelsPerPoint)));
  const float baseline = Fonts::ascent * style.size;
  for (const TextLayout::Glyph& letter : text.GetGlyphs()) {
    if (letter.codepoint <= ' ') continue;
    const float x = letter.corner.x * pixelsPerPoint;
    const float y = std::round((letter.corner.y + baseline) * pixelsPerPoint);
    const int steps = letter.codepoint < firstWideLetter ? shiftsPerPixel : 1;
    const int shifts = static_cast<int>(std::lround(x * static_cast<float>(steps)));
    // Division that rounds down, to keep the shift from 0 to 3 left of the origin too: -0.3
    // becomes -1 quarter, pen -1 and shift 3.
    const int pen = shifts >= 0 ? shifts / steps : -((steps - 1 - shifts) / steps);
    const Glyph& glyph = Find(letter.codepoint, style.bold, pixelSize, shifts - pen * steps);
    if (!glyph.place.texture) continue;
    run.quads.push_back(
        {glyph.place.texture,
         {static_cast<float>(pen) + glyph.corner.x, y + glyph.corner.y, glyph.size.width, glyph.size.height},
         glyph.place.region,
         glyph.hasOwnColours});
  }
  return run.quads;
}
