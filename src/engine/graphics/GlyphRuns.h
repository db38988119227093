#pragma once

#include <cstdint>
#include <unordered_map>
#include <vector>

#include "engine/graphics/Atlas.h"
#include "engine/graphics/TextLayout.h"

/// Letters as pixels of the window, each drawn once at each size into the atlas, and the texts put together
/// from them.
class GlyphRuns {
 public:
  using Quad = TextLayout::Quad;

  explicit GlyphRuns(Atlas& atlas) : atlas(atlas) {}

  /// The text's letters at a scale, in whole pixels. Kept with the text until the epoch or the scale changes.
  const std::vector<Quad>& Of(const TextLayout& text, float pixelsPerPoint, std::uint32_t epoch);
  void Clear() { glyphs.clear(); }

 private:
  struct Glyph {
    Atlas::Place place;
    Point corner;  // from the pen on the baseline, y downwards
    Size size;     // in pixels; nothing for a space
    bool hasOwnColours = false;
  };

  Atlas& atlas;
  std::unordered_map<std::uint64_t, Glyph> glyphs;

  const Glyph& Find(char32_t letter, bool bold, int pixelSize, int shift);
  void Add(Glyph& glyph, const SDL_Surface& pixels, int left, int top);
};
