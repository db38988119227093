/*
 * Opens the team window on the player's own team or on another player's, changes members,
 * equipment and teams by taps, and follows the differences in value that rise over it. The totals
 * the client holds are compared with a sum over the members' cards, so the two ways of reckoning
 * check each other. Changes made in the server's world reach the client on entering or with a
 * push. The place to be shown travels as a parameter that must be set before the window opens.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRTeamCacheModel.h"
#include "define/Events.h"
#include "module/bag/CardWork.h"
#include "module/team/PlayerTeam.h"
#include "practice/Goods.h"
#include "tests/PalaceTest.h"
#include "util/things/Cards.h"

namespace {

namespace Param = YRDefine::Param;

struct TeamTest : PalaceTest {
  void OpenTeam(int place = 1) {
    Enter();
    YRUtils::AddParam(Param::PreSelectedTeamRolePosIndex, place);
    Open(YRDefine::UIView::lineup);
  }
  // Gives the server's own card, to be changed in place. A client that has already entered knows
  // nothing of the change until a push tells it. An unknown id throws, so a wrong number ends the
  // test with a clear message.
  Practice::Card& Card(std::int64_t uuid) {
    for (Practice::Card& card : server.world.Get<Practice::Cards>().all)
      if (card.uuid == uuid) return card;
    throw std::runtime_error("there is no such card");
  }
  /// What the members and her plain dress are worth, as the client works it out by itself.
  static std::array<double, 4> SumOfTheTeam() {
    // Lower and upper attack come first, then lower and upper defence. Totals keeps the same
    // order, so the two arrays can be compared directly.
    std::array<double, 4> sum{40, 40, 30, 30};
    const YRTeamCacheModel& team = YRCacheManager::GetTeamCacheModel();
    // Places count from 1, and those up to the team's count must be filled, since the card found
    // there is used at once. Type 1 stands for the members; equipment is looked up with type 2.
    for (int place = 1; place <= team.GetTeamCounts(); ++place) {
      const CardPtr card = team.GetCardModelByCardTypeAndPos(1, place);
      const ValueRange attack = card->GetAttackRange(), defence = card->GetDefenseRange();
      sum = {sum[0] + attack.low, sum[1] + attack.high, sum[2] + defence.low, sum[3] + defence.high};
    }
    return sum;
  }
  static std::array<double, 4> Totals() {
    const ValueRange attack = YRUtils::GetAtkRange(), defence = YRUtils::GetDfsRange();
    return {attack.low, attack.high, defence.low, defence.high};
  }
  /// The differences that rise over the team now.
  std::vector<std::string> Changes() const {
    std::vector<std::string> texts;
    // The space before the sign belongs to the text and tells a rising difference from other texts
    // that begin with a plus or minus.
    for (const std::string& text : player.TextsInView())
      if (text.starts_with(" +") || text.starts_with(" -")) texts.push_back(text);
    return texts;
  }
};

TEST_F(TeamTest, AMemberIsReplacedAndTheDifferenceCounted) {
  OpenTeam(4);
  EXPECT_TRUE(Sees("Beauty Vermilion"));
  const auto before = Totals();
  EXPECT_EQ(before, SumOfTheTeam()) << "server and client agree";
  Tap("btn_change");
  Run(300ms);
  Tap("btn_rect_bg_shadow_1");
  Run(300ms);
  // The newcomer comes first, then the card that makes room. For an empty place the second number
  // is 0, as in the test with the fifth place.
  EXPECT_EQ(Sent(1146), (Bytes{I64(5), I64(4)}));
  EXPECT_TRUE(Sees("Captain Night Drum")) << "the same place is shown again";
  EXPECT_EQ(Totals(), SumOfTheTeam());
  // The upper attack, which rises first. A fall of 12 would give -12 and the text " -12". The sign
  // comes from the number itself, so the expected text fits only a negative difference, and that
  // is asserted first.
  const auto difference = static_cast<int>(Totals()[1] - before[1]);
  ASSERT_LT(difference, 0);
  EXPECT_THAT(Changes(), testing::ElementsAre(" " + std::to_string(difference)));
  Run(5s);
  EXPECT_THAT(Changes(), testing::IsEmpty());
  EXPECT_EQ(YRCacheManager::GetTeamCacheModel().GetTeamCounts(), 4);
}

TEST_F(TeamTest, TheCardOnShowFollowsItsLevel) {
  OpenTeam();
  // Makes sure that the number isn't on show already, or seeing it later would prove nothing.
  EXPECT_FALSE(Sees("47"));
  server.TakeOrder("raise 1 47");
  Run(100ms);
  EXPECT_TRUE(Sees("47"));
}

TEST_F(TeamTest, TheDifferenceRisesOnceWheneverTheServerTellsOfIt) {
  // Tells the server to send its pushes late, so the new values may come after the window is back.
  // The difference must still rise once.
  server.TakeOrder("pushes late");
  OpenTeam(4);
  Tap("btn_change");
  Run(300ms);
  Tap("btn_rect_bg_shadow_1");
  Run(400ms);
  EXPECT_THAT(Changes(), testing::SizeIs(1));
  Run(5s);
  // Announces the values again without a change. The difference was used up by its first showing
  // and must not rise a second time.
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
  Run(100ms);
  EXPECT_THAT(Changes(), testing::IsEmpty());
}

TEST_F(TeamTest, OnlyWhatHasChangedRises) {
  Enter();
  const auto now = Totals();
  // These are the values before the change: 3 more than now reads as a fall of 3, 5 less as a rise
  // of 5, and equal ones bring no text. The upper attack rises at once and the lower one follows
  // within 600ms.
  The<ValuesBeforeChange>().values = {now[0] + 3, now[1] - 5, now[2], now[3]};
  OpenTeam();
  EXPECT_THAT(Changes(), testing::ElementsAre(" +5"));
  Run(600ms);
  EXPECT_THAT(Changes(), testing::UnorderedElementsAre(" +5", " -3"));
  Run(1300ms);
  EXPECT_THAT(Changes(), testing::IsEmpty());
}

TEST_F(TeamTest, AnEmptyPlaceInvitesSomebodyIn) {
  OpenTeam();
  Tap("teamlist_item_5");
  Run(300ms);
  EXPECT_TRUE(Sees("Join the team"));
  Tap("btn_rect_bg_shadow_1");
  Run(300ms);
  EXPECT_EQ(Sent(1146), (Bytes{I64(5), I64(0)}));
  EXPECT_EQ(YRCacheManager::GetTeamCacheModel().GetCardModelByCardTypeAndPos(1, 5)->GetCardUUID(), 5);
  EXPECT_TRUE(Sees("Captain Night Drum")) << "the newcomer is on show";
}

TEST_F(TeamTest, EquipmentGoesOnAndOff) {
  OpenTeam(2);
  Tap("data_grid_jew");
  Run(300ms);
  EXPECT_TRUE(Sees("Put on"));
  Tap("btn_rect_bg_shadow_1");
  Run(300ms);
  // The last byte is 1 to put the piece on and 0 to take it off; the two ids before it stay the
  // same.
  EXPECT_EQ(Sent(1145), (Bytes{I64(2), I64(10), U8(1)}));
  EXPECT_EQ(Totals(), SumOfTheTeam());
  Tap("data_grid_jew");
  Run(300ms);
  EXPECT_TRUE(Sees("Plum Blossom Pin"));
  Picture("team-equipment");
  // A refused removal must leave the piece and its window where they are. Only the accepted one
  // closes the window and empties the place.
  server.Refuse(1145, 101);
  Tap("btn_unload");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YREquipmentCardRootLogic")) << "still worn";
  server.TakeOrder("allow 1145");
  Tap("btn_unload");
  Run(300ms);
  EXPECT_EQ(Sent(1145), (Bytes{I64(2), I64(10), U8(0)}));
  EXPECT_TRUE(IsOpen("YRLineUpLogic"));
  EXPECT_EQ(YRCacheManager::GetTeamCacheModel().GetCardModelByCardTypeAndPos(2, 2), nullptr);
  EXPECT_EQ(Totals(), SumOfTheTeam());
}

TEST_F(TeamTest, TheOtherTeamsOpenAtALevel) {
  OpenTeam(3);
  Tap("btn_harem");
  Run(100ms);
  EXPECT_TRUE(Sees("open at level 35"));
  EXPECT_EQ(server.Count(1178), 0);

  server.world.Get<Practice::Player>().level = 35;
  // The level was raised in the server's world, and this push carries it to the client, which
  // decides whether the button may ask for another team.
  server.PushState(3003);
  Run(3s);
  // The button goes round: from the first team to 2, to 3 and back to 1. The window was opened on
  // the third place, but a switch shows the first, where team 3 has somebody else.
  for (const int team : {2, 3, 1}) {
    Tap("btn_harem");
    Run(300ms);
    EXPECT_EQ(Sent(1178), U8(team));
    EXPECT_EQ(YRCacheManager::GetTeamCacheModel().GetCurHaremId(), team);
    EXPECT_EQ(Totals(), SumOfTheTeam());
    EXPECT_EQ(Sees("Consort Jade Lantern"), team != 3) << "its first place is shown";
  }
}

TEST_F(TeamTest, WhatACardCanDoDependsOnIt) {
  struct Case {
    int id, level;
    std::string_view seen, unseen;
  };
  for (const Case& one :
       {Case{4305, 80, "btn_jinjie", "btn_reborn"}, Case{4005, 50, "btn_reborn", "btn_jinjie"},
        Case{1999, 1, "btn_reborn", "btn_strengthen"}}) {
    Card(1).id = one.id;
    Card(1).level = static_cast<std::int16_t>(one.level);
    Enter();
    // Carries the changed card to a client that may have entered in an earlier round.
    server.PushState(3023);
    Run(100ms);
    OpenTeam();
    EXPECT_NE(player.Find(one.seen), nullptr) << one.id;
    EXPECT_EQ(player.Find(one.unseen), nullptr) << one.id;
    // Closed at the end of a round, so that the next one builds its buttons for the new card.
    Tap("btn_close_teamlogic");
    Run(300ms);
  }
}

TEST_F(TeamTest, AnotherPlayersTeamIsOnlyLookedAt) {
  Enter();
  const int locks = YRUtils::GetTouchLockDepth();
  const Bytes dress{U8(3), I32(33001), I16(5), I16(0)};
  const Bytes first{U8(1),     U8(1),    I32(4005), I16(30),       I16(1011),
                    I16(4011), I32(500), I32(800),  List8({dress})};
  const Bytes second{U8(2), U8(1), I32(3002), I16(25), I16(0), I16(9999), I32(401), I32(600), List8({})};
  server.Push(1072, Text("Lady Wen"), List8({first, second}));
  Run(300ms);
  // The total is added up from the two members: 500 + 401 is 901, and 800 + 600 is 1400.
  EXPECT_TRUE(Sees("901-1400") && Sees("Kind Word"));
  EXPECT_FALSE(Sees("Team defence") && Sees("Replace"));
  Picture("team-of-another");
  Tap("teamlist_item_2");
  Run(100ms);
  EXPECT_TRUE(Sees("Beauty Vermilion") && Sees("901-1400"));
  // A tap on another player's card must put nothing over the window, as the close button has to be
  // within reach right after it.
  Tap("node_rolecard_info");
  Tap("btn_close_2");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRLineUpLogic"));
  // Compared with the depth before the window opened, so a lock that is left behind or released
  // twice would show.
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), locks) << "the others take touches again";
}

TEST_F(TeamTest, ALookAtAnotherTeamLeavesTheOwnAsItIs) {
  OpenTeam(4);
  server.Push(
      1072, Text("Lady Wen"),
      List8({Bytes{U8(1), U8(1), I32(4005), I16(30), I16(0), I16(0), I32(500), I32(800), List8({})}}));
  Run(300ms);
  EXPECT_TRUE(Sees("Academician Slow Ink")) << "her first card, though the fourth was on show";
  // Closes the other team and then replaces a member of the own one. The fourth place must have
  // been kept meanwhile, or the newcomer would go elsewhere.
  for (const std::string_view button : {"btn_close_2", "btn_change", "btn_rect_bg_shadow_1"}) {
    Tap(button);
    Run(300ms);
  }
  EXPECT_TRUE(IsOpen("YRLineUpLogic") && Sees("Captain Night Drum")) << "still the fourth place";
}

TEST_F(TeamTest, AGuidedPlayerHearsOfHerFirstCombination) {
  // Done before entering, so the pair is complete when the client first hears of its cards.
  Card(2).id = 5004;  // the Silver Bell to the first one's Jade Lantern
  Enter();
  auto& guide = The<YRNewUserGuideManager::Progress>();
  guide = {.isInGuide = true, .step = 20};
  OpenTeam();
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRCombSkillEnabledLogic"));
  EXPECT_TRUE(Sees("Lantern and Bell:With Chief Eunuch Silver Bell"));
  EXPECT_THROW(Tap("btn_close_2"), CannotDo) << "it is still coming in";
  Run(500ms);
  Picture("team-combination");
  Tap("btn_close_2");
  Run(100ms);
  EXPECT_FALSE(IsOpen("YRCombSkillEnabledLogic"));
  // Closing takes the parameter away, so the same combination isn't announced again.
  EXPECT_EQ(YRUtils::GetParam(YRDefine::Param::new_enabled_combskill), nullptr);
}

}  // namespace
