/*
 * Checks how a chat line becomes a row: which layout it takes, on which side it stands, how high
 * it grows and which title it carries. The fixture keeps a single line that the tests change
 * before showing it, since both the layout and the contents are read from it. Texts from players
 * are also checked for line breaks and markup.
 */
#include "util/ui/rows/ChatRows.h"

#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "tests/util/ui/CellTest.h"

using namespace YRUIUtils;

struct ChatRowsTest : CellTest {
  YRChatModel line;
  // A line counts as the player's own when its name is that of the role, so these two have to
  // differ at the start.
  ChatRowsTest() {
    YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName = "Lady Wen";
    line.roleName = "Bao";
  }
  CZAVNode& Show() {
    // The style picks the layout, so the line must be complete before this call; a type changed
    // later would meet the wrong nodes.
    CZAVNode& row = Hang(StyleOfChatLine(line), 600);
    ShowChatLine(row, line);
    Run(20ms);
    return row;
  }
};

TEST_F(ChatRowsTest, OnlyAKnownNameMakesALargeEmoticon) {
  // A large emoticon needs the prefix and a known name after it. Everything else stays plain text,
  // passed on unchanged.
  const struct {
    const char *content, *style, *words;
  } lines[]{{"official_7", "datagrid_bubble_emoji", "[Faint]"},
            {"official_999", "datagrid_bubble_normal_2", "official_999"},
            {"official_../../secret", "datagrid_bubble_normal_2", "official_../../secret"},
            {"official_", "datagrid_bubble_normal_2", "official_"},
            {"an official", "datagrid_bubble_normal_2", "an official"}};
  for (const auto& one : lines) {
    line.content = one.content;
    EXPECT_EQ(StyleOfChatLine(line), one.style) << one.content;
    EXPECT_EQ(GetChatLineInWords(line), one.words);
  }
}

TEST_F(ChatRowsTest, OwnLinesStandAtTheRight) {
  CZAVNode& other = Show();
  line.roleName = "Lady Wen";
  CZAVNode& own = Show();
  EXPECT_TRUE(Shows(other, "datagrid_small_card_left") && !Shows(other, "datagrid_small_card_right"));
  EXPECT_TRUE(Shows(own, "sprite9_bg_right") && !Shows(own, "sprite9_bg_left"));
  // The centre of an own line lies 110 further left, which makes room for the player's card at the
  // right.
  EXPECT_EQ(PartOf(other, "node_center")->GetPositionX() - PartOf(own, "node_center")->GetPositionX(), 110);
}

TEST_F(ChatRowsTest, NobodyFloodsTheListWithLineBreaks) {
  line.content = "one\ntwo";
  EXPECT_EQ(TextOf(Show(), "fb_content"), "one two");
}

TEST_F(ChatRowsTest, ARowGrowsWithItsText) {
  line.type = YRDefine::ChatType::system;
  line.content = "one<br>two<br>three";
  CZAVNode& row = Show();
  // The heights are nested: the content adds 45 to the two texts, the background 30 more and the
  // whole row another 20. Measuring the texts first keeps the check independent of the font.
  const float texts =
      PartOf(row, "fb_content")->GetContentSize().height + PartOf(row, "lbl_title")->GetContentSize().height;
  EXPECT_FLOAT_EQ(PartOf(row, "node_content")->GetContentSize().height, texts + 45);
  EXPECT_FLOAT_EQ(PartOf(row, "sprite9_bg")->GetContentSize().height, texts + 75);
  EXPECT_FLOAT_EQ(row.GetChildren().front()->GetContentSize().height, texts + 95);
}

TEST_F(ChatRowsTest, TitlesThatLastForATime) {
  // The server's time is in milliseconds, the end of a title in seconds.
  const std::int64_t now = YRUtils::GetCurrServerTime() / 1000;
  // The number after the underscore is the end. One second past it the row falls back to the
  // picture used without a title; 60 seconds ahead leave enough time for the test to run.
  const struct {
    std::string title;
    const char* picture;
  } titles[]{{"", "f_1.png"},
             {fmt::format("3004_{}", now - 1), "f_1.png"},
             {fmt::format("3004_{}", now + 60), "title_newyear.png"}};
  for (const auto& one : titles) {
    line.title_special_send = one.title;
    EXPECT_EQ(PictureOf(Show(), "spt_meili"), one.picture);
  }
  line.title_special_send = fmt::format("3001_{}", now + 60);
  CZAVNode& moving = Show();
  EXPECT_FALSE(Shows(moving, "spt_meili"));
  // The row keeps the moving title in its user data. The cast asks for exactly this pointer type
  // and throws on another.
  EXPECT_TRUE(std::any_cast<std::shared_ptr<CZAVSWFNode>>(moving.GetUserData())->IsPlaying());
}

TEST_F(ChatRowsTest, ANameInTheTickerCarriesNoMarkup) {
  CZAVNode ticker;
  line.roleName = "<b>Bao";
  line.content = "<img src=\"x\">";
  line.title_normal_send = "1001_2001";
  // The angle brackets of name and text turn into wide ones, which are not read as tags, so both
  // appear as they were typed.
  EXPECT_EQ(CreateOneLineFormatLabelInNormalChatNodeConfig(ticker, line)->GetShownText(),
            "Gentle Willow · ＜b＞Bao: ＜img src=\"x\"＞");
}
