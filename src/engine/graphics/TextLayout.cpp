#include "engine/graphics/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numeric>
#include <optional>
#include <span>

#include "engine/base/Game.h"
#include "engine/graphics/Fonts.h"
#include "engine/graphics/TextLetters.h"

namespace {

constexpr float ownLineHeight = 1.25f;  // as a part of the size

constexpr std::u32string_view neverFirstOnLine =
    U"、。，．！？：；）】》〉」』〕｝］…—～·’”%,.!?:;)]}'\"‰℃ー々";
constexpr std::u32string_view neverLastOnLine = U"（【《〈「『〔｛［‘“([{$￥¥";

/// Letters of a language with words, in the shapes that `TextLetters` gives them.
bool IsJoined(char32_t letter) { return letter >= 0xFB00 && letter < 0xFF00; }
/// Chinese letters and signs: lines break between them without a blank.
bool IsWide(char32_t letter) {
  return (letter >= 0x2E80 && letter < 0xFFF0 && !IsJoined(letter)) || letter >= 0x20000;
}

bool MayBreakBetween(char32_t before, char32_t after) {
  if (after == ' ' || after == '\n') return false;
  if (before == ' ') return true;
  if (after == '*') return before != '*';  // the count behind a name
  const auto has = [](std::u32string_view letters, char32_t letter) {
    return letters.find(letter) != letters.npos;
  };
  return (IsWide(before) || IsWide(after)) && !has(neverFirstOnLine, after) && !has(neverLastOnLine, before);
}

/// What a letter looks like after another one. The fonts have only the wide dots that Chinese texts use.
struct Shown {
  char32_t letter;
  int times = 1;
};
Shown ShownAs(char32_t letter, char32_t before) {
  if (letter == '\t') return {' '};
  if (letter == U'…' && !IsWide(before) && before != letter) return {'.', 3};
  return {letter};
}

float LineHeightOf(const TextStyle& style) {
  return style.lineHeight > 0 ? style.lineHeight : std::round(style.size * ownLineHeight);
}

/// How much of it goes onto a line; nothing when all does.
std::optional<std::size_t> FitBeginning(std::string_view text, const TextStyle& style, float width) {
  Fonts& fonts = Library<Fonts>();
  std::size_t fitting = 0;
  char32_t before = '\n';
  float x = 0;
  TextLetters letters(text);
  while (letters.HasNext()) {
    const TextLetters::Letter next = letters.Next();
    const std::size_t byteIndex = next.byteIndex;
    const auto [letter, times] = ShownAs(next.shown, before);
    if (letter == '\n') return byteIndex;
    const bool beginsCount = letter == '*' && fitting > 0;
    if (!beginsCount && MayBreakBetween(before, letter) && byteIndex > 0) fitting = byteIndex;
    x += fonts.Advance(letter, style.bold) * style.size * static_cast<float>(times);
    if (x > width && letter != ' ') return fitting;
    before = letter;
  }
  return std::nullopt;
}

}  // namespace

TextLayout::TextLayout(std::string_view text, const TextStyle& textStyle) : style(textStyle) {
  Fonts& fonts = Library<Fonts>();
  const float lineHeight = GetLineHeight();
  const bool wraps = style.wrapWidth > 0;
  Point pen{0, (lineHeight - style.size) / 2};
  std::size_t lineStart = 0;  // as places in `glyphs`
  std::size_t lastBreak = 0;
  float widest = 0;
  char32_t before = '\n';

  TextLetters letters(text);
  std::vector<std::uint8_t> levels;  // of the glyphs, where some words run to the left

  glyphs.reserve(text.size());
  while (letters.HasNext()) {
    const auto [said, byteIndex, level] = letters.Next();
    const auto [letter, times] = ShownAs(said, before);
    const std::size_t place = glyphs.size();
    if (letter == '\n') {
      glyphs.push_back({letter, byteIndex, pen});
      widest = std::max(widest, pen.x);
      pen = {0, pen.y + lineHeight};
      lineStart = place + 1;
    } else {
      const float advance = fonts.Advance(letter, style.bold) * style.size;
      const float width = advance * static_cast<float>(times);
      if (wraps) {
        const bool beginsCount = letter == '*' && lastBreak > lineStart;  // stays with its name
        if (!beginsCount && MayBreakBetween(before, letter)) lastBreak = place;
        // Spaces may stand out at the end of a line.
        if (pen.x + width > style.wrapWidth && letter != ' ' && place > lineStart) {
          if (lastBreak <= lineStart) {  // a word wider than the line
            lastBreak = place;
            hasBrokenWord = true;
          }
          const float moved = lastBreak < place ? glyphs[lastBreak].corner.x : pen.x;
          widest = std::max(widest, moved);
          for (std::size_t i = lastBreak; i < place; ++i)
            glyphs[i].corner = glyphs[i].corner + Point{-moved, lineHeight};
          pen = pen + Point{-moved, lineHeight};
          lineStart = lastBreak;
        }
      }
      for (int i = 0; i < times; ++i, pen.x += advance) glyphs.push_back({letter, byteIndex, pen});
    }
    if (letters.RunsLeft()) levels.resize(glyphs.size(), level);
    before = letter;
  }
  end = {0, static_cast<std::uint32_t>(text.size()), pen};
  widest = std::max(widest, pen.x);
  if (wraps) widest = std::min(widest, style.wrapWidth);
  if (wraps && style.align != TextAlign::Left) widest = style.wrapWidth;
  size = {widest, pen.y + (lineHeight + style.size) / 2};
  if (style.align != TextAlign::Left) Align(widest);
  if (letters.RunsLeft()) TurnWords(levels);
}

float TextLayout::GetLineHeight() const { return LineHeightOf(style); }

void TextLayout::Align(float width) {
  const float part = style.align == TextAlign::Centre ? 0.5f : 1.0f;
  glyphs.push_back(end);
  for (std::size_t first = 0, next; first < glyphs.size(); first = next) {
    next = first;
    while (next < glyphs.size() && glyphs[next].corner.y == glyphs[first].corner.y) ++next;
    std::size_t last = next - 1;
    while (last > first && glyphs[last].codepoint <= ' ') --last;
    const Glyph& visible = glyphs[last];
    const float advance = Library<Fonts>().Advance(visible.codepoint, style.bold);
    const float step = (width - visible.corner.x - advance * style.size) * part;
    for (std::size_t i = first; i < next; ++i) glyphs[i].corner.x += step;
  }
  end = glyphs.back();
  glyphs.pop_back();
}

/// Words that run to the left have their letters in that order, within each line.
void TextLayout::TurnWords(const std::vector<std::uint8_t>& levels) {
  std::vector<std::size_t> order;
  for (std::size_t first = 0, next; first < glyphs.size(); first = next) {
    next = first;
    while (next < glyphs.size() && glyphs[next].corner.y == glyphs[first].corner.y) ++next;
    std::size_t last = next;  // what is not seen at the end stays there
    while (last > first && glyphs[last - 1].codepoint <= ' ') --last;
    order.resize(last - first);
    std::iota(order.begin(), order.end(), first);
    // A number among them runs to the right again: what lies deeper turns more often.
    const auto ofLine = std::span(levels).subspan(first, order.size());
    for (int level = ofLine.empty() ? 0 : std::ranges::max(ofLine); level > 0; --level) {
      const auto turns = [&](std::size_t glyph) { return levels[glyph] >= level; };
      for (auto from = order.begin(); from != order.end();) {
        from = std::find_if(from, order.end(), turns);
        const auto to = std::find_if_not(from, order.end(), turns);
        std::reverse(from, to);
        from = to;
      }
    }
    float x = glyphs[first].corner.x;
    for (const std::size_t i : order) {
      const float width = Library<Fonts>().Advance(glyphs[i].codepoint, style.bold) * style.size;
      glyphs[i].corner.x = x;
      if (levels[i] % 2 != 0) glyphs[i].caret = width;
      x += width;
    }
  }
  if (glyphs.back().caret > 0) end.corner.x = glyphs.back().corner.x;
}

std::size_t TextLayout::FitLine(std::string_view text, const TextStyle& style, float width) {
  // A stranger's text may be endless, and each of its lines would look at all that is left.
  constexpr std::size_t longestLetter = 4;
  for (std::size_t length = 128; length < text.size(); length *= 2) {
    std::size_t beginning = length;
    while (length - beginning < longestLetter && (text[beginning] & 0xC0) == 0x80) --beginning;
    if (const auto fitting = FitBeginning(text.substr(0, beginning), style, width)) return *fitting;
  }
  return FitBeginning(text, style, width).value_or(text.size());
}

Point TextLayout::CaretAt(std::size_t byteIndex) const {
  const auto found =
      std::lower_bound(glyphs.begin(), glyphs.end(), byteIndex,
                       [](const Glyph& glyph, std::size_t byte) { return glyph.byteIndex < byte; });
  return found == glyphs.end() ? end.corner : found->corner + Point{found->caret, 0};
}

std::size_t TextLayout::ByteAt(Point place) const {
  const float middle = style.size / 2;
  const auto distance = [&](const Glyph& glyph) {
    const float lines = std::abs(glyph.corner.y + middle - place.y);
    return std::pair(lines, std::abs(glyph.corner.x - place.x));
  };
  const Glyph* nearest = &end;
  for (const Glyph& glyph : glyphs)
    if (distance(glyph) < distance(*nearest)) nearest = &glyph;
  return nearest->byteIndex;
}
