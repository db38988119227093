/*
 * Checks the helpers that cut texts apart, fill values into them and turn markup into runs, above
 * all with input that is odd or incomplete. ReadIn joins the runs back into one string, so the
 * markup tests can compare what a player would read. The log and the emoticon rule are reached
 * through a Game, which those tests therefore make first.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "common/Fields.h"
#include "common/Markup.h"
#include "common/Texts.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/texts/CZAVHtmlHelpler.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

TEST(Split, LeavesOutWhatIsEmptyAtTheEnds) {
  using YRUtils::split;
  EXPECT_THAT(split("a_b_c", "_"), ElementsAre("a", "b", "c"));
  EXPECT_THAT(split("_a", "_"), ElementsAre("a"));
  EXPECT_THAT(split("a,,b", ","), ElementsAre("a", "", "b"));
  EXPECT_THAT(split("a,", ","), ElementsAre("a"));
  // Only one empty piece is dropped at the front; the second stays, as one in the middle does.
  EXPECT_THAT(split("__a", "_"), ElementsAre("", "a"));
  EXPECT_THAT(split("abc", "_"), ElementsAre("abc"));
  EXPECT_THAT(split("", "_"), IsEmpty());
  // The % escapes the mark as in a Lua pattern, so the cut is at # alone.
  EXPECT_THAT(split("a#b", "%#"), ElementsAre("a", "b"));
  EXPECT_THAT(split("一，二", "，"), ElementsAre("一", "二"));
}

TEST(Fields, AreEmptyBehindTheEnd) {
  // "x2" is no number and reads as 0, just like a field behind the end, so callers need not count
  // the fields first.
  const Fields award{"D_1004_x2", "_"};
  EXPECT_EQ(award[0], "D");
  EXPECT_EQ(award.Number(1), 1004);
  EXPECT_EQ(award.Number(2), 0);
  EXPECT_EQ(award[7], "");
  EXPECT_EQ(award.Number(7), 0);
}

TEST(FillMarks, TakesValuesInTheirOrderWhateverTheirKind) {
  EXPECT_EQ(FillMarks("%s opens at level %d", {"The farm", 18}), "The farm opens at level 18");
  EXPECT_EQ(FillMarks("+%d%%", {"2.5"}), "+2.5%");
  EXPECT_EQ(FillMarks("%d-%02d-%02d", {2030, 1, 12}), "2030-01-12");
  // A value is not searched for marks once it is filled in, and a mark without a value leaves
  // nothing.
  EXPECT_EQ(FillMarks("%s and %s", {"%s"}), "%s and ");
  // To printf the "% s" would be a mark with a space flag; here it stays text.
  EXPECT_EQ(FillMarks("100 % silk, 5%", {}), "100 % silk, 5%");
}

TEST(FillMarks, TellsOfAValueWithoutAMark) {
  const Game game;
  std::string log;
  The<Log>().sink = [&](std::string_view line) { log = line; };
  EXPECT_EQ(FillMarks("{} times", {12}), "{} times");
  EXPECT_EQ(log, "the value \"12\" found no place in \"{} times\"");
}

// Pictures appear as their number in brackets: stoi takes the digits at the front of the name,
// without leading zeros, and throws if there are none.
std::string ReadIn(const RichText& text) {
  std::string read;
  for (const RichText::Run& run : text.runs)
    read += run.picture.empty() ? run.text : "(" + std::to_string(std::stoi(run.picture)) + ")";
  return read;
}

TEST(Escape, LeavesPlayersNeitherMarkupNorHighlights) {
  const Game game;
  // The marks put around each text vanish in reading, while the same letters inside it must
  // survive. More than one run would mean that a player's letter had ended the highlight early.
  for (const std::string_view written : {"υσου κόσμεβ", "Чай Фёдора", "Μου αρέσει"}) {
    const RichText text = YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(
        "μ" + YRHtmlUtils::Escape(written) + "β", 0, 0, 24, {});
    EXPECT_EQ(text.runs.size(), 1u);
    EXPECT_EQ(ReadIn(text), written);
  }
  EXPECT_EQ(YRHtmlUtils::Escape("<b>"), "＜b＞");
}

TEST(Markup, WhatIsNoneIsReadAsItStands) {
  const Game game;
  The<EmoticonRule>().on = true;
  // A stray closing tag disappears, but a tag that breaks off stays as text. "!40" is a picture,
  // whereas "!41" is none, so it falls back to picture 4 followed by a 1.
  const struct {
    const char *written, *read;
  } cases[]{{"<font color=\"#f", "<font color=\"#f"},
            {"a < b > c", "a < b > c"},
            {"</font></b>x", "x"},
            {"<b>x", "x"},
            {"!", "!"},
            {"!0", "!0"},
            {"!40", "(40)"},
            {"!41", "(4)1"}};
  for (const auto& one : cases)
    EXPECT_EQ(ReadIn(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(one.written, 0, 0, 24, {})), one.read)
        << one.written;
}

}  // namespace
