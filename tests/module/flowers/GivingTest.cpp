/*
 * Follows a gift of flowers from the stall to the message that sends it, for players and for
 * characters of the story. A test takes a flower, names a receiver and a number, and presses
 * btn_give; the screen then corrects the input, refuses with a notice, asks about the price or
 * sends. Flowers from the bag go out as 1248, bought ones as 1247 and those for characters as
 * 1509. Other tests cover the list of friends, the portraits and the guide to the first gift.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVTextField.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/CZAVDataGrid.h"
#include "framework/TouchDispatcher.h"
#include "module/flowers/Doors.h"
#include "module/flowers/FlowerGift.h"
#include "module/flowers/Views.h"
#include "practice/friends/People.h"
#include "protocol/requests/Friends.h"
#include "tests/PalaceTest.h"
#include "util/screens/Jumps.h"

namespace {

/// She has twelve peonies, the fourth flower of the stall, and six sprigs of jasmine, the second one for the
/// characters of the story.
struct GivingTest : PalaceTest {
  void OpenStall() { Open(YRDefine::UIView::flower); }
  // Takes the place in the stall, as in btn_use_N, and not the item: 4 is the peony, item 1028.
  void Take(int flower) {
    OpenStall();
    TapAndWait("btn_use_" + std::to_string(flower));
  }
  void TakeForTheStory(int flower) {
    OpenStall();
    TapAndWait("btn_tab_1");
    TapAndWait("btn_use_" + std::to_string(flower));
  }
  const std::string& Number() { return Find<CZAVTextField>("tfd_num").GetString(); }
  // Adds up all three ways of giving, so that 0 proves that no gift went out by any of them.
  int Requests() const { return server.Count(1247) + server.Count(1248) + server.Count(1509); }
};

TEST_F(GivingTest, AFriendGetsFlowersOfTheBag) {
  Take(4);
  TapAndWait("btn_friend");
  TapAndWait("btn_select");
  // Raises the number from 1 to 2. The refusal below must keep it, and the bag then falls from 12
  // to 10.
  Tap("btn_buy_plus");
  Type("txf_whisper", "For the tea.");
  server.Refuse(1248, 101);
  TapAndWait("btn_give");
  EXPECT_EQ(Number(), "2") << "after a refusal all stands as it was";
  server.TakeOrder("allow 1248");
  TapAndWait("btn_give");
  EXPECT_EQ(Sent(1248), (Bytes{Text("Lady Wen"), I16(1028), I32(2), Text("For the tea.")}));
  EXPECT_FALSE(IsOpen("YRFlowerGivenLogic") || IsOpen("YRFlowerLogic"));
  EXPECT_TRUE(Sees("Petals over the palace") && Sees("Lan Yue sends Lady Wen flowers: Peony"));
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(1028), 10);
  EXPECT_EQ(YRCacheManager::GetFriendsAndEnemiesCacheModel().GetFriendsInfoByName("Lady Wen")->meili, 260);
}

TEST_F(GivingTest, WhatIsMissingIsSaid) {
  // 0 and 10000 lie just outside the range, and 1a must not pass as 1. 13 is within the range but
  // one more than the twelve peonies in the bag. Lan Yue is the player herself.
  const struct {
    std::string_view number, receiver, notice;
  } cases[]{{"0", "Mei", "between 1 and 9999"},       {"1a", "Mei", "between 1 and 9999"},
            {"", "Mei", "between 1 and 9999"},        {"10000", "Mei", "between 1 and 9999"},
            {"1", "", "Who are the flowers for"},     {"1", "Lan Yue", "Flowers for yourself"},
            {"13", "Mei", "You don't have that many"}};
  for (const auto& [number, receiver, notice] : cases) {
    SCOPED_TRACE(notice);
    Take(4);
    Find<CZAVTextField>("txf_lover").SetString(receiver);
    Type("tfd_num", number);
    TapAndWait("btn_give");
    EXPECT_TRUE(Sees(notice));
    YRUtils::BackToMainLogic();
    // The first four cases expect the same notice. One still on the screen from the round before
    // would let the next case pass unproved, so it gets time to go.
    Run(3s);
  }
  EXPECT_EQ(Requests(), 0);
}

TEST_F(GivingTest, AWrongNumberBecomesOneAndCanThenBeGiven) {
  Take(4);
  Type("txf_lover", "Mei");
  Type("tfd_num", "-2");
  TapAndWait("btn_give");
  EXPECT_EQ(Number(), "1");
  // One is the lowest number, so the minus button leaves it alone.
  Tap("btn_buy_minus");
  EXPECT_EQ(Number(), "1");

  // The touch on btn_give also ends the input, which turns the 0 into 1. That same touch must not
  // go on to give the flower, even when held for a second; only the separate tap further down
  // sends it.
  Type("tfd_num", "0");
  const Point button = Find("btn_give").ConvertToWorldSpace({20, 20});
  TouchDispatcher finger;
  Run(500ms);
  finger.TouchDown(button);
  Run(1s);
  finger.TouchUp(button);
  Run(300ms);
  EXPECT_EQ(Requests(), 0) << "however long the finger stays on the button";

  TapAndWait("btn_give");
  EXPECT_EQ(Sent(1248), (Bytes{Text("Mei"), I16(1028), I32(1), Text("")}));
}

TEST_F(GivingTest, FlowersNoLongerSoldCanStillBeGiven) {
  const auto& goods = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define);
  constexpr int peony = 1028, lotus = 1029;
  // The rows belong to the shared configuration, hence the const_cast. The flag is set back as
  // soon as the stall is open and before any check, because a failed ASSERT_TRUE leaves the test
  // at once and would otherwise pass the change on to later tests.
  const auto sell = [&](int on) {
    for (const int flower : {peony, lotus}) const_cast<MallRow&>(goods[flower]).up = on;
  };
  sell(0);
  OpenStall();
  sell(1);
  // She has peonies but no lotus, so only the peony keeps its row, and without a price since it
  // can't be bought.
  EXPECT_TRUE(Sees("Peony") && !Sees("Lotus"));
  CZAVDataGrid* const row = CZAVDataGrid::Around(Find("btn_use_4"));
  ASSERT_TRUE(row);
  EXPECT_FALSE(PartOf(*row, "node_realprice")->GetIsVisible());
}

TEST_F(GivingTest, ABouquetIsBoughtForTheReducedPrice) {
  Enter();
  // Five flowers at 12 make the 60 of the first question. The push below lowers the price to 10
  // while the question is open, and it must then say 50.
  YRCacheManager::GetMallCacheModel().SetRebateInfo({{"1029_1", 12}});
  Take(5);
  Type("txf_lover", "Mei");
  Type("tfd_num", "5");
  TapAndWait("btn_give");
  EXPECT_TRUE(Sees("for 60 yuanbao"));
  TapAndWait("btn_cancel");
  EXPECT_EQ(Requests(), 0);
  TapAndWait("btn_give");
  server.Push(1165, List32({{Text("1029_1"), I32(10)}}));
  Run(100ms);
  EXPECT_TRUE(Sees("for 50 yuanbao")) << "the offer has changed while she thought";
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1247), (Bytes{Text("Mei"), I16(1029), I32(5), Text("")}));
  EXPECT_FALSE(IsOpen("YRFlowerLogic"));
}

TEST_F(GivingTest, TheCardOfAPlayerSettlesWhoGetsThem) {
  Enter();
  YRUtils::OpenInteractLogic("Mei");
  Run(300ms);
  TapAndWait("btn_flower");
  TapAndWait("btn_use_4");
  // The receiver is settled by the card, so no other can be chosen from the friends.
  EXPECT_FALSE(Find<CZAVBtn>("btn_friend").GetIsEnabled());
  EXPECT_EQ(Find<CZAVTextField>("txf_lover").GetString(), "Mei");
  TapAndWait("btn_close");
  TapAndWait("btn_return");
  EXPECT_FALSE(IsOpen("YRFlowerLogic"));
  Take(4);
  EXPECT_EQ(Find<CZAVTextField>("txf_lover").GetString(), "") << "from the menu it may be anybody";
}

TEST_F(GivingTest, FriendsWhoAreNotKnownYetAreAskedFor) {
  Take(4);
  auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
  people.RemoveAll();
  // Without this flag the empty cache would be taken for the true list. With it cleared,
  // btn_friend has to ask the server first. Further down only the people are removed and the flag
  // stays, so the empty list is believed at once.
  people.SetHasQueryData(false);
  TapAndWait("btn_friend");
  EXPECT_TRUE(IsOpen("YRFlowerFriendsRootLogic") && Sees("Old Hu"));
  // A second answer arrives while the list is already open. It must not open another one, which
  // would still be there after a single btn_close.
  YRBridge::SendQueryFriendsAndEnemiesMessage_1136();  // as somebody else may
  Run(300ms);
  TapAndWait("btn_close");
  EXPECT_FALSE(IsOpen("YRFlowerFriendsRootLogic")) << "it was open once";

  people.RemoveAll();
  TapAndWait("btn_friend");
  EXPECT_TRUE(Sees("Your list of friends is still empty"));
}

TEST_F(GivingTest, FriendsMayComeAfterTheReplyOrNotAtAll) {
  Take(4);
  auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
  people.RemoveAll();
  people.SetHasQueryData(false);
  // The reply to the request now comes before the friends themselves. The screen has to wait for
  // them instead of calling the list empty at the reply.
  server.TakeOrder("pushes late");
  TapAndWait("btn_friend");
  EXPECT_TRUE(IsOpen("YRFlowerFriendsRootLogic") && Sees("Old Hu"));
  EXPECT_FALSE(Sees("Your list of friends is still empty"));
  TapAndWait("btn_close");

  people.RemoveAll();
  people.SetHasQueryData(false);
  // Now the reply is all that comes, and no friends follow. After a while the screen must stop
  // waiting and say that the list is empty.
  server.Answer(1136);
  TapAndWait("btn_friend");
  Run(1s);
  EXPECT_TRUE(Sees("Your list of friends is still empty"));
}

TEST_F(GivingTest, CharactersOfTheStoryTellHowTheyLikeThePlayer) {
  TakeForTheStory(2);
  TapAndWait("btn_give");
  EXPECT_TRUE(Sees("Who are the flowers for"));
  // Only two characters are in the answer. The third must still be shown, starting at Lv1 with
  // 0/50.
  server.Answer(1510, List32({{I16(1), I32(75), I16(15), I32(2)}, {I16(2), I32(1300), I16(99), I32(-1)}}));
  TapAndWait("btn_friend");
  EXPECT_TRUE(Sees("Lv2") && Sees("75/200") && Sees("15/99") && Sees("A cup of tea"));
  EXPECT_TRUE(Sees("LvMax") && Sees("A friend for life")) << "there is no further level";
  EXPECT_TRUE(Sees("Lv1") && Sees("0/50")) << "the third has never had a flower";

  TapAndWait("node_card_small", 3);
  EXPECT_TRUE(Sees("Will face an army") && Sees("Field Daisies") && Sees("Golden Narcissus"));
  TapAndWait("btn_close");
  // The friend for life has no btn_select, so the second such button belongs to character 3, as
  // the message confirms.
  TapAndWait("btn_select", 2);  // the friend for life wants no more
  TapAndWait("btn_give");
  EXPECT_EQ(Sent(1509), (Bytes{I16(3), I16(1052), I32(1)}));
  EXPECT_FALSE(IsOpen("YRFlowerLogic"));
}

TEST_F(GivingTest, NobodyBuysMoreFlowersThanACharacterCanLike) {
  TakeForTheStory(5);
  for (const char* button : {"btn_friend", "btn_select"}) TapAndWait(button);
  // The first press only cuts 60 down to 13 and says why. The second asks for the price of those
  // 13, which at 100 each is 1300.
  Type("tfd_num", "60");
  TapAndWait("btn_give");
  EXPECT_TRUE(Number() == "13" && Sees("More would be wasted"));
  TapAndWait("btn_give");
  EXPECT_TRUE(Sees("for 1300 yuanbao"));
}

TEST_F(GivingTest, APortraitShowsNoFlowerThatIsStillASecret) {
  // A copy, so that the new likes do not reach the shared configuration.
  NpcRow character = *ModelManager::GetJsonModel(YRDefine::JSON::npc_info).GetNpcModel(1, 1);
  character.slike = "1051_1_1,1052_1_0,1028_1_1,1055_1_1";  // the third is for players
  dynamic_cast<FlowerNpcDetail&>(Open(YRDefine::UIView::flower_npc)).SetNpcData(character);
  const auto& flowers = Find("node_like").GetChildren();
  ASSERT_EQ(flowers.size(), 2U);
  // 1052 ends in 0 and stays hidden, and 1028 is left out too. The two that remain, 1051 and 1055,
  // stand side by side without gaps for the others.
  EXPECT_EQ(flowers[0]->GetPosition().x, 125);
  EXPECT_EQ(flowers[1]->GetPosition().x, 255);
}

TEST_F(GivingTest, APortraitIsNotNamedAfterTheMapOfItsNumber) {
  const auto caption = The<Pictures>().caption;
  // Both files are called 2.png; only the folder tells a map's title from another picture.
  EXPECT_EQ(caption("MIRELOT_M_RES/image/travel/title/2.png"), "Misty Mountains");
  EXPECT_EQ(caption("MIRELOT_M_RES/image/misc_new/title/2.png"), "");
}

TEST_F(GivingTest, TheGuideLeadsToTheFirstGift) {
  Enter();
  // Exactly one flower is given, so the count of 0 at the end shows that the guide has used it up.
  server.TakeOrder("give D_1025_1");
  YRNewUserGuideManager::SetCurStep(901);
  YRNewUserGuideManager::StartGuide();
  Run(1500ms);
  // The nodes are tapped in the order in which the guide leads through the screens. Each wait lets
  // the next node appear before it is tapped.
  for (const char* node :
       {"node_dialog", "btn_flower", "btn_use_1", "btn_friend", "btn_select", "btn_give"}) {
    Picture(std::string("flowers-guide-") + node);
    Tap(node);
    Run(2s);
  }
  // The gift of the guide has its own message, 1500, and none of the usual three may go out beside
  // it.
  EXPECT_EQ(server.Count(1500), 1);
  EXPECT_EQ(Requests(), 0);
  EXPECT_TRUE(Sees("Lan Yue sends flowers to the whole palace"));
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(1025), 0);
  Tap("node_dialog");
  Run(500ms);
  EXPECT_FALSE(YRNewUserGuideManager::GetIsInUserGuideState());
}

}  // namespace
