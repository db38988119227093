/*
 * Follows the promotion hall: the ladder of palaces, fights with examiners and rank holders, the
 * salary and the daily challenges. Most tests set the practice player's rank, level or renown,
 * open the hall, and read which buttons can be tapped, what was sent and which window stands open.
 * The practice battle is ended by raising the event that closes its animation. Results and the tab
 * to open travel through shared parameters, which have to be set before the view that reads them
 * opens.
 */
#include "define/Events.h"
#include "framework/lists/RowList.h"
#include "module/intrigues/Doors.h"
#include "module/palace/PalaceChallenge.h"
#include "module/palace/PromotionHub.h"
#include "module/palace/Views.h"
#include "module/team/PlayerTeam.h"
#include "tests/PalaceTest.h"

namespace {

namespace Param = YRDefine::Param;

struct PromotionTest : PalaceTest {
  // A reference into the practice world, so a test changes the server's side with it. The client
  // hears of the change at login or through a push.
  Practice::Player& player_ = server.world.Get<Practice::Player>();

  void OpenHall() { Open(YRDefine::UIView::UIPromotion); }
  // A button that does not exist counts as one that cannot be tapped, so a false result covers
  // both hidden and blocked buttons.
  bool CanTap(std::string_view button) const {
    const NodePtr node = player.Find(button);
    return node && !node->RefusesTouch();
  }
  void EndBattle() {
    // Stands for the battle having been played to its end; the wait gives the next window time to
    // open.
    Raise(YRDefine::Event::BattleAniShowFinished);
    Run(300ms);
  }
};

TEST_F(PromotionTest, ANewLoginLeavesTheLadderWhereItStands) {
  OpenHall();
  auto* const ladder = FindLogic<ZAVScrollLogicExtend>("YRPromotionPalaceScrollLogic");
  // The count before the connection is lost shows afterwards that the ladder really was asked for
  // again. Without it an unmoved page would prove nothing, as no new data might have come.
  const int asked = server.Count(1201), page = ladder->GetCurPageIndex() + 1;
  ladder->ScrollToPage(page);
  Run(1s);
  SleepWithoutConnection();
  EXPECT_GT(server.Count(1201), asked);
  EXPECT_EQ(ladder->GetCurPageIndex(), page);
}

TEST_F(PromotionTest, WhatAPalaceOffersDependsOnRankAndLevel) {
  // Challenge and duel go together in each row and need the level of the next rank: 8 for rank 0
  // and 28 for rank 5, where one level less closes both. Examiners need a rank above 0, whatever
  // the level. At the highest rank challenge and duel close again, while the rest stays open.
  struct Case {
    std::uint8_t rank;
    std::int16_t level;
    bool challenge, duel, examiners, fight, enter, watch;
  };
  const Case cases[]{
      {0, 8, true, true, false, false, false, false},    // the lowest palace is next
      {0, 7, false, false, false, false, false, false},  // but not yet
      {5, 28, true, true, true, true, false, false},
      {5, 27, false, false, true, true, false, false},
      {1, 9, false, false, true, false, false, false},  // too young for quarrels
      {13, 66, true, true, true, true, true, true},
      {18, 100, false, false, true, true, true, true},  // the highest palace is no examiner's to give
  };
  // One login serves all rows, so each row pushes its rank and level to a client that is already
  // there and opens the hall anew.
  Enter();
  for (const Case& expected : cases) {
    SCOPED_TRACE(testing::Message() << "rank " << int{expected.rank} << ", level " << expected.level);
    player_.officerRank = expected.rank;
    player_.level = expected.level;
    server.PushState(3003);
    Run(50ms);
    OpenHall();
    EXPECT_EQ(CanTap("spt_challenge"), expected.challenge);
    EXPECT_EQ(CanTap("btn_palace_duel"), expected.duel);
    EXPECT_EQ(CanTap("btn_examine_2"), expected.examiners);
    EXPECT_EQ(CanTap("btn_palace_fight"), expected.fight);
    EXPECT_EQ(CanTap("btn_palace_enter"), expected.enter);
    EXPECT_EQ(CanTap("btn_palace_watch"), expected.watch);
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(PromotionTest, TheNextRankIsWonFromAnExaminer) {
  // The limit itself must be enough; another test uses 1999 and is turned away.
  player_.renown = 2000;  // exactly what the rank asks for
  OpenHall();
  Tap("spt_challenge");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRPromotionMultiplexLogic"));
  EXPECT_FALSE(CanTap("btn_fight")) << "she has not asked yet";
  // The examiner speaks first, and the fight button stays closed until the lines are over.
  Run(15s);
  Tap("btn_fight");
  Run(300ms);
  EXPECT_EQ(server.Count(1207), 1);
  EndBattle();
  EXPECT_TRUE(Sees("You move into: Court of Orioles") && Sees("Your new rank: Upper Seventh Grade"));
  Picture("palace-promoted");
  Tap("btn_close");
  Run(200ms);
  // The result is kept in a parameter, and opening the hall with one set shows the result window.
  // Were it left behind, the next visit would tell of the promotion again.
  EXPECT_EQ(YRUtils::GetParam(Param::promotion_result_iden), nullptr);
}

TEST_F(PromotionTest, AnExaminerSaysOneLineAfterTheOther) {
  Enter();
  // Set before opening, because the view takes the examiner's rank and difficulty from here.
  YRUtils::AddParam(Param::challenge_palace_npc_info, {.difficulty = 0, .rank = 1});
  Open(YRDefine::UIView::UIPromotionWatchActing);
  Run(2s);  // the first line has two seconds and a half
  EXPECT_TRUE(Sees("The doors of the Willow Lodge"));
  EXPECT_FALSE(Sees("Keys jingle"));
  // Three seconds in all, half a second past the change of lines.
  Run(1s);
  EXPECT_TRUE(Sees("Keys jingle"));
  Tap("btn_cancle");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPromotionMultiplexLogic"));
  EXPECT_FALSE(Sees("Not this time")) << "she has not fought";
}

TEST_F(PromotionTest, TooLittleRenownLeadsToOtherOfficials) {
  player_.renown = 1999;
  for (const char* way : {"spt_challenge", "btn_palace_duel"}) {
    OpenHall();
    TapAndWait(way);
    EXPECT_TRUE(Sees("This rank takes 2000 renown")) << way;
    EXPECT_TRUE(IsOpen("YRPromotionMultiplexLogic"));
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(PromotionTest, ALostFightOffersTwoWaysToGrowStronger) {
  Enter();
  // A result that is present but false means a lost fight; an absent one means that there was
  // none, and no window opens.
  YRUtils::AddParam(Param::promotion_result_iden, std::optional(false));
  OpenHall();
  EXPECT_TRUE(Sees("Not this time"));
  Picture("palace-not-promoted");
  Tap("btn_1");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRLineUpLogic"));
}

TEST_F(PromotionTest, ExaminersOfTheOwnRankCanBeFoughtAgainAndAgain) {
  OpenHall();
  Tap("btn_examine_2");
  Run(200ms);
  Tap("node_difficulty_3");
  Run(15s);
  // A refused fight must leave no fight state behind, or the second tap on the same button would
  // not get through. The request carries her own rank, 5, and the chosen difficulty, 3.
  server.Refuse(1209, 101);
  Tap("btn_fight");
  Run(300ms);
  EXPECT_EQ(Sent(1209), (Bytes{U8(5), U8(3)}));
  EXPECT_FALSE(YRUtils::GetFightState()) << "there is no fight";
  server.TakeOrder("allow 1209");
  Tap("btn_fight");
  Run(300ms);
  EndBattle();
  EXPECT_TRUE(IsOpen("YRPromotionMultiplexLogic"));
  // Her own rank cannot be won again, so neither a promotion nor a failure is told.
  EXPECT_FALSE(Sees("promoted") || Sees("Not this time"));
  EXPECT_TRUE(Sees("9")) << "one examiner less for today";
}

TEST_F(PromotionTest, ANewDayAndANewLevelOpenTheLadderFurther) {
  player_.level = 27;
  OpenHall();
  // Sets how many examiner fights are used today: 99 is past any limit and closes the button, and
  // 0 stands for a new day.
  const auto used = [this](int times) {
    server.Push(3022, List8({{I16(5), I32(times), Text("")}}));
    Run(300ms);
  };
  used(99);
  EXPECT_FALSE(CanTap("btn_examine_2"));
  used(0);
  EXPECT_TRUE(CanTap("btn_examine_2"));
  EXPECT_FALSE(CanTap("spt_challenge"));
  server.Push(3012, I16(28), I32(0));
  Run(100ms);
  // The new level brings up its own window, which is closed so that the hall is on top again.
  // Level 28 is what the step from rank 5 asks for.
  ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRLevelUpLogic"));
  EXPECT_TRUE(CanTap("spt_challenge"));
}

TEST_F(PromotionTest, TheLadderAsksAgainOnlyWhenTheRankChanges) {
  OpenHall();
  Tap("btn_tab_1");
  Tap("btn_tab_0");
  Run(100ms);
  EXPECT_EQ(server.Count(1201), 1);
  Tap("btn_tab_1");
  // Both sides must agree: the world supplies the next ladder, and the push tells the client that
  // its copy is old. While another tab is open the request waits, and it is sent when the ladder
  // is shown again.
  player_.officerRank = 9;
  server.Push(3029, U8(2), Text("9"));
  Run(100ms);
  EXPECT_EQ(server.Count(1201), 1) << "nobody looks at the ladder";
  Tap("btn_tab_0");
  Run(100ms);
  EXPECT_EQ(server.Count(1201), 2);
  EXPECT_TRUE(Sees("Your home") && CanTap("btn_examine_2"));
}

TEST_F(PromotionTest, ALadderThatWasRefusedIsAskedForAtTheNextVisit) {
  // A refusal must not count as a loaded ladder, or the return to the tab would send nothing.
  server.Refuse(1201, 101);
  OpenHall();
  EXPECT_FALSE(Sees("Your home"));
  server.TakeOrder("allow 1201");
  Tap("btn_tab_1");
  Tap("btn_tab_0");
  Run(200ms);
  EXPECT_TRUE(Sees("Your home"));
}

TEST_F(PromotionTest, TheSalaryIsPaidOnceADay) {
  Enter();
  const std::int64_t before = Role().GetYinliangNum();
  // Opens the hall on the salary tab, and for that reason no 1201 is sent.
  YRUtils::AddParam(Param::def_selected_idx, 1);
  OpenHall();
  EXPECT_EQ(server.Count(1201), 0) << "the ladder is not on show";
  EXPECT_TRUE(player.Find("spt_promotion_salary"));
  Tap("btn_receive");
  Run(300ms);
  EXPECT_FALSE(player.Find("spt_promotion_salary"));
  EXPECT_EQ(Sent(1208), U8(5));
  EXPECT_EQ(Role().GetYinliangNum(), before + 30'000);
  EXPECT_TRUE(Sees("Silver"));
  Tap("btn_close");
  Run(200ms);
  EXPECT_FALSE(CanTap("btn_receive"));
  player_.salaryTaken = false;  // at midnight
  server.PushState(3004);
  Run(100ms);
  EXPECT_TRUE(CanTap("btn_receive") && player.Find("spt_promotion_salary"));
}

TEST_F(PromotionTest, TheNextRankIsWonFromWhoeverHoldsIt) {
  // Strengthens a card so that the battle is won; the rank then goes from 5 to 6.
  server.world.Get<Practice::Cards>().all.front().level = 60;
  OpenHall();
  TapAndWait("btn_palace_duel");
  EXPECT_EQ(Sent(1212), U8(6));
  Picture("palace-next-rank");
  TapAndWait("spt_plunder");
  EndBattle();
  EXPECT_TRUE(IsOpen("YRPromotionMultiplexLogic"));
  EXPECT_EQ(Role().GetOfficerRank(), 6);
  EXPECT_EQ(Find("lbl_num").GetShownText(), "9") << "one challenge less for today";
}

TEST_F(PromotionTest, ChallengesFollowTheVipLevelAndWhatWasBought) {
  const auto buy = [this](int bought) {
    // The last number is the count of challenges bought; the others are of no matter here and stay
    // zero.
    server.Push(3036, U8(0), U8(0), U8(0), I32(0), I32(0), I32(0), I32(0), I32(bought));
    Run(100ms);
  };
  for (const YRDefine::View& view : {YRDefine::UIView::UIPromotion, YRDefine::UIView::UIPalaceFightPvP}) {
    Open(view);
    EXPECT_THAT(Find("lbl_num").GetShownText(), testing::EndsWith("10"));
    // The count adds up: 10 at first, 15 with VIP level 6, and 17 with two bought. Both are set
    // back at the end, so that the second view starts from 10 too.
    server.Push(3032, U8(6), I32(0), Text(""), U8(0));
    Run(100ms);
    EXPECT_THAT(Find("lbl_num").GetShownText(), testing::EndsWith("15"));
    buy(2);
    EXPECT_THAT(Find("lbl_num").GetShownText(), testing::EndsWith("17"));
    buy(0);
    server.Push(3032, U8(3), I32(0), Text(""), U8(0));
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(PromotionTest, TheServerSaysHowTheNextRankIsWon) {
  // With this answer the duel button leads to an examiner instead of the list of rank holders.
  server.Answer(1211, U8(0));
  OpenHall();
  TapAndWait("btn_palace_duel");
  EXPECT_TRUE(IsOpen("YRPromotionWatchActingLogic")) << "from an examiner, whatever she would like";
}

}  // namespace
