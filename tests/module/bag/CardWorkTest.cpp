/*
 * Strengthens and rebirths cards and checks the request, the card afterwards and the windows
 * around it. The world starts with one card, and each test adds the target and its material before
 * she enters. The helpers then enter, look the target up in the client's bag and hand it to the
 * window through a parameter. A result counts as soon as the reply is in, while the show that
 * follows only displays it. Refused or impossible work must leave cards and marks alone.
 */
#include "module/bag/CardWork.h"

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/config/Cards.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/bag/Doors.h"
#include "module/bag/Views.h"
#include "module/settings/Doors.h"
#include "tests/PalaceTest.h"
#include "util/screens/Jumps.h"
#include "util/things/Cards.h"

namespace {

namespace Param = YRDefine::Param;
using YRCacheManager::GetBagDataModel;

/// The player has what a test needs of cards and items, and nothing else in her bag.
struct CardWorkTest : PalaceTest {
  static constexpr std::int64_t target = 20;
  static constexpr int book = 2999;  // 960 experience, for 400 silver

  // Runs before she enters, so the usual cards never reach the client. This one card stays in the
  // bag beside whatever a test adds.
  CardWorkTest() { server.world.Get<Practice::Cards>().all = {{1, 5001, 1, 30, "1,1,0"}}; }

  void Add(std::int64_t uuid, int id, int type = 1, int level = 1) {
    server.world.Get<Practice::Cards>().all.push_back({.uuid = uuid,
                                                       .id = id,
                                                       .type = static_cast<std::uint8_t>(type),
                                                       .level = static_cast<std::int16_t>(level)});
  }
  // Reads the client's bag, so it gives null before she has entered and after a card has been used
  // up.
  static CardPtr Card(std::int64_t uuid = target) { return GetBagDataModel().GetCardItemByCardUId(uuid); }

  void OpenStrengthening() {
    Enter();
    // Enter has to come first, or Card would find nothing to hand over. The parameter in turn has
    // to be there before the window opens.
    YRUtils::AddParam(Param::strength_model, Card());
    Open(YRDefine::UIView::strength);
  }
  void OpenRebirth(const YRDefine::View& view = YRDefine::UIView::reborn) {
    Enter();
    YRUtils::AddParam(Param::reborn_model, Card());
    Open(view);
  }
  // Goes by way of the bag and sets no parameter, so the bag itself hands the card over and can be
  // returned to.
  void TapTab(std::string_view tab, std::string_view button) {
    Open(YRDefine::UIView::bag);
    TapAndWait(tab);
    TapAndWait(button);
  }
};

TEST_F(CardWorkTest, MaterialRaisesACard) {
  Add(target, 3003);
  Add(21, book);
  Add(22, book);
  OpenStrengthening();
  TapAndWait("btn_strength");
  EXPECT_TRUE(Sees("Choose the cards"));
  EXPECT_EQ(server.Count(1143), 0);
  TapAndWait("card_big_1");
  TapAndWait("card_big_2");
  // Two books give 2 x 960 experience for 2 x 400 silver, and the first level needs 60.
  EXPECT_TRUE(Sees("1920/60") && Sees("800"));
  TapAndWait("btn_strength");
  EXPECT_EQ(Sent(1143), (Practice::Bytes{U8(1), I64(target), Text("21_22")}));

  // Nine levels take 1836. The card has them whatever becomes of the show.
  EXPECT_EQ(Card()->GetCardLevel(), 10);
  // 1920 - 1836 leaves 84 towards level 11.
  EXPECT_EQ(Card()->GetCardExp(), 84);
  EXPECT_EQ(Card(21), nullptr);

  // The show takes a second for each level, so ten seconds are enough for nine.
  Run(10s);
  EXPECT_EQ(Role().GetYinliangNum(), 349'200);
  // Each level adds 14 to the lower number and 18 to the higher: 432-540 at level 1 becomes
  // 558-702 at level 10.
  const auto attack = [](int level) {
    return fmt::format("{}-{}", 432 + 14 * (level - 1), 540 + 18 * (level - 1));
  };
  EXPECT_TRUE(Sees(attack(1)) && Sees(attack(10)));
  Picture("strengthened");
  TapAndWait("spt_go");
  EXPECT_TRUE(IsOpen("YRStrengthLogic") && !IsOpen("YRStrengthResultLogic"));
  EXPECT_TRUE(Sees("10/40") && Sees("84/384"));
}

TEST_F(CardWorkTest, JewelsDressesAndPetsStrengthenEachOther) {
  Add(target, 23001, 2);
  Add(21, 33001, 3);
  Add(22, 53001, 5);
  // A companion is no material for a jewel, so this card must not turn up among the choices.
  Add(23, 3003, 1);
  OpenStrengthening();
  // This button marks cards of one and two stars only, so nothing is marked and the experience
  // stays at 0.
  TapAndWait("btn_select");
  EXPECT_TRUE(Sees("0/45")) << "three stars are too many for that";
  TapAndWait("card_big_1");
  TapAndWait("btn_strength");
  EXPECT_EQ(Sent(1143), (Practice::Bytes{U8(2), I64(target), Text("21")}));
  Run(5s);
  EXPECT_TRUE(Sees("Attack +3%") && Sees("Attack +3.6%"));
  Picture("strengthened-jewel");
}

TEST_F(CardWorkTest, ATapSkipsTheShowOnce) {
  Add(target, 3003);
  Add(21, book);
  OpenStrengthening();
  TapAndWait("card_big_1");
  TapAndWait("btn_strength");
  EXPECT_TRUE(Sees("432-540")) << "still at the first of seven levels, a second each";
  // Without the tap the show would go on for several more seconds, and the check one second later
  // would fail.
  TapAndWait("spt_bg");
  Run(1s);
  EXPECT_TRUE(Sees("Go on"));
}

TEST_F(CardWorkTest, TwentyCardsAtATimeAreEnough) {
  Add(target, 3003);
  for (int i = 0; i < 22; ++i) Add(100 + i, book);
  for (int i = 0; i < 3; ++i) Add(200 + i, 3005);
  OpenStrengthening();
  player.Slide("card_big_9", {0, 900});
  Run(1s);
  // The 22 books fill the first tiles, so these two are the cards 200 and 201, marked by hand.
  for (const auto* tile : {"card_big_23", "card_big_24"}) TapAndWait(tile);
  TapAndWait("btn_select");  // marks twenty small ones beside them
  TapAndWait("card_big_25");
  EXPECT_TRUE(Sees("20 cards at a time"));
  // The limit stops new marks but must not stop one from being taken away.
  TapAndWait("card_big_24");  // the mark can be taken away
  // The second tap clears the twenty and leaves the mark made by hand on card 200, the only one
  // sent.
  TapAndWait("btn_select");
  TapAndWait("btn_strength");
  EXPECT_EQ(Sent(1143), (Practice::Bytes{U8(1), I64(target), Text("200")}));
}

TEST_F(CardWorkTest, NoSmallCardStaysMarkedUnseen) {
  Add(target, 3003);
  for (int i = 0; i < 22; ++i) Add(100 + i, book);
  OpenStrengthening();
  player.Slide("card_big_9", {0, 900});
  Run(1s);
  TapAndWait("card_big_22");  // further down than the twenty
  TapAndWait("btn_select");
  // Clearing has to reach the 22nd book too, though it is outside the twenty that the button
  // marks. Otherwise it would be used up without her noticing.
  TapAndWait("btn_select");
  TapAndWait("btn_strength");
  EXPECT_TRUE(Sees("Choose the cards"));
}

TEST_F(CardWorkTest, APackCostsWhatSheHasRead) {
  Add(target, 3003);
  OpenStrengthening();
  YRCacheManager::GetMallCacheModel().SetRebateInfo({{"3002_1", 40}});
  TapAndWait("btn_buy", 2);
  EXPECT_TRUE(Sees("Buy this for 40 yuanbao?"));
  // The price changes while the question is open. Her yes was for 40, so the next tap must ask
  // again at 60 and send nothing.
  YRCacheManager::GetMallCacheModel().SetRebateInfo({});  // the offer has ended
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Buy this for 60 yuanbao?"));
  EXPECT_EQ(server.Count(1161), 0);
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1161), 1);
}

TEST_F(CardWorkTest, TheShopHelpsWhoHasNoMaterial) {
  Add(target, 3003);
  OpenStrengthening();
  EXPECT_TRUE(Sees("Basket of Small Advice") && !Sees("All of 1 and 2 stars"));
  Picture("strength-packs");
  TapAndWait("btn_buy", 2);
  EXPECT_TRUE(Sees("Buy this for 60 yuanbao?"));
  // The list of material has to fill when the push comes, as at the time of the reply the new
  // cards are not there yet.
  server.TakeOrder("pushes late");  // the cards come when the reply has long been read
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1161), (Practice::Bytes{I16(3002), I32(1)}));
  Run(200ms);
  EXPECT_TRUE(Sees("Book of Good Counsel") && Sees("All of 1 and 2 stars"));
}

TEST_F(CardWorkTest, AFullBagTakesNoPack) {
  Add(target, 3003);
  // The 200 places a bag has anyway less 198 leave two, and the first card and the target take
  // both.
  server.world.Get<Practice::Player>().bagPlaces = -198;
  OpenStrengthening();
  TapAndWait("btn_buy");
  EXPECT_TRUE(Sees("50 yuanbao on room for 50 more"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1011), I16(50));
  EXPECT_EQ(server.Count(1162), 0);
}

TEST_F(CardWorkTest, TreasuresAreWonFromOthers) {
  Add(target, 53001, 5);
  OpenStrengthening();
  EXPECT_TRUE(Sees("You have no treasures to spare"));
  Picture("strength-treasure");
}

TEST_F(CardWorkTest, ARefusedStrengtheningChangesNothing) {
  Add(target, 3003);
  Add(21, book);
  OpenStrengthening();
  // The refusal comes after the books are marked in her mind but before they are used, so she can
  // try again with the same choice.
  server.Refuse(1143, 101);
  TapAndWait("card_big_1");
  TapAndWait("btn_strength");
  EXPECT_TRUE(IsOpen("YRStrengthLogic"));
  EXPECT_TRUE(Sees("960/60")) << "the marks stay";
  EXPECT_NE(Card(21), nullptr);
  EXPECT_EQ(Card()->GetCardLevel(), 1);
}

TEST_F(CardWorkTest, StrengtheningLeadsBackToWhereItBegan) {
  Add(target, 3003);
  Enter();
  ZAVUILogicExtend& config = Open(YRDefine::UIView::config);
  // LeaveFor closes the screen it is called from and remembers it, which is how btn_quit finds the
  // way back.
  YRUtils::LeaveFor(config, YRDefine::UIView::strength, Param::strength_model(Card()));
  Run(200ms);
  EXPECT_FALSE(IsOpen("YRConfigLogic"));
  TapAndWait("btn_quit");
  EXPECT_TRUE(IsOpen("YRConfigLogic") && !IsOpen("YRStrengthLogic"));
}

TEST_F(CardWorkTest, TheStrongestCardAndTheLongestNameHaveRoom) {
  constexpr int longestName = 6402, itsJewel = 26402;
  Add(target, longestName, 1, 110);
  Add(21, itsJewel, 2, 90);
  // These pictures are for the eye: the test has no checks of its own on the text.
  OpenRebirth();
  Picture("rebirth-strongest");
  YRUtils::ShowCardInfo(true, Card(21));
  Run(300ms);
  Picture("card-jewel-made-for");
}

TEST_F(CardWorkTest, ADuplicatePaysForARebirth) {
  Add(target, 3003, 1, 40);
  Add(21, 3003, 1, 1);
  OpenRebirth();
  TapAndWait("btn_reborn");
  EXPECT_TRUE(Sees("You need more material")) << "3 of 15";
  // She lacks the items, so a second card of the same kind is chosen as payment instead.
  TapAndWait("card_big_02");
  Tap("checkbox_02");
  TapAndWait("btn_reborn");
  EXPECT_EQ(server.Count(1144), 0) << "she has no such item";
  // The two boxes exclude each other, so ticking the first clears the second, whose item she does
  // not have.
  TapAndWait("checkbox_01");
  EXPECT_FALSE(Find<CZAVBtn>("checkbox_02").GetIsSelected());
  TapAndWait("btn_reborn");
  EXPECT_EQ(Sent(1144), (Practice::Bytes{U8(1), I64(target), I16(1105)}));

  // At once, also when the player does not wait for the show.
  EXPECT_EQ(Card()->GetCardID(), 3103);
  // The config is checked besides the number, since a card that kept its old config would show the
  // old person under the new number.
  EXPECT_EQ(Card()->GetCardConfig().cid, 3103);
  EXPECT_EQ(Card()->GetCardLevel(), 10);
  EXPECT_NE(Card()->GetRebornSkillId(), 0);
  EXPECT_EQ(Card(21), nullptr);
  EXPECT_FALSE(IsOpen("YRRebornLogic"));
  TapAndWait("btn_quit");
  EXPECT_FALSE(IsOpen("YRRebornResultLogic"));
}

TEST_F(CardWorkTest, ARebirthThatIsDoneIsNotOfferedAgain) {
  Add(target, 3003, 1, 40);
  Add(21, 3003);
  OpenRebirth();
  TapAndWait("card_big_02");
  // On the server the card is back at level 1 while the window was opened for level 40. The button
  // has to go by the card as it is now.
  server.TakeOrder(fmt::format("raise {} 1", target));  // the answer to it got lost
  Run(100ms);
  TapAndWait("btn_reborn");
  EXPECT_TRUE(Sees("highest level first"));
  EXPECT_EQ(server.Count(1144), 0);
}

TEST_F(CardWorkTest, OnlyAFinishedCardIsReborn) {
  // One level below the 40 this card can reach, so even with the duplicate chosen nothing may be
  // sent.
  Add(target, 3003, 1, 39);
  Add(21, 3003);
  OpenRebirth();
  TapAndWait("card_big_02");
  TapAndWait("btn_reborn");
  EXPECT_TRUE(Sees("highest level first"));
  EXPECT_EQ(server.Count(1144), 0);
}

TEST_F(CardWorkTest, AJewelIsRebornLikeAPerson) {
  Add(target, 23001, 2, 40);
  server.world.Get<Practice::Items>().all = {{1, 1112, 12}};
  TapTab("btn_tab_2", "btn_right");
  Picture("rebirth-jewel");
  TapAndWait("btn_reborn");
  // Jewels have a request of their own. The last number is 0 because no extra item is used.
  EXPECT_EQ(Sent(1149), (Practice::Bytes{U8(2), I64(target), I16(0)}));
  EXPECT_EQ(Card()->GetCardID(), 23101);
  // The first card and the reborn jewel: the rebirth was paid with items and used up no card.
  EXPECT_EQ(YRCacheManager::GetBagDataModel().GetCardsCount(), 2);
  Run(3s);
  Picture("reborn-jewel");
  TapAndWait("spt_go");
  EXPECT_FALSE(IsOpen("YRRebornResultLogic") || IsOpen("YRBagRootLogic"));
}

TEST_F(CardWorkTest, WhoLeavesTheRebirthOfAJewelIsBackInTheBag) {
  Add(target, 23001, 2, 40);
  TapTab("btn_tab_2", "btn_right");
  EXPECT_FALSE(IsOpen("YRBagRootLogic"));
  TapAndWait("btn_quit");
  EXPECT_TRUE(IsOpen("YRBagRootLogic") && !IsOpen("YRRebornEquipLogic"));
  EXPECT_TRUE(Sees("Rebirth")) << "on the same tab";
}

TEST_F(CardWorkTest, TheLastRebirthOfAJewelKeepsItsLevel) {
  Add(target, 23401, 2, 60);
  // She does hold the item 1113, so the box is not refused for want of it but because this rebirth
  // leaves the level alone anyway.
  server.world.Get<Practice::Items>().all = {{1, 1112, 99}, {2, 1113, 1}};
  OpenRebirth(YRDefine::UIView::UIReborn2);
  TapAndWait("checkbox_01");
  EXPECT_TRUE(Sees("leaves the level as it is"));
  EXPECT_FALSE(Find<CZAVBtn>("checkbox_01").GetIsSelected());
  TapAndWait("btn_reborn");
  EXPECT_EQ(Sent(1149), (Practice::Bytes{U8(2), I64(target), I16(0)}));
  EXPECT_EQ(Card()->GetCardLevel(), 60);
  EXPECT_NE(Card()->GetRebornSkillId(), 0);
}

TEST_F(CardWorkTest, ResultsWithoutACardCloseAtOnce) {
  // No parameter was set, so there is no card to show, and the window has to close instead of
  // reading one.
  Open(YRDefine::UIView::strength_result);
  EXPECT_FALSE(IsOpen("YRStrengthResultLogic"));
  Open(YRDefine::UIView::reborn_result);
  EXPECT_FALSE(IsOpen("YRRebornResultLogic"));
}

}  // namespace
