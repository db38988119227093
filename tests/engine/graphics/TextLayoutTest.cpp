#include "engine/graphics/TextLayout.h"

#include <gtest/gtest.h>

#include <string>

#include "engine/base/Game.h"

namespace {

class TextLayoutTest : public testing::Test {
 protected:
  Game game;

  /// The text as it stands on the lines, with a bar between them.
  static std::string Lines(std::string_view text, float wrapWidth) {
    const TextLayout layout(text, {.size = 20, .wrapWidth = wrapWidth});
    std::string lines;
    const auto& glyphs = layout.GetGlyphs();
    for (std::size_t i = 0; i < glyphs.size(); ++i) {
      if (i > 0 && glyphs[i].corner.y > glyphs[i - 1].corner.y) lines += '|';
      const std::size_t next = i + 1 < glyphs.size() ? glyphs[i + 1].byteIndex : text.size();
      if (glyphs[i].codepoint != '\n') lines += text.substr(glyphs[i].byteIndex, next - glyphs[i].byteIndex);
    }
    return lines;
  }
};

TEST_F(TextLayoutTest, BreaksLinesWhereReadersExpectIt) {
  const struct {
    std::string_view text;
    float width;  // a Chinese letter is 20 wide
    std::string_view lines;
  } cases[] = {
      {"one two", 45, "one |two"},
      {"one\ntwo", 0, "one|two"},
      {"Dew*200", 45, "Dew|*200"},      // a count may stand below its name
      {"and Dew*2", 85, "and |Dew*2"},  // but rather stays with it
      {"one\n\ntwo", 0, "one||two"},
      {"对对对对", 65, "对对对|对"},
      {"对对对，对", 65, "对对|对，对"},  // no line begins with a comma
      {"对对（对）", 65, "对对|（对）"},  // nor ends with an opening bracket
      {"对对【御花园】", 65, "对对|【御花|园】"},
      {"看card吧", 45, "看|card|吧"},
      {"aaaaaaaaaa", 45, "aaaa|aaaa|aa"},  // a word wider than a line
  };
  for (const auto& [text, width, lines] : cases) EXPECT_EQ(Lines(text, width), lines) << text;
}

TEST_F(TextLayoutTest, BrokenBytesBecomeMarksAndNeverReachBeyondTheText) {
  const struct {
    std::string_view text;
    std::size_t letters;
  } cases[] = {{"a\xFFz", 3}, {"\xE9\x9D", 1}, {"\xC0\x80", 2}, {"\xED\xA0\x80", 1}, {"\xF4\x90\x80\x80", 1}};
  for (const auto& [text, letters] : cases) {
    const TextLayout layout(text, {});
    ASSERT_EQ(layout.GetGlyphs().size(), letters);
    EXPECT_EQ(layout.GetGlyphs()[letters > 2 ? 1 : 0].codepoint, 0xFFFDu);
  }
}

TEST_F(TextLayoutTest, TextsInPiecesEndWhereALineMayEnd) {
  const TextStyle style{.size = 20};
  EXPECT_EQ(TextLayout::FitLine("one two", style, 45), 4u);
  EXPECT_EQ(TextLayout::FitLine("wonderful", style, 45), 0u);
  EXPECT_EQ(TextLayout::FitLine("and Dew*2", style, 85), 4u);
  EXPECT_EQ(TextLayout::FitLine("对对，对", style, 45), 3u);
  EXPECT_EQ(TextLayout::FitLine("one\ntwo", style, 500), 3u);
}

TEST_F(TextLayoutTest, TheCaretFindsItsWayBack) {
  const std::string_view text = "Wen 静妃\nLady";
  const TextLayout layout(text, {.size = 20});
  for (const TextLayout::Glyph& glyph : layout.GetGlyphs()) {
    const Point caret = layout.CaretAt(glyph.byteIndex);
    EXPECT_EQ(layout.ByteAt(caret + Point{1, 10}), glyph.byteIndex);
  }
  EXPECT_EQ(layout.ByteAt({500, 500}), text.size());
  EXPECT_EQ(layout.CaretAt(text.size()).x, TextLayout("Lady", {.size = 20}).GetSize().width);
}

}  // namespace
