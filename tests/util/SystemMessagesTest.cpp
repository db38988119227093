/*
 * Checks how system messages get their values and how emoticons are kept for VIPs. The number in
 * braces says how to write a value, while the values themselves are taken in order, one per
 * placeholder: {17} turns 90 into 01m 30s, and {5} turns 1004 into Lotus Dew.
 */
#include "util/chat/SystemMessages.h"

#include "common/Markup.h"
#include "data/cache/YRVipCacheModel.h"
#include "tests/GameTest.h"

namespace {

std::string FillWith(std::string_view content, std::vector<std::string> values) {
  return YRUtils::FillSystemMessage(content, values);
}

}  // namespace

TEST_F(GameTest, MessagesWithTheirValues) {
  const struct {
    const char* content;
    std::vector<std::string> values;
    const char* filled;
  } cases[]{{"{2} {5}", {"2001|1", "1004"}, "Lady Orchid Rain Lotus Dew"},
            {"{5}, then {5}", {"1004", "1005"}, "Lotus Dew, then White Flag"},
            {"{1} and {1}", {"1|0", "1|1"}, "Maid of Honour and Page of the Gate"},
            {"{28} in {29}", {"1001_1002", "1"}, "Gentle Clever in Willow Lodge"},
            {"wait {17}", {"90"}, "wait 01m 30s"},
            {"{15}!", {"A_5,E_1"}, "Silver*5, Yuanbao*1!"},
            {"{5} {29} {28}", {"9", "99", "1_2"}, "9 99 1_2"},  // nobody knows them
            {"100% {0}", {"%s"}, "100% %s"},
            {"{x} {} {0", {"a"}, "{x} {} {0"},
            {"{0}{0}", {"a"}, "a"}};
  // Values that no table knows appear as they came, and braces without a number stay text. A
  // placeholder left without a value vanishes, so "{0}{0}" with one "a" gives "a".
  for (const auto& one : cases) EXPECT_EQ(FillWith(one.content, one.values), one.filled) << one.content;
}

TEST_F(GameTest, ANameIsNoPlaceForAValueAndNoMarkup) {
  // A value is not searched for placeholders again. Otherwise a player named "{5}" would use up
  // the value meant for the item.
  EXPECT_EQ(FillWith("{0} found {5}", {"{5}", "1004"}), "{5} found Lotus Dew");

  // Were any sign of the name taken as markup, the parsed text would break into more than one run.
  const std::string line = FillWith("{0} says hello", {"<br/>υWenβ"});
  const RichText text = YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(line, 0, 0, 24, {});
  ASSERT_EQ(text.runs.size(), 1u);  // one colour, one line
  EXPECT_TRUE(text.runs[0].text.ends_with("says hello"));
}

TEST_F(GameTest, EmoticonsOfVips) {
  // A code is ! with a single digit from the set, so "!35" and "!6!" stay. In "!!1!2" both codes
  // go and the first ! remains; the result is not searched again.
  const struct {
    const char *typed, *sent;
  } cases[]{{"!3a!5", "a"}, {"!35", "!35"}, {"!1!2x", "x"}, {"!!12", "!!12"}, {"!!1!2", "!"}, {"!6!", "!6!"}};
  for (const auto& one : cases) EXPECT_EQ(YRUtils::FilterExpressionForNoneVipUser(one.typed), one.sent);
  YRCacheManager::GetVipCacheModel().table.level = 1;
  EXPECT_EQ(YRUtils::FilterExpressionForNoneVipUser("!3a!5"), "!3a!5");
}
