#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"

class Texture;

enum class TextAlign : std::uint8_t { Left, Centre, Right };

struct TextStyle {
  float size = 22;  // height of the letters, in points
  bool bold = false;
  TextAlign align = TextAlign::Left;
  float wrapWidth = 0;   // 0: lines end only at line breaks
  float lineHeight = 0;  // 0: the font's own
  bool operator==(const TextStyle&) const = default;
};

/// A text broken into lines, each letter with its place. Made when a text changes, not each frame, and
/// measured at once, without a window.
class TextLayout {
 public:
  struct Glyph {
    std::uint32_t codepoint;
    std::uint32_t byteIndex;  // where it begins in the text
    Point corner;     // upper left of its cell, in points from the text's upper left corner, y downwards
    float caret = 0;  // how far from there the caret stands before it: its width where words run to the left
  };

  TextLayout() = default;
  TextLayout(std::string_view text, const TextStyle& style);

  /// As wide as the widest line; a wrapped text that is centred or on the right fills the whole wrap width.
  Size GetSize() const { return size; }
  const TextStyle& GetStyle() const { return style; }
  float GetLineHeight() const;
  /// A word was wider than the lines and goes on in the next one.
  bool HasBrokenWord() const { return hasBrokenWord; }
  /// Every letter, also spaces and line breaks, as they are said.
  const std::vector<Glyph>& GetGlyphs() const { return glyphs; }

  /// How many bytes of a text go onto a line of that width, up to its first line break or to where a line may
  /// end; 0 when not even the first word does. For texts in several colours, which are put together from
  /// pieces.
  static std::size_t FitLine(std::string_view text, const TextStyle& style, float width);

  /// Where the caret stands before the byte (its upper end; it is as high as the letters), and which byte is
  /// nearest to a place; for text fields.
  Point CaretAt(std::size_t byteIndex) const;
  std::size_t ByteAt(Point place) const;

 private:
  TextStyle style;
  Size size;
  std::vector<Glyph> glyphs;
  Glyph end{};  // where a further letter would stand
  bool hasBrokenWord = false;

  void Align(float width);
  void TurnWords(const std::vector<std::uint8_t>& levels);

  /// What the canvas made of it, kept until its letters change or the window's scale does.
  friend class GlyphRuns;
  struct Quad {
    Texture* texture;
    Rect place;   // from the text's upper left corner, in pixels, y downwards
    Rect region;  // in the texture, from 0 to 1
    bool hasOwnColours;
  };
  struct Run {
    std::uint32_t epoch = 0;
    float pixelsPerPoint = 0;
    std::vector<Quad> quads;
  };
  mutable Run run;
};
