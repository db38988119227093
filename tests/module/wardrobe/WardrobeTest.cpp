/*
 * Plays the costume screens as a player would: the tests open a screen, tap nodes by name, let
 * simulated time run, and compare labels, pictures and open logics with what the practice server
 * received. Two sides hold state: the server's world, altered through Wear and Held, and the
 * client, read through Shown, DressOnShow and Costume. A change to the world while the client is
 * already in is followed by PushState(3064), which brings it over. Replies and redraws take time,
 * so most checks come after a Run.
 */
#include <fmt/format.h>

#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Costumes.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/wardrobe/ClothScreens.h"
#include "module/wardrobe/Doors.h"
#include "module/wardrobe/Views.h"
#include "practice/wardrobe/Costumes.h"
#include "tests/PalaceTest.h"
#include "util/people/Costumes.h"
#include "util/things/Cards.h"

namespace {

using namespace YRDefine;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr int dressOfRain = 1404, archeryJacket = 1406, lotusGown = 1408;

struct WardrobeTest : PalaceTest {
  void OpenWardrobe() { Open(UIView::UIRoleClothMain); }
  void OpenTryOn() { Open(UIView::UIRoleCloth); }
  // Writes into the server's world and not into the client, so the tests call it before they open
  // a screen.
  void Wear(int id) { server.world.Get<Practice::Player>().clothes = fmt::format("{}_2000000000", id); }
  // Counts from 0, while names such as btn_save_2 count rows from 1. Place 2 is the Rain Song
  // Dress, which the tests put on with Wear(dressOfRain) before they alter it here.
  Practice::Costume& Held(std::size_t place) { return server.world.Get<Practice::Costumes>().all[place]; }
  std::string Shown(std::string_view label) { return Find<CZAVLabel>(label).GetString(); }
  // The picture path contains the costume's number, so a test can look for "1408" in it.
  std::string DressOnShow() { return Find<CZAVSprite>("sp_cloth").GetPicturePath(); }
};

// Going forward closes the screen one comes from, so the way back must open it again: profile,
// wardrobe, try-on, and then the same steps in reverse.
TEST_F(WardrobeTest, TheWayBackIsTheWayThere) {
  Open(UIView::roleinfo);
  for (const char* on : {"btn_watch", "btn_cloth"}) {
    Tap(on);
    Run(200ms);
  }
  EXPECT_TRUE(IsOpen("YRRoleClothLogic") && !IsOpen("YRClothMainLogic") && !IsOpen("YRRoleInfoLogic"));
  Tap("btn_return");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRClothMainLogic") && !IsOpen("YRRoleClothLogic"));
  Tap("btn_close_cloth");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRRoleInfoLogic") && !IsOpen("YRClothMainLogic"));
}

TEST_F(WardrobeTest, WhatEverybodyHasNeverRunsOut) {
  Enter();  // which tells the time
  // Both costumes get the same date, long past, so the difference in the answers can come from the
  // costume's number alone.
  const ClothInfo ofLastYear{.date = 1};
  EXPECT_TRUE(Costume(Costume::plainOfWomen, ofLastYear).CanBeWorn());
  EXPECT_FALSE(Costume(lotusGown, ofLastYear).CanBeWorn());
}

TEST_F(WardrobeTest, ADressIsTriedOnBoughtAndWorn) {
  OpenTryOn();
  Picture("wardrobe-1-list");
  // Kept because trying on must change the picture while the worn number stays the same.
  const std::string before = DressOnShow();
  Tap("btn_test", 3);  // after two that she has
  Run(100ms);
  EXPECT_NE(DressOnShow(), before);
  EXPECT_EQ(Costume::GetWornId(), Costume::plainOfWomen) << "a look costs nothing";

  // Starts the purchase at the logic itself, so the test need not know in which row the gown
  // stands.
  FindLogic<ClothTryOn>("YRRoleClothLogic")->OnBuyCloth(lotusGown);
  Run(100ms);
  // Without a ticked offer the button sends no order but asks for a choice, and the window stays
  // for the next try.
  Tap("btn_buy");
  Run(100ms);
  EXPECT_TRUE(Sees("Choose first"));
  // The second offer is 30 days for 300, out of 7, 30 or 90 days for 100, 300 or 750. Hence the 30
  // in the request and the 1700 yuanbao left of 2000.
  Tap("btn_check", 2);
  Picture("wardrobe-2-offers");
  Tap("btn_buy");
  Run(200ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_EQ(Sent(1502), (Bytes{I16(lotusGown), I32(30), U8(1)}));
  EXPECT_EQ(Role().GetYuanbaoNum(), 1700);
  EXPECT_EQ(Costume::GetWornId(), lotusGown);
  EXPECT_THAT(DressOnShow(), HasSubstr("1408"));
  Picture("wardrobe-3-worn");
  Run(6s);
  Open(UIView::roleinfo);
  EXPECT_THAT(DressOnShow(), HasSubstr("1408"));
  Picture("profile-1-new-dress");
}

TEST_F(WardrobeTest, WhatIsPaidOrPutOnIsShownWheneverTheServerTellsOfIt) {
  // The same steps under two orders about when the server pushes its news. Round two begins with
  // the gown on, left by round one, so putting on the dress of rain is a real change again.
  for (const char* when : {"pushes last", "pushes late"}) {
    SCOPED_TRACE(when);
    server.TakeOrder(when);
    OpenTryOn();
    FindLogic<ClothTryOn>()->OnSaveCloth(dressOfRain);
    // The picture must follow the reply at once. The order of the list is checked after a longer
    // wait, when the push has had time to come.
    Run(120ms);  // the reply alone
    EXPECT_THAT(DressOnShow(), HasSubstr("1404"));
    EXPECT_TRUE(player.Find("sp_equip"));
    Run(300ms);
    EXPECT_EQ(Shown("lbl_name"), "Rain Song Dress") << "the worn one stands first";

    FindLogic<ClothTryOn>()->OnBuyCloth(lotusGown);
    Run(100ms);
    // Ticks the first offer, buys and confirms, with a long enough wait after each tap for the
    // push to arrive under both orders.
    for (const char* button : {"btn_check", "btn_buy", "btn_ok"}) {
      Tap(button);
      Run(500ms);
    }
    EXPECT_THAT(DressOnShow(), HasSubstr("1408"));
    EXPECT_EQ(Shown("lbl_name"), "Gown of Nine Lotuses");
    EXPECT_THAT(player.TextsInView(), testing::Contains(testing::StartsWith(" +"))) << "what it is worth";
    EXPECT_NE(Shown("label_time"), "Not yours yet");
    Tap("btn_return");
    Run(300ms);
  }
}

TEST_F(WardrobeTest, WhatRunsOutIsForSaleFromThenOn) {
  Enter();
  // The second costume has run out when the world starts, as its purchase window in
  // WhatHasRunOutIsBoughtAndTheRestIsPutOn shows, so it first gets ten more seconds. The server
  // time is in milliseconds and until in seconds, hence the division by 1000.
  Held(1).until = static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000 + 10);
  server.PushState(3064);
  OpenTryOn();
  // Finds the button anew at each call, since the list may have rebuilt its rows in between.
  const auto title = [this] { return Find("btn_save_2").GetShownText(); };
  EXPECT_EQ(title(), "Wear");
  // Longer than the ten seconds left, so the row has to change by itself while the screen stays
  // open, without another push.
  Run(13s);
  EXPECT_EQ(title(), "Buy");
}

TEST_F(WardrobeTest, TheListBeginsWithWhatSheWearsAndOwns) {
  Wear(archeryJacket);
  OpenTryOn();
  auto* list = FindLogic<ZAVDataListLogicExtend>("YRClothListLogic");
  std::vector<std::string> firstRows;
  // The label is looked up inside its own row, because all rows use the same name for it.
  for (int i = 0; i < 4; ++i)
    firstRows.push_back(PartOf<CZAVLabel>(*list->GetDataGridByIndex(i), "lbl_name")->GetString());
  EXPECT_THAT(firstRows, ElementsAre("Archery Jacket", "Plain Peach Dress", "Dress of the Spring Fair",
                                     "Rain Song Dress"));
  // The worn jacket is moved to the front and not added there a second time, so the count stays
  // the same whatever she wears.
  EXPECT_EQ(list->GetRowsCount(), 8) << "none twice, and none for men";
}

TEST_F(WardrobeTest, WhatHasRunOutIsBoughtAndTheRestIsPutOn) {
  OpenTryOn();
  Tap("btn_save_2");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRClothSelectLogic"));
  // Last gives null when no such request has come: the tap on a costume that has run out must lead
  // to the offers without asking the server to put it on.
  EXPECT_EQ(server.Last(1503), nullptr);
  Tap("btn_cancel");
  Run(100ms);
  Tap("btn_save_3");
  Run(300ms);
  EXPECT_EQ(Sent(1503), I16(dressOfRain));
  EXPECT_EQ(Costume::GetWornId(), dressOfRain);
  EXPECT_TRUE(Sees("It suits you"));
  EXPECT_TRUE(player.Find("value_change")) << "she has become stronger";
  Picture("wardrobe-4-stronger");
}

TEST_F(WardrobeTest, APanelTellsForHowLongACostumeIsSold) {
  // The cast to a reference throws if another kind of logic opens under this name, so the test
  // stops here and not at a later label.
  auto& panel = dynamic_cast<ClothPurchase&>(Open({"UIRoleClothAttribute", "roleinfo"}));
  panel.SetCurClothInfo(Costume(Costume::plainOfWomen).row);
  // The three labels are read as one string: "For ever" for the time, "0" for the price and "For
  // ever" for the date.
  EXPECT_EQ(Shown("lbl_time") + Shown("lbl_price") + Shown("lbl_date"), "For ever0For ever");
  panel.SetCurClothInfo(Costume(lotusGown).row);
  EXPECT_EQ(Shown("lbl_time"), "7, 30 or 90 days");
  EXPECT_EQ(Shown("lbl_price"), "100, 300 or 750");
  EXPECT_EQ(Shown("lbl_date"), "Not yours yet");
  Picture("wardrobe-9-about");
}

TEST_F(WardrobeTest, EverydayClothesStayAsTheyAre) {
  OpenWardrobe();
  Picture("wardrobe-5-plain");
  for (const char* button : {"btn_upgrade", "btn_wash"}) {
    Tap(button);
    Run(100ms);
    EXPECT_TRUE(Sees("Your everyday clothes"));
    // Lets the message fade, or the one from the first button could still be there to satisfy the
    // check after the second.
    Run(3s);
  }
  EXPECT_FALSE(Find<CZAVBtn>("btn_charge").IsEnabled());
}

TEST_F(WardrobeTest, AFailedUpgradeBringsLuck) {
  Wear(dressOfRain);
  OpenWardrobe();
  Tap("btn_upgrade");
  Run(100ms);
  // The height of the star without any luck, from which the rise after a failure is measured and
  // to which a success must return it.
  const float foot = Find("sp_star_inset").GetPositionY();
  const std::string held = Shown("lbl_cost");
  // Three pieces of item 1801 arrive while the window is open, and the cost label must count them
  // without being opened again.
  server.TakeOrder("give D_1801_3");
  Run(100ms);
  EXPECT_NE(Shown("lbl_cost"), held);
  Tap("btn_upgrade");
  Run(800ms);
  EXPECT_EQ(Shown("lbl_lucky_val"), "30");
  // With 30 points of luck the star rises by 90 * 30 / 192, about 14.06, above its foot.
  EXPECT_NEAR(Find("sp_star_inset").GetPositionY(), foot + 90.0 * 30 / (16 * 12), 0.1);
  Picture("wardrobe-6-upgrade");
  // Read between the failure and the success, so the gain must come from the second upgrade.
  const double attack = YRUtils::GetAtkRange().low;
  Tap("btn_upgrade");
  Run(800ms);
  EXPECT_TRUE(Sees("Upgrade 4 is done"));
  EXPECT_GT(YRUtils::GetAtkRange().low, attack);
  EXPECT_EQ(Find("sp_star_inset").GetPositionY(), foot);
  // Closes the upgrade window to uncover the wardrobe page, whose label must have changed while it
  // was covered.
  Tap("btn_cancel");
  Run(100ms);
  EXPECT_EQ(Shown("label_upgrade"), "4/50") << "the page below has heard of it";
}

TEST_F(WardrobeTest, MaterialThatArrivesCounts) {
  Wear(dressOfRain);
  OpenWardrobe();
  Tap("btn_upgrade");
  Run(100ms);
  // The need is looked up for the level after the present one, as an upgrade is paid by the level
  // it leads to.
  const NeededItem need =
      ModelManager::GetJsonModel(JSON::dic_fashion).GetItemCountWithLv(Costume::Worn().record.lv + 1);
  const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(need.id);
  server.TakeOrder(fmt::format("give D_{}_7", need.id));
  Run(100ms);
  // The label reads held/needed. With 5 held and 4 needed it would go from 5/4 to 12/4.
  EXPECT_EQ(Shown("lbl_cost"), fmt::format("{}/{}", held + 7, need.count));
}

TEST_F(WardrobeTest, TheLastUpgradeIsTheLast) {
  Wear(dressOfRain);
  // 50 is the top of the scale that the page shows as 4/50, so there is no next level whose cost
  // could be shown.
  Held(2).level = 50;
  OpenWardrobe();
  Tap("btn_upgrade");
  Run(100ms);
  EXPECT_FALSE(player.Find("lbl_cost"));
  EXPECT_TRUE(Sees("the highest level"));
  // The page below has a btn_upgrade as well, the one tapped above, so the button is looked up
  // inside this window.
  const auto* window = dynamic_cast<ZAVUILogicExtend*>(LogicManager::FindLogic("YRClothUpgradeLogic"));
  EXPECT_FALSE(window->FindNode<CZAVBtn>("btn_upgrade")->IsEnabled());
}

TEST_F(WardrobeTest, ASkillIsRaisedWithHelpAndWashed) {
  Wear(dressOfRain);
  // Starts at three washes so that the count of 4 at the end shows one wash added, and none for
  // the raise in between.
  Held(2).washes = 3;
  OpenWardrobe();
  Tap("btn_wash");
  Run(100ms);
  Picture("wardrobe-7-wash");
  Tap("btn_radio_upgrade");
  Run(50ms);
  // The plain chance before any help, kept to show later that the great help has been taken off
  // again.
  const std::string chance = Shown("lbl_suc_per");
  Tap("btn_check");
  Run(50ms);
  EXPECT_EQ(Shown("lbl_protect_per"), "+6%");
  Tap("btn_super_check");
  Run(50ms);
  EXPECT_EQ(Shown("lbl_suc_per"), "100%");
  Picture("wardrobe-8-raise");
  // The two helps exclude each other: ticking the ordinary one takes the chance from 100% back to
  // the plain value.
  Tap("btn_check");
  Run(50ms);
  EXPECT_EQ(Shown("lbl_suc_per"), chance) << "one helps, or the other";
  Tap("btn_do");
  Run(300ms);
  // The body ends with 1 here, with the ordinary help ticked.
  EXPECT_EQ(Sent(1505), (Bytes{I16(dressOfRain), U8(1)}));
  EXPECT_EQ(Costume::Worn().GetSkillLevel(), 2);
  for (const char* button : {"btn_radio_reset", "btn_do", "btn_ok"}) TapAndWait(button);
  EXPECT_EQ(Costume::Worn().record.wash, 4);
  EXPECT_TRUE(Sees("A new skill!"));
}

TEST_F(WardrobeTest, WhoRaisesASkillToItsHighestLevelDoesNotWashItAwayWithTheNextTap) {
  Wear(dressOfRain);
  // One raise away from the highest level: the next btn_do takes this skill to 5.
  Held(2).skill = 3054;
  OpenWardrobe();
  TapAndWait("btn_wash");
  TapAndWait("btn_radio_upgrade");
  TapAndWait("btn_do");
  EXPECT_EQ(Costume::Worn().GetSkillLevel(), 5);
  TapAndWait("btn_radio_upgrade");
  EXPECT_TRUE(Sees("highest level"));
  // The button that raised the skill a moment ago now stands for washing, which would replace it.
  // The question in between holds request 1506 back until btn_ok.
  TapAndWait("btn_do");
  EXPECT_TRUE(Sees("for a surprise?"));
  EXPECT_EQ(server.Count(1506), 0);
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1506), 1);
}

TEST_F(WardrobeTest, WhatHasRunOutIsNotRaised) {
  Wear(dressOfRain);
  Enter();
  for (const char* window : {"btn_upgrade", "btn_wash"}) {
    // Set afresh in both rounds, because the time given in the first has passed by then. Enter
    // comes before the loop, since the server time must be known here.
    Held(2).until = static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000 + 10);
    server.PushState(3064);
    OpenWardrobe();
    TapAndWait(window);
    const auto isOpen = [] { return IsOpen("YRClothUpgradeLogic") || IsOpen("YRClothWashLogic"); };
    EXPECT_TRUE(isOpen());
    // Waits second by second, at most twelve, for the window to close itself. With ten seconds
    // left on the dress that is enough, and a window that stays open fails the next check instead
    // of hanging the test.
    for (int seconds = 0; seconds < 12 && isOpen(); ++seconds) Run(1s);
    EXPECT_TRUE(!isOpen() && Sees("has run out"));
    // Lets the message of the first round go, so that the second round has to produce its own.
    Run(5s);
  }
}

TEST_F(WardrobeTest, NobodyBuysDaysForWhatIsHersForEver) {
  Wear(dressOfRain);
  OpenWardrobe();
  for (const char* button : {"btn_charge", "btn_check", "btn_buy"}) TapAndWait(button);
  // 0 means without end. The change arrives while a purchase of more days waits for its last
  // answer, so the offers must vanish and the charge button must be shut off.
  Held(2).until = 0;
  server.PushState(3064);
  Run(500ms);
  EXPECT_TRUE(Sees("yours for ever"));
  EXPECT_FALSE(player.Find("btn_check"));
  TapAndWait("btn_cancel");
  EXPECT_FALSE(Find<CZAVBtn>("btn_charge").IsEnabled());
}

}  // namespace
