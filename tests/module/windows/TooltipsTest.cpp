/*
 * Opens the small tips for items, dresses and awards over `asker` and reads their lines. ShowDress
 * opens a tip and Close takes it away, so that one test can go through several dresses or states
 * of the caches. The role and mall caches are set before the tip that depends on them is opened.
 */
#include "common/ServerTime.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/config/Cards.h"
#include "define/Views.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "module/windows/Events.h"
#include "platform/texts/XMLManager.h"
#include "tests/module/windows/WindowsTest.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"

using XMLManager::GetString;

namespace {

constexpr int dress = 1402;  // "A160,B120", 20 yuanbao, 16 reduced
constexpr Touch touch{{320, 480}, {320, 480}};

struct TooltipsTest : WindowsTest {
  void ShowDress(const ClothTip& tip) {
    YRUtils::ShowRoleClothTip(tip, touch, asker.get());
    Run(20ms);
  }
  std::string Line(std::string_view name) { return Shown<CZAVFormatLabel>(name); }
  void Close() {
    Tap("sprite9_background");
    EXPECT_FALSE(IsOpen("YRPopupClothTipLogic"));
  }
};

TEST_F(TooltipsTest, TellWhatAThingIs) {
  YRUtils::ShowUniversalTip({.icon_ = "p_1005", .name_ = "White Flag", .desc_ = "Nobody may fight you."},
                            touch, asker.get());
  EXPECT_TRUE(Sees("White Flag") && Sees("Nobody may fight you.") && Sees(GetString("str_award")));
  // Copied, as the sprite goes away with its tip; the item's own tip must then bring another
  // frame.
  const std::string frame = Find<CZAVSprite>("spt_cover").GetPicturePath();
  Tap("tip_ground");
  YRUtils::ShowPopupTipByPropId(1005, touch, asker.get());
  EXPECT_FALSE(Sees(GetString("str_award")));
  EXPECT_NE(Find<CZAVSprite>("spt_cover").GetPicturePath(), frame);
}

TEST_F(TooltipsTest, TellHowLongADressLasts) {
  const auto now = static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000);
  const std::int32_t inAWeek = now + 7 * 86400;
  // Without the dress in the cache it counts as not bought and the wash line ends in 0/5; once it
  // is there, even run out, the line ends in 0/0.
  Role().table.role_cloth_table.clear();
  ShowDress({.id = dress});
  EXPECT_THAT(Line("fmtlbl_prop_time"), testing::EndsWith(GetString("rolecloth_unbuy")));
  EXPECT_THAT(Line("fmtlbl_prop_wash"), testing::EndsWith(" 0/5"));
  Close();
  // An end of 0 lasts forever, now - 9 is over, and a week ahead is worded out. The first pair is
  // spelt out because the braced ones take their type from it.
  for (const auto& [end, text] : {std::pair(0, std::string(GetString("rolecloth_forever"))),
                                  {now - 9, std::string(GetString("rolecloth_overtime"))},
                                  {inAWeek, YRUtils::ConvertSecond2Data(7 * 86400, inAWeek)}}) {
    Role().table.role_cloth_table = {{.id = dress, .date = end}};
    ShowDress({.id = dress});
    EXPECT_THAT(Line("fmtlbl_prop_time"), testing::EndsWith(text));
    EXPECT_THAT(Line("fmtlbl_prop_wash"), testing::EndsWith(" 0/0"));
    Close();
  }
}

TEST_F(TooltipsTest, AnothersDressIsNotMeasuredByOnesOwn) {
  const CardSkillRow& skill = ModelManager::GetJsonModel(YRDefine::JSON::card_skill).Rows().front();
  // The player's own dress stays at level 9 while another's is shown, so a tip that read the cache
  // would say 9/50 instead of 2/50.
  Role().table.role_cloth_table = {{.id = dress, .skill = static_cast<std::int16_t>(skill.id), .lv = 9}};
  ShowDress({.id = dress});
  EXPECT_THAT(Line("fmtlbl_prop_upgrade"), testing::EndsWith(" 9/50"));
  Close();
  ShowDress({.id = dress, .skillID = skill.id, .level = 2, .cd = true});
  EXPECT_THAT(Line("fmtlbl_prop_upgrade"), testing::EndsWith(" 2/50"));
  EXPECT_THAT(Line("fmtlbl_prop_attack"), testing::EndsWith("160 (+30)"));
  EXPECT_THAT(Line("fmtlbl_prop_defense"), testing::EndsWith("120 (+24)"));
  EXPECT_THAT(Line("fmtlbl_prop_skill"), testing::StartsWith(skill.name + ": "));
  EXPECT_FALSE(player.Find("fmtlbl_prop_time"));
  Close();
  // Neither skill nor level is given, and the player's own skill must not fill in.
  ShowDress({.id = dress, .cd = true});
  EXPECT_EQ(Line("fmtlbl_prop_skill"), GetString("str_cloth_tips_no_skill"));
}

TEST_F(TooltipsTest, TellTheReducedPriceOfADress) {
  YRCacheManager::GetMallCacheModel().SetRebateInfo({});
  // The rebate is set at the end of a round: the first tip shows the full 20, the second the 16
  // that 1402_1 brings.
  for (const char* price : {"20", "16"}) {
    ShowDress({.id = dress});
    EXPECT_EQ(Shown<CZAVLabel>("lbl_price"), price);
    Close();
    YRCacheManager::GetMallCacheModel().SetRebateInfo({{"1402_1", 1}});
  }
  ShowDress({.id = 1400});  // not for sale
  EXPECT_EQ(Shown<CZAVLabel>("lbl_price"), "0");
}

TEST_F(TooltipsTest, AnAwardTellsThatItWasSeen) {
  bool seen = false;
  asker->OnEvent(YRDefine::Event::play_acquire_award_complte_event, [&] { seen = true; });
  // Added before the window opens: item 1005, three of them, shown as White Flag*3.
  YRUtils::AddParam(YRDefine::Param::acquire_award_info, std::string("D_1005_3"));
  ZAVLogicUtil::OpenLogic({"UITipAcquireAward", "UITips"}, asker.get());
  EXPECT_TRUE(Sees("White Flag*3"));
  EXPECT_FALSE(seen);
  Tap("btn_close");
  EXPECT_TRUE(seen);
}

}  // namespace
