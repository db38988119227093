/*
 * Exercises the official powers: listing them by rank, picking a target, forcing a refusal,
 * resting, buying uses back and giving titles. The fixture opens the powers tab of the promotion
 * hall, can name a target beforehand as if coming from a player's card, and can tell the client
 * how far a power is used up. Checks compare the requests, the yuanbao left in the practice world
 * and the counts on screen. Rank is set before login, since it decides which powers can be used.
 */
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/palace/PromotionHub.h"
#include "module/powers/OfficialPowers.h"
#include "module/powers/Views.h"
#include "tests/PalaceTest.h"

namespace {

namespace Param = YRDefine::Param;

struct OfficialPowersTest : PalaceTest {
  Practice::Player& her = server.world.Get<Practice::Player>();

  void OpenPowers(int group = 1) {
    Enter();
    // Makes the hall open on its powers tab; any group but 1 opens the second picture.
    YRUtils::AddParam(Param::def_selected_idx, 2);
    Open(YRDefine::UIView::UIPromotion);
    Tap(group == 1 ? "spt_guanquan_1" : "spt_guanquan_2");
    Run(300ms);
  }
  /// As from her card.
  void Choose(std::string_view name, std::uint8_t rank) {
    // Call this before OpenPowers: the card in the parameter is the target, so using a power goes
    // on without the list of people.
    Enter();
    PlayerCard card{};
    card.roleName = name;
    card.rank = rank;
    YRUtils::AddParam(Param::guanquan_roleinfo, card);
  }
  bool CanTap(std::string_view button) const {
    const NodePtr node = player.Find(button);
    return node && !node->RefusesTouch();
  }
  /// One power's uses, as the server tells of them.
  void TellUses(int power, std::string_view uses) {
    // For a spent power the text reads like "B_2_" and a time: two uses gone, and the second at
    // which the rest ends.
    server.Push(3089, List32({{U8(power), Text(uses), Text("0"), Text("0"), Text("0")}}));
    Run(50ms);
  }
  std::int64_t Now() const { return The<Clock>().DateSeconds(); }
};

TEST_F(OfficialPowersTest, ANewRankBringsItsPowersAtOnce) {
  OpenPowers();
  EXPECT_FALSE(CanTap("btn_do_3")) << "her rank has no granary";
  // The list is already open, so the button must change through the push and not through another
  // visit.
  server.Push(3029, U8(2), Text("18"));
  Run(100ms);
  EXPECT_TRUE(CanTap("btn_do_3"));
}

TEST_F(OfficialPowersTest, APowerIsUsedOnWhomThePlayerPicks) {
  OpenPowers();
  EXPECT_TRUE(CanTap("btn_do_1"));
  EXPECT_FALSE(CanTap("btn_do_3")) << "her rank has no granary";
  Picture("powers-list");
  TapAndWait("btn_do_1");
  EXPECT_EQ(Sent(1276), (Bytes{U8(1), U8(0)}));
  EXPECT_TRUE(CanTap("btn_receive_2")) << "the first is the guide's";
  Picture("powers-targets");
  TapAndWait("btn_showfriends");
  EXPECT_FALSE(Sees("Lord Shen"));
  TapAndWait("btn_receive_2");
  EXPECT_EQ(Sent(1275), (Bytes{U8(1), Text("Lady Wen"), U8(0), Text("")}));
  Run(1s);
  EXPECT_TRUE(Sees("You spoke for Lady Wen"));
  Picture("powers-effect");
  TapAndWait("btn_ok");
  EXPECT_FALSE(IsOpen("YRGuanquanPropLogic"));
  EXPECT_TRUE(Sees("1/5"));
  YRUtils::BackToMainLogic();
  // A new login drops what the client merely remembered, so 1/5 has to come back from the server.
  YRUtils::TryReconnect();
  Run(2s);
  OpenPowers();
  EXPECT_TRUE(Sees("1/5")) << "a new login remembers it";
}

TEST_F(OfficialPowersTest, SomebodyWithoutARankIsFoundByName) {
  OpenPowers();
  TapAndWait("btn_do_1");
  Type("txf_input", "Lady Ning");
  TapAndWait("btn_search");
  EXPECT_EQ(Sent(1277), Text("Lady Ning"));
  // Nobody without a rank has renown to measure, so the goal falls to 1 instead of zero.
  EXPECT_EQ(PartOf<CZAVLabel>(Find("datagrid_renown"), 2)->GetString(), "0/1") << "any renown is enough";
}

TEST_F(OfficialPowersTest, WhoRefusesCanBeForced) {
  OpenPowers();
  TapAndWait("btn_do_1");
  TapAndWait("btn_receive_3");  // a proud lord
  EXPECT_TRUE(Sees("Insist for"));
  // Insisting sends the same request with its third value at 1 and costs 50 yuanbao.
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1275), (Bytes{U8(1), Text("Lord Shen"), U8(1), Text("")}));
  EXPECT_EQ(her.yuanbao, 2000 - 50);
  EXPECT_TRUE(IsOpen("YRGuanquanEffectLogic"));
}

TEST_F(OfficialPowersTest, APictureThatNobodyHasDrawnIsTheFirstOfItsPower) {
  Enter();
  // No picture exists for event 9, so the path must fall back to number 1 of power 3.
  YRUtils::AddParam(Param::used_power, {.power = 3, .result = {.id = 0, .eventId = 9}});
  Open(YRDefine::UIView::UIGuanquanEffect);
  EXPECT_THAT(Find<CZAVSprite>("spt_effect").GetPicturePath(), testing::EndsWith("/img_3_1.jpg"));
}

TEST_F(OfficialPowersTest, SpentUsesRestOrAreBoughtBack) {
  her.officerRank = 14;
  Enter();
  for (int use = 0; use < 2; ++use) {
    // Really spends both uses on the server, so that buying one back is possible there; the push
    // afterwards sets the end of the rest.
    YRBridge::SendPower_1275("Lady Wen", 5, false, "");
    Run(300ms);
  }
  // A day and two seconds: while a full day is left the day sign is shown, and four seconds later
  // the time has fallen below it and a clock takes its place.
  TellUses(5, "B_2_" + std::to_string(Now() + 86'402));
  OpenPowers();
  EXPECT_TRUE(player.Find("sp_day"));
  Run(4s);
  EXPECT_TRUE(Sees("23:59:"));
  EXPECT_FALSE(player.Find("sp_day"));
  TapAndWait("btn_do_3");
  EXPECT_TRUE(Sees("Use this power again for 40"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1279), U8(5));
  EXPECT_EQ(her.yuanbao, 2000 - 40);
  EXPECT_TRUE(Sees("0/2"));
}

TEST_F(OfficialPowersTest, APowerThatHasRestedIsFreeAgain) {
  her.officerRank = 14;
  Enter();
  TellUses(5, "B_2_" + std::to_string(Now() + 10));
  OpenPowers();
  TapAndWait("btn_do_3");
  EXPECT_TRUE(Sees("Use this power again for 40"));
  Run(12s);  // it rests enough while she thinks
  // The rest of ten seconds ended while the question was open. The button must look at the time
  // again and charge nothing, so no 1279 goes out and all 2000 yuanbao remain.
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1279), 0);
  EXPECT_EQ(her.yuanbao, 2000);
  EXPECT_TRUE(Sees("0/2"));
  TapAndWait("btn_do_3");
  EXPECT_TRUE(IsOpen("YRGuanquanPropLogic"));
}

TEST_F(OfficialPowersTest, ABanquetCantBeBoughtBack) {
  her.officerRank = 14;
  Enter();
  TellUses(14, "B_1_" + std::to_string(Now() + 3600));
  OpenPowers();
  // Items count from 0 and buttons from 1, so item 5 holds btn_do_6. It has to be scrolled into
  // view before it can be tapped.
  FindLogic<ZAVDataListLogicExtend>("YRGuanquanDataListLogic")->MoveToItemAtIndex(5);
  Run(200ms);
  TapAndWait("btn_do_6");
  EXPECT_TRUE(Sees("no uses of this power left"));
}

TEST_F(OfficialPowersTest, ATitleIsPutTogetherFromTwoWords) {
  her.officerRank = 14;
  Choose("Sky<b>lark", 4);  // "yl" is no coin here, and "<b>" no markup
  OpenPowers();
  FindLogic<ZAVDataListLogicExtend>("YRGuanquanDataListLogic")->MoveToItemAtIndex(4);
  Run(200ms);
  TapAndWait("btn_do_5");
  TapAndWait("btn_next");
  EXPECT_TRUE(Sees("first part"));
  TapAndWait("btn_select", 2);
  TapAndWait("btn_next");
  TapAndWait("btn_select", 1);
  Picture("powers-title");
  // Goes one step back; the two taps on btn_next then pass both steps again without a new choice.
  // The second word of the first list and the first of the second give "1002_2001".
  TapAndWait("btn_cancel");
  TapAndWait("btn_next");
  TapAndWait("btn_next");  // both words are still chosen
  EXPECT_TRUE(Sees("Sky＜b＞lark"));
  Picture("powers-title-confirm");
  // After this refusal the same button insists: the first request carries 0 in its third value and
  // the next one 1.
  server.Refuse(1275, 5848);
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1275), (Bytes{U8(13), Text("Sky<b>lark"), U8(0), Text("1002_2001")}));
  server.TakeOrder("allow 1275");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1275), (Bytes{U8(13), Text("Sky<b>lark"), U8(1), Text("1002_2001")}));
  Run(1s);
  TapAndWait("btn_ok");
  EXPECT_FALSE(IsOpen("YRPromotionMultiplexLogic")) << "the way led from her card";
}

TEST_F(OfficialPowersTest, TitlesGoOnlyToThoseBelow) {
  struct Case {
    std::uint8_t rank;
    std::string_view said;
  };
  her.officerRank = 13;
  // Rank 0 lies below what a title can reach and 14 lies above her own 13; each has its own
  // message, and the title window stays closed.
  for (const auto& [rank, said] : {Case{0, "doesn't reach that rank"}, Case{14, "rank above you"}}) {
    Choose("Lady Mo", rank);
    OpenPowers();
    FindLogic<ZAVDataListLogicExtend>("YRGuanquanDataListLogic")->MoveToItemAtIndex(4);
    Run(200ms);
    TapAndWait("btn_do_5");
    EXPECT_TRUE(Sees(said));
    EXPECT_FALSE(IsOpen("YRGuanquanTitleLogic"));
    YRUtils::BackToMainLogic();
    Run(3s);
  }
}

TEST_F(OfficialPowersTest, WithoutARankShePowerlesslyLooks) {
  // Rank 0 still lists the powers, so she can read about them, but their buttons refuse the touch.
  her.officerRank = 0;
  OpenPowers();
  EXPECT_TRUE(Sees("Commend"));
  EXPECT_FALSE(CanTap("btn_do_1"));
}

}  // namespace
