/*
 * Tries ever stronger measures and returns the first layout that fits: the style as given, one
 * line with smaller letters, then wrapped lines that shrink step by step. If the smallest still
 * does not fit, a box with a height gets the text cut and ended in dots, and one without gets that
 * layout as it is.
 */
#include "engine/nodes/FitText.h"

#include <algorithm>
#include <string>

namespace {

/// The lines that the box has room for.
TextLayout CutToBox(std::string_view text, const TextLayout& tooHigh, float height) {
  constexpr std::ptrdiff_t roomForDots = 3;
  const auto& glyphs = tooHigh.GetGlyphs();
  const float belowCorner = (tooHigh.GetLineHeight() + tooHigh.GetStyle().size) / 2;
  const auto firstOutside = std::ranges::find_if(
      glyphs, [&](const TextLayout::Glyph& glyph) { return glyph.corner.y + belowCorner > height + 0.5F; });
  if (firstOutside == glyphs.end() || firstOutside - glyphs.begin() <= roomForDots) return tooHigh;
  // If glyph 40 is the first outside, the text ends before glyph 37, which leaves room for the
  // dots. The byte index keeps characters of several bytes whole.
  const std::size_t end = (firstOutside - roomForDots)->byteIndex;
  return {std::string(text.substr(0, end)) + "…", tooHigh.GetStyle()};
}

}  // namespace

TextLayout FitText(std::string_view text, TextStyle style, Size box) {
  constexpr float smallestOfOneLine = 0.75F, smallest = 0.45F, step = 0.92F;
  const auto fits = [box](const TextLayout& layout) {
    const Size size = layout.GetSize();
    return size.width <= box.width + 0.5F && (box.height <= 0 || size.height <= box.height + 0.5F) &&
           !layout.HasBrokenWord();
  };
  const auto scaled = [](TextStyle changed, float factor) {
    changed.size *= factor;
    changed.lineHeight *= factor;
    return changed;
  };

  TextLayout layout(text, style);
  if (fits(layout)) return layout;

  TextStyle oneLine = style;
  oneLine.wrapWidth = 0;
  const float width =
      style.wrapWidth > 0 ? TextLayout(text, oneLine).GetSize().width : layout.GetSize().width;
  // In a box 240 wide, a line of 300 is scaled to 0.8, while one of 400 would need 0.6 and goes on
  // to wrapping.
  if (width * smallestOfOneLine <= box.width) {
    layout = TextLayout(text, scaled(oneLine, std::min(box.width / width, 1.0F)));
    if (fits(layout)) return layout;
  }

  style.wrapWidth = box.width;
  // Ten sizes at most: 1, 0.92, 0.846 and so on down to 0.472. The last one is what gets cut.
  for (float factor = 1; factor > smallest; factor *= step) {
    layout = TextLayout(text, scaled(style, factor));
    if (fits(layout)) return layout;
  }
  return box.height > 0 ? CutToBox(text, layout, box.height) : layout;
}
