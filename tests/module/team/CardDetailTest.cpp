/*
 * Drives the windows for one card, its skill refinement and its advance by taps against a practice
 * server. A check looks at up to three places: the texts on show, the bytes the server received
 * and the card in the client's own cache. Time moves on with Run, so a reply or a new window can
 * be expected after it and not right after a tap. The second fixture builds on the first: it has
 * cards and items given, raises one card and enters the advance window from the bag.
 */
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/bag/Doors.h"
#include "module/team/AdvanceMaterial.h"
#include "module/team/CardWindows.h"
#include "module/team/Doors.h"
#include "platform/texts/XMLManager.h"
#include "practice/Goods.h"
#include "tests/PalaceTest.h"
#include "util/screens/Jumps.h"
#include "util/things/Cards.h"

namespace {

namespace Param = YRDefine::Param;

// Asks the client's cache, so the result tells what the client has taken over and not what the
// server holds. It is null once the card has gone, as card 13 shows after an advance. Look the
// card up again after a change instead of keeping an earlier pointer.
CardPtr Owned(std::int64_t uuid) { return YRCacheManager::GetBagDataModel().GetCardItemByCardUId(uuid); }

struct CardDetailTest : PalaceTest {
  // Enters first, because the awards arrive as a server reply and need a connected client. The
  // 100ms let the client put them into its bag.
  void Give(std::string_view awards) {
    Enter();
    server.Do([&](Practice::Reply& reply) { Practice::Given(reply, awards); });
    Run(100ms);
  }
  void Show(std::int64_t card, bool withButtons = true) {
    Enter();
    YRUtils::ShowCardInfo(withButtons, Owned(card));
    Run(300ms);
  }
};

TEST_F(CardDetailTest, TellsWhatACardIs) {
  Show(1);
  EXPECT_TRUE(Sees("30/60") && Sees("2040~2550") && Sees("Kind Word：") && Sees("No pet"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_jinjie").GetIsEnabled());
  Picture("card-role");
  Tap("btn_close_rolecard");
  Run(200ms);

  Show(6);  // of two stars
  EXPECT_FALSE(Sees("Rebirth") || Sees("Refine"));
  Tap("btn_close_rolecard");
  Run(200ms);

  // Without buttons the window still describes the card, but offers nothing to do with it.
  Show(4, false);
  EXPECT_TRUE(Sees("Rebirth brings a skill"));
  EXPECT_FALSE(Sees("Strengthen") || Sees("Refine"));
  Tap("btn_close_rolecard");
  Run(200ms);
  EXPECT_FALSE(IsOpen("YRRoleCardRootLogic"));
}

// The four taps go to the list for a replacement, into another card, out of that card and back.
// The first window must then be filled with card 1 again and not with the one looked at last.
TEST_F(CardDetailTest, IsTheSameAfterALookAtOtherCards) {
  Show(1);
  for (const std::string_view button :
       {"btn_change", "node_card_small", "btn_close_rolecard", "btn_return"}) {
    Tap(button);
    Run(300ms);
  }
  EXPECT_TRUE(Sees("Consort Jade Lantern") && Sees("Refine"));
}

TEST_F(CardDetailTest, ASkillGrowsForItsBooks) {
  Show(1);
  Tap("btn_cuilian");
  Run(200ms);
  Tap("btn_radio_upgrade");
  // Owned comes before needed: four books are there and two are used. The next level counts other
  // books, hence 0/3 further down.
  EXPECT_TRUE(Sees("4/2"));
  Picture("card-refine");
  // With the refusal in force the skill must stay at 1011, so the client may not raise it before
  // the server has agreed.
  server.Refuse(1139, 101);
  Tap("btn_do");
  Run(200ms);
  EXPECT_TRUE(Sees("Your purse is too light"));
  EXPECT_EQ(Owned(1)->GetRebornSkillId(), 1011);
  server.TakeOrder("allow 1139");
  Run(2s);
  Tap("btn_do");
  Run(200ms);
  EXPECT_EQ(Sent(1139), I64(1));
  EXPECT_EQ(Owned(1)->GetRebornSkillId(), 1012);
  EXPECT_TRUE(Sees("0/3")) << "the next level needs other books";
  Run(2s);
  Tap("btn_do");
  Run(100ms);
  EXPECT_TRUE(Sees(XMLManager::GetString("not_enough_material")));
  // The refused request and the accepted one make two. The third tap sent nothing, because the
  // books were missing.
  EXPECT_EQ(server.Count(1139), 2);
  Tap("btn_cancel");
  Run(200ms);
  EXPECT_TRUE(Sees("attack +4%")) << "the window below has followed";
}

TEST_F(CardDetailTest, ACardStaysTheSameWhileThePhoneSleeps) {
  Show(1);
  Tap("btn_cuilian");
  Run(200ms);
  // The refine window stays open across the lost connection and must still follow card 1. After
  // the raise it has to ask for the next books, 0/3, and not go on showing 4/2.
  SleepWithoutConnection();
  Tap("btn_radio_upgrade");
  Tap("btn_do");
  Run(200ms);
  EXPECT_TRUE(Sees("Kind Word, Book 3") && Sees("0/3")) << "or she would pay for the same level again";
}

TEST_F(CardDetailTest, ABookReplacesTheSkill) {
  Show(9);
  Tap("btn_cuilian");
  Run(200ms);
  Tap("btn_do");
  Run(100ms);
  EXPECT_EQ(server.Count(1169), 0) << "no book is chosen";
  auto& refine = *FindLogic<SkillRefine>("YREquipSkillResetLogic");
  // Puts the chosen book straight into the window instead of picking it from a list, so the window
  // is told to refresh before its name is looked for.
  refine.targetRebornTo = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(22021);
  refine.ResetVisibleStatus();
  EXPECT_TRUE(Sees("Hidden Seam"));
  Tap("btn_do");
  Run(200ms);
  // The card's id goes out in 64 bits and the book's in 16. The skill that comes of it has the
  // book's number less 20000: 22021 brings 2021, and 21011 brings 1011 in the next test.
  EXPECT_EQ(Sent(1169), (Bytes{I64(9), I16(22021)}));
  EXPECT_EQ(Owned(9)->GetRebornSkillId(), 2021);
  // The choice is cleared with the reply, so the used book is no longer the target.
  EXPECT_EQ(refine.targetRebornTo, nullptr);
  Run(200ms);  // what the server takes may leave the bag after the reply
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(22021), 0);
}

TEST_F(CardDetailTest, ARaisedSkillIsNotReplacedUnasked) {
  // Changed before the client enters, so it learns of skill 1012 from the start.
  server.world.Get<Practice::Cards>().all[0].skill = 1012;
  Show(1);
  TapAndWait("btn_cuilian");
  FindLogic<SkillRefine>("YREquipSkillResetLogic")->targetRebornTo =
      ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(21011);
  TapAndWait("btn_do");
  // The first tap only asks. After btn_ok the raised skill 1012 gives way to 1011, a level lower.
  EXPECT_EQ(server.Count(1138), 0);
  TapAndWait("btn_ok");
  EXPECT_EQ(Owned(1)->GetRebornSkillId(), 1011);
}

TEST_F(CardDetailTest, ASkillWithoutABookLeavesItsSideEmpty) {
  server.world.Get<Practice::Cards>().all[0].skill = 4011;
  Show(1);
  Tap("btn_cuilian");
  Run(200ms);
  Tap("btn_radio_upgrade");
  Run(100ms);
  Tap("btn_do");
  Run(100ms);
  EXPECT_TRUE(Sees("highest level"));
  EXPECT_EQ(server.Count(1139), 0);
}

// Ids follow the order of the awards, which is why the three cards given by OpenAdvance are known
// as 12, 13 and 14.
struct AdvanceTest : CardDetailTest {
  /// The card that can advance is 12; 13 and 14 are the others that it takes.
  void OpenAdvance(std::string_view items) {
    Give("C_4305_1,C_4005_1,C_3003_1," + std::string(items));
    server.TakeOrder("raise 12 80");
    Run(100ms);
    ZAVUILogicExtend& bag = Open(YRDefine::UIView::bag);
    YRUtils::LeaveFor(bag, YRDefine::UIView::UIJinJie, Param::jinjie_card_info(Owned(12)));
    Run(200ms);
  }
  void Choose(int slot) {
    Tap("node_material_item", slot);
    Run(300ms);
    Tap("btn_use");
    Run(300ms);
  }
};

TEST_F(AdvanceTest, TakesItsMaterialAndGivesBackMore) {
  OpenAdvance("D_1004_80,D_1120_1");
  // The card stands at level 80 of 80. Of item 1004 the player had 3 and was given 80, so 83/80 is
  // shown, and 3 are left after the advance.
  EXPECT_TRUE(Sees("80/80") && Sees("Up to 100") && Sees("83/80") && Sees("200000"));
  Tap("btn_jinjie");
  Run(100ms);
  EXPECT_TRUE(Sees("still missing"));
  Choose(1);
  Choose(2);  // the other card is of too low a level: a letter stands in
  Choose(2);  // and may be chosen again
  const ValueRange before = Owned(12)->GetAttackRange();
  TapAndWait("btn_jinjie");
  // The first text names card 13, which is given up. The second names 3003 together with item
  // 1120, the letter that takes its place.
  EXPECT_EQ(Sent(1179), (Bytes{I64(12), Text("13"), Text("3003_1_1120")}));
  EXPECT_EQ(Owned(12)->GetCardID(), 4405);
  EXPECT_EQ(Owned(12)->GetCardAwakenSkillId(), 4021);
  EXPECT_GT(Owned(12)->GetAttackRange().low, before.low);
  EXPECT_EQ(Owned(13), nullptr);
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(1004), 3);
  // The card has changed by now, while the result window comes up later and names the skill later
  // still.
  Run(2700ms);
  EXPECT_TRUE(IsOpen("YRJinJieResult"));
  Run(3s);
  EXPECT_TRUE(Sees("Wisdom of a Thousand Scrolls"));
  Tap("node_view");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRBagRootLogic"));
  EXPECT_FALSE(IsOpen("YRJinJieLogic"));
}

TEST_F(AdvanceTest, AChosenCardThatHasGoneIsMissing) {
  OpenAdvance("D_1004_80,D_1120_1");
  Choose(1);
  Choose(2);
  // The choice was made while card 13 was there. The window must check it again on the tap, or it
  // would offer a card that the player no longer has.
  server.Do([](Practice::Reply& reply) { TakeCards(reply, {13}); });
  Run(100ms);
  TapAndWait("btn_jinjie");
  EXPECT_TRUE(Sees("still missing"));
  EXPECT_EQ(server.Count(1179), 0);
}

TEST_F(AdvanceTest, ACardFillsOnlyOneOfTwoSlots) {
  OpenAdvance("C_4005_1");  // one more
  AdvanceMaterial first = AdvanceMaterial::From("b_4005_4005_1_1_1");
  const std::vector both{first, first};
  // Set after `both` was built from copies, so both slots in there remain empty and serve as the
  // comparison.
  first.chosenCard = 13;
  const std::vector withOne{first, both[1]};
  const std::size_t all = CandidatesFor(both, 1, *Owned(12)).size();
  ASSERT_GT(all, 1U);
  // Slots count from 0 here. Card 13 sits in slot 0, so the list for slot 1 is one shorter, while
  // slot 0 still offers its own card.
  EXPECT_EQ(CandidatesFor(withOne, 1, *Owned(12)).size(), all - 1);
  EXPECT_EQ(CandidatesFor(withOne, 0, *Owned(12)).size(), all) << "she may choose it again";
}

TEST_F(AdvanceTest, FromTheCardItLeadsBackToTheCard) {
  Give("C_4305_1");
  server.TakeOrder("raise 12 80");
  Run(100ms);
  ZAVUILogicExtend& team = Open(YRDefine::UIView::lineup);
  // Declared in the condition, `left` lives until the card window has been opened, and that
  // happens only if it converts to true.
  if (const YRUtils::Departure left{team}) YRUtils::ShowCardInfo(true, Owned(12));
  Run(300ms);
  Tap("btn_jinjie");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRRoleCardRootLogic"));
  Tap("node_material_item", 2);
  Run(100ms);
  EXPECT_TRUE(Sees("None of your cards fits here"));
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(Sees("80/80") && Sees("Replace"));
  Tap("btn_close_rolecard");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRLineUpLogic"));
}

TEST_F(AdvanceTest, NothingIsSentWithoutTheSilver) {
  // Half of the 200000 needed. Both slots are filled below, so that silver is what stops the
  // advance.
  server.world.Get<Practice::Player>().silver = 100'000;
  OpenAdvance("D_1004_80,D_1120_1,D_1121_1");
  Choose(1);
  Choose(2);
  Tap("btn_jinjie");
  Run(100ms);
  EXPECT_TRUE(Sees("You need 200000"));
  EXPECT_EQ(server.Count(1179), 0);
}

TEST_F(AdvanceTest, WhoLeavesEarlyHasAdvancedAllTheSame) {
  OpenAdvance("D_1004_80,D_1120_1");
  Choose(1);
  Choose(2);
  Tap("btn_jinjie");
  Run(500ms);
  Tap("btn_return");
  // Longer than the result window takes to appear in the full course, so a delayed opening that
  // outlived its window would show up here.
  Run(4s);
  EXPECT_FALSE(IsOpen("YRJinJieResult"));
  EXPECT_TRUE(IsOpen("YRBagRootLogic"));
  EXPECT_EQ(Owned(12)->GetCardID(), 4405);
}

}  // namespace
