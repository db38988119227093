/*
 * Lays out short texts with TextLayout and compares the returned glyphs, by codepoint, corner and
 * byte index, with what a reader should see. Line breaks are checked by rebuilding the lines from
 * the glyphs, reading order by sorting the glyphs from left to right. Other cases compare letters
 * drawn by Fonts with the picture of an empty box, feed in malformed UTF-8, measure the processor
 * time of very long texts, and turn byte offsets into caret points and back.
 */
#include "engine/graphics/TextLayout.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <ctime>
#include <string>
#include <vector>

#include "engine/base/Game.h"
#include "engine/graphics/Fonts.h"
#include "engine/nodes/CZAVFormatLabel.h"

namespace {

class TextLayoutTest : public testing::Test {
 protected:
  Game game;

  /// The text as it stands on the lines, with a bar between them.
  static std::string Lines(std::string_view text, float wrapWidth) {
    const TextLayout layout(text, {.size = 20, .wrapWidth = wrapWidth});
    std::string lines;
    const auto& glyphs = layout.GetGlyphs();
    // A glyph whose corner lies lower than the one before it starts a new line. Its bytes run up
    // to the byteIndex of the next glyph, so a letter of three bytes is copied whole. A line feed
    // has a glyph of its own, which adds no text but still counts as standing on a line:
    // "one\n\ntwo" gives "one||two".
    for (std::size_t i = 0; i < glyphs.size(); ++i) {
      if (i > 0 && glyphs[i].corner.y > glyphs[i - 1].corner.y) lines += '|';
      const std::size_t next = i + 1 < glyphs.size() ? glyphs[i + 1].byteIndex : text.size();
      if (glyphs[i].codepoint != '\n') lines += text.substr(glyphs[i].byteIndex, next - glyphs[i].byteIndex);
    }
    return lines;
  }
};

TEST_F(TextLayoutTest, BreaksLinesWhereReadersExpectIt) {
  // At a width of 65 three Chinese letters fit, taking 60. In "对对对，对" the comma would be the
  // fourth, so the third letter goes down with it and the first line keeps just two.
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

TEST_F(TextLayoutTest, WordsFromEverywhereAreDrawnAsTheirReadersWriteThem) {
  const struct {
    std::string_view text;
    // The order is that of the eye, not of memory: Hebrew letters come out reversed, digits among
    // them do not, and brackets are mirrored so that they still enclose their word.
    std::u32string seen;  // from left to right
  } cases[] = {
      {"e\u0301a\u0300", U"éà"},          // accents that came by themselves
      {"ab שלום", U"ab םולש"},            // to the left
      {"שלום 12 (אב)", U"(בא) 12 םולש"},  // but for its number
      {"שרה is away", U"הרש is away"},    // a name in an English sentence
      {"لا", U"\uFEFB"},                  // joined
      {"Linnet：（whispers）Come，now", U"Linnet: (whispers) Come, now"},
      {"静妃：你好（笑）", U"静妃：你好（笑）"},
      {"I ＜3 you", U"I <3 you"},  // as she has typed it
      {"At 12：30", U"At 12:30"},
  };
  for (const auto& [text, seen] : cases) {
    const TextLayout layout(text, {.size = 20});
    std::vector<TextLayout::Glyph> glyphs = layout.GetGlyphs();
    // U+FEFF has no visible shape, so it is dropped before the comparison; the expected strings
    // hold just what can be seen.
    std::erase_if(glyphs, [](const auto& glyph) { return glyph.codepoint == 0xFEFF; });
    // No wrap width is set, so x alone gives the order. The stable sort keeps glyphs with the same
    // x in the order of the layout.
    std::ranges::stable_sort(glyphs, {}, [](const auto& glyph) { return glyph.corner.x; });
    std::u32string drawn;
    for (const TextLayout::Glyph& glyph : glyphs) drawn += static_cast<char32_t>(glyph.codepoint);
    EXPECT_TRUE(drawn == seen) << text;
  }
}

TEST_F(TextLayoutTest, NoLanguageIsWrittenInBoxes) {
  Fonts& fonts = Library<Fonts>();
  // The raw rows serve as a fingerprint: two letters are equal here when all their pitch times
  // height bytes are.
  const auto drawn = [&](char32_t letter) {
    const Fonts::Bitmap bitmap = fonts.Draw(letter, false, 20, 0);
    return std::string(reinterpret_cast<const char*>(bitmap.rows),
                       static_cast<std::size_t>(bitmap.pitch * bitmap.height));
  };
  const std::string box = drawn(0x25A1);
  // Looping over the literal takes in its closing zero as well, so codepoint 0 must also differ
  // from the box.
  for (const char32_t letter : U"ŁżēΩЖהسﺳ") EXPECT_NE(drawn(letter), box) << static_cast<int>(letter);
  EXPECT_TRUE(fonts.DrawEmoji(U'🍵', 20).pixels);
  EXPECT_FALSE(fonts.DrawEmoji(U'a', 20).pixels);
}

TEST_F(TextLayoutTest, BrokenBytesBecomeMarksAndNeverReachBeyondTheText) {
  const struct {
    std::string_view text;
    // Counts the glyphs expected, marks included. The overlong "\xC0\x80" gives two marks, while a
    // sequence cut short, a surrogate and a value above U+10FFFF give one each.
    std::size_t letters;
  } cases[] = {{"a\xFFz", 3}, {"\xE9\x9D", 1}, {"\xC0\x80", 2}, {"\xED\xA0\x80", 1}, {"\xF4\x90\x80\x80", 1}};
  for (const auto& [text, letters] : cases) {
    const TextLayout layout(text, {});
    // This has to stop the test on a mismatch, because the next line indexes the glyphs by this
    // count. With three glyphs the mark stands between "a" and "z", otherwise it is looked for at
    // the front.
    ASSERT_EQ(layout.GetGlyphs().size(), letters);
    EXPECT_EQ(layout.GetGlyphs()[letters > 2 ? 1 : 0].codepoint, 0xFFFDu);
  }
}

// FitLine returns bytes, not letters. "one two" gives 4 because the space stays on the line,
// "对对，对" gives 3 because the second letter must go down with its comma, and 0 means that no break
// fits.
TEST_F(TextLayoutTest, TextsInPiecesEndWhereALineMayEnd) {
  const TextStyle style{.size = 20};
  EXPECT_EQ(TextLayout::FitLine("one two", style, 45), 4u);
  EXPECT_EQ(TextLayout::FitLine("wonderful", style, 45), 0u);
  EXPECT_EQ(TextLayout::FitLine("and Dew*2", style, 85), 4u);
  EXPECT_EQ(TextLayout::FitLine("对对，对", style, 45), 3u);
  EXPECT_EQ(TextLayout::FitLine("one\ntwo", style, 500), 3u);
}

/// As long as a message of the server can be. What is looked at again for each line takes seconds.
TEST_F(TextLayoutTest, NoStrangersTextStopsTheGame) {
  constexpr std::size_t longest = 65535;
  // std::clock counts processor time, so waiting for other processes does not use up the limit.
  constexpr std::clock_t ofProcessor = 2 * CLOCKS_PER_SEC;  // with sanitizers it takes a third
  for (const std::string_view part : {"ש\n", "ש", "ש (", "e\u0301 ", "()", "\x80", "<", "μ", "a", "a b"}) {
    std::string text;
    while (text.size() + part.size() <= longest) text += part;
    const std::clock_t begin = std::clock();
    const TextLayout lines(text, {.size = 20, .wrapWidth = 300});
    const std::clock_t laidOut = std::clock();
    const CZAVFormatLabel label({.runs = {{.text = text}}, .lineWidth = 300});
    const std::clock_t set = std::clock();
    EXPECT_LT(laidOut - begin, ofProcessor) << part;
    EXPECT_LT(set - laidOut, ofProcessor) << part << " in a rich text";
  }
}

TEST_F(TextLayoutTest, TheCaretFindsItsWayBack) {
  const std::string_view text = "Wen 静妃\nLady";
  const TextLayout layout(text, {.size = 20});
  for (const TextLayout::Glyph& glyph : layout.GetGlyphs()) {
    const Point caret = layout.CaretAt(glyph.byteIndex);
    // The point is moved a little to the right and down so that it falls inside the glyph rather
    // than on its edge.
    EXPECT_EQ(layout.ByteAt(caret + Point{1, 10}), glyph.byteIndex);
  }
  // A point beyond the last line leads to the end of the text, where the caret stands as far right
  // as the last line, "Lady", is wide.
  EXPECT_EQ(layout.ByteAt({500, 500}), text.size());
  EXPECT_EQ(layout.CaretAt(text.size()).x, TextLayout("Lady", {.size = 20}).GetSize().width);
}

}  // namespace
