/*
 * Plays the palace fight against a practice server: the list of officials, the search by name, and
 * the encounter with its intrigues and its challenge. The tests prepare what the server will
 * answer, open a screen, tap buttons by name and let time run, then check what was sent and what
 * can be seen. OpenFight leads to the list, while Meet goes past it straight to an encounter.
 * Answers for the list have to be set before OpenFight, because opening the screen already asks
 * for 1202.
 */
#include "data/cache/GuideProgress.h"
#include "define/Events.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/intrigues/Doors.h"
#include "module/intrigues/PalaceRival.h"
#include "module/palace/PalaceMap.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"

namespace {

using Practice::Bytes;
namespace Param = YRDefine::Param;

struct PalaceFightTest : PalaceTest {
  Practice::Player& her = server.world.Get<Practice::Player>();

  void OpenFight() {
    Open(YRDefine::UIView::UIPalaceFight);
    Run(200ms);
  }
  /// Over the main scene, with the first official of the practice palace who can be fooled by anything.
  void Meet(std::string_view name = "Lady Wen") {
    Enter();
    PalaceRival rival{};
    rival.roleName = name;
    rival.lv = 32;
    rival.rank = 5;
    // The encounter takes its opponent from this parameter, so it has to be set before the screen
    // opens.
    YRUtils::AddParam(Param::palace_fight_challenge_player, rival);
    Open(YRDefine::UIView::UIPalaceFightEncounter);
  }
  // The first tap only brings up the intrigue, and btn_sure carries it out. The time between them
  // lets that button appear, and the second afterwards lets the reply arrive and show.
  void Intrigue(std::string_view button) {
    Tap(button);
    Run(200ms);
    Tap("btn_sure");
    Run(1s);
  }
  // One entry of the list in 1202, with its fields in the order and widths in which the client
  // reads them; a changed width would shift all that follows. Name, level, losses and the last
  // flag are what the tests vary.
  static Bytes Opponent(std::string_view name, int level, int losses = 0, bool isHopeless = false) {
    return {Text(name), U8(0),    I16(level), U8(3),  I32(10), I32(20),       I32(5),
            U8(losses), Text(""), U8(0),      I32(7), U8(1),   U8(isHopeless)};
  }
  /// By the heights at which the names stand.
  std::vector<std::string> Names() const {
    std::vector<std::string> names;
    // Names are told from other texts by their title alone, so an opponent in these tests needs to
    // be a Lady or a Lord to be counted.
    for (const std::string& text : player.TextsInView())
      if (text.starts_with("Lady ") || text.starts_with("Lord ")) names.push_back(text);
    return names;
  }
};

TEST_F(PalaceFightTest, StrongerOfficialsComeFirstAndHopelessOnesLast) {
  her.level = 50;
  // The reply comes in the wrong order on purpose. Level 71 has to move before 70, and level 90
  // has to go to the end, because the flag for hopeless outweighs the level.
  server.Answer(1202,
                List8({Opponent("Lady Z", 90, 0, true), Opponent("Lady B", 70), Opponent("Lady A", 71)}));
  OpenFight();
  EXPECT_EQ(Sent(1202), U8(5));
  EXPECT_THAT(Names(), testing::ElementsAre("Lady A", "Lady B", "Lady Z"));
  EXPECT_TRUE(Sees("Rich spoils") && Sees("Fair spoils") && Sees("No real spoils"));
}

TEST_F(PalaceFightTest, ASearchWithoutAHitSaysSo) {
  OpenFight();
  Type("txf_player_name", "Zebulon");
  TapAndWait("btn_query");
  EXPECT_TRUE(Sees("Nobody of that name"));
}

TEST_F(PalaceFightTest, ATapMarksAnOfficial) {
  server.Answer(1202, List8({Opponent("Lady A", 71), Opponent("Lady B", 70)}));
  OpenFight();
  // Rows count from 1. The button is looked up afresh at each call, so the answer doesn't rest on
  // a node from before the tap.
  const auto isMarked = [this](int row) { return Find<CZAVBtn>("btn_bg", row).GetIsSelected(); };
  TapAndWait("btn_bg", 2);
  EXPECT_TRUE(!isMarked(1) && isMarked(2));
  TapAndWait("btn_bg", 1, 600ms);
  EXPECT_TRUE(isMarked(1) && !isMarked(2));
}

TEST_F(PalaceFightTest, NobodyLosesMoreThanFiveTimesADay) {
  // Five losses and four stand on either side of the limit: the first row asks for mercy and sends
  // nothing, the second goes through to the encounter.
  server.Answer(1202, List8({Opponent("Lady A", 30, 5), Opponent("Lady B", 31, 4)}));
  OpenFight();
  Tap("spt_plunder", 1);
  Run(200ms);
  EXPECT_TRUE(Sees("Have mercy"));
  Tap("btn_ok");
  Run(200ms);
  EXPECT_EQ(server.Count(1073), 0);
  Tap("spt_plunder", 2);
  Run(200ms);
  EXPECT_EQ(Sent(1073), Text("Lady B"));
  EXPECT_TRUE(IsOpen("YRPalaceFightEncounterLogic"));
}

TEST_F(PalaceFightTest, AnOfficialIsFoundByName) {
  OpenFight();
  Picture("palace-fight");
  // The blanks around the word are there to be cut off: what is sent below is the bare "Lord".
  Type("txf_player_name", " Lord ");
  Tap("btn_query");
  Run(300ms);
  EXPECT_EQ(Sent(1213), (Bytes{U8(5), Text("Lord")}));
  EXPECT_THAT(Names(), testing::Each(testing::StartsWith("Lord")));
  Raise(YRDefine::Event::BattleAniShowFinished);
  Run(300ms);
  // One request came from opening the screen and one from the end of the battle. The search went
  // out as 1213 and doesn't count here.
  EXPECT_EQ(server.Count(1202), 2) << "after a battle the list is new";
}

TEST_F(PalaceFightTest, WhoWasFoundStaysWhenTheFirstListComesLate) {
  server.Refuse(1202, 102);
  OpenFight();
  server.TakeOrder("allow 1202");
  Type("txf_player_name", "Lord");
  TapAndWait("btn_query");
  const auto found = Names();
  EXPECT_THAT(found, testing::Each(testing::StartsWith("Lord")));
  // Ten seconds leave room for the first list to arrive after all, now that 1202 is allowed again.
  // It must not push aside the names that were found.
  Run(10s);
  EXPECT_EQ(Names(), found);
}

TEST_F(PalaceFightTest, TheReturnButtonLeadsToTheHall) {
  OpenFight();
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPromotionMultiplexLogic"));
}

TEST_F(PalaceFightTest, AfterAnIntrigueSheCantLeaveWithoutAWord) {
  Meet();
  Picture("palace-fight-encounter");
  // Kept before the intrigue, so that the price of 500 can be checked as a difference, whatever
  // she starts with.
  const int silver = her.silver;
  Intrigue("btn_rumour");
  EXPECT_EQ(Sent(1203), Text("Lady Wen"));
  EXPECT_EQ(her.silver, silver - 500);
  EXPECT_TRUE(Sees("Have you heard about Lady Wen"));
  Picture("palace-fight-rumour");
  Tap("btn_return");
  Run(200ms);
  // The button may be out of use in either of two ways: it doesn't respond to touch, or it refuses
  // touches. The check fails only if it responds and doesn't refuse.
  EXPECT_FALSE(player.Find("btn_rumour")->GetIsRespondTouch() && !player.Find("btn_rumour")->RefusesTouch());
  // The first return left the page of the rumour. This one would leave the encounter itself, so
  // she is asked first, and 1240 goes out when she agrees.
  Tap("btn_return");
  Run(200ms);
  EXPECT_TRUE(Sees("Walk away"));
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(server.Count(1240), 1);
  EXPECT_FALSE(IsOpen("YRPalaceFightEncounterLogic"));
}

TEST_F(PalaceFightTest, NobodyIsHeldAtAnEncounterForGood) {
  Meet();
  Intrigue("btn_rumour");
  Tap("btn_return");
  Run(200ms);
  server.Refuse(1240, 102);
  // The refusal of 1240 stands in both rounds. The first attempt to leave keeps the encounter
  // open, the second closes it although the server still refuses.
  for (const bool isHeld : {true, false}) {
    Tap("btn_return");
    Run(200ms);
    Tap("btn_ok");
    Run(300ms);
    EXPECT_EQ(IsOpen("YRPalaceFightEncounterLogic"), isHeld);
  }
}

TEST_F(PalaceFightTest, AnIntrigueThatFailsCanBeTriedAgain) {
  Meet("Lord Bai");  // he drinks no tea
  Intrigue("btn_empoison");
  EXPECT_TRUE(Sees("saw through it"));
  EXPECT_TRUE(IsOpen("YRTipsEmpoisonLogic"));
  Tap("btn_close_");
  Run(200ms);
  // A failed intrigue leaves the encounter as it was, so this return closes it without the
  // question and without a 1240.
  Tap("btn_return");
  Run(200ms);
  EXPECT_FALSE(IsOpen("YRPalaceFightEncounterLogic")) << "nothing has happened";
  EXPECT_EQ(server.Count(1240), 0);
}

TEST_F(PalaceFightTest, AnIntrigueTakesFiveHundredSilver) {
  // One piece short of the 500. The bound silver is emptied as well, so that it can't make up the
  // difference, and both are set before Meet enters the game.
  her.silver = 499;
  her.boundSilver = 0;
  Meet();
  Intrigue("btn_misunderstand");
  EXPECT_EQ(server.Count(1205), 0);
  EXPECT_TRUE(Sees("need more silver"));
}

TEST_F(PalaceFightTest, TheFightBeginsWhenTheEncounterHasClosed) {
  Meet();
  // A refused challenge has to leave everything as it was: the encounter stays open and no fight
  // state is set, so the same button can be tapped again.
  server.Refuse(1206, 102);
  Tap("btn_challenge");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPalaceFightEncounterLogic"));
  EXPECT_FALSE(YRUtils::GetFightState());
  server.TakeOrder("allow 1206");
  Tap("btn_challenge");
  Run(500ms);
  EXPECT_FALSE(IsOpen("YRPalaceFightEncounterLogic"));
  EXPECT_TRUE(IsOpen("YRFightLogic"));
}

TEST_F(PalaceFightTest, TheWayFromThePalaceMapLeadsBackThere) {
  Enter();
  // With this parameter set before the encounter opens, the return button leads to the palace map.
  YRUtils::AddParam(Param::palace_meta_data, {.palace = 7, .rank = 3});
  Meet();
  Tap("btn_return");
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPalaceRootLogic"));

  // The same way in, but now the encounter is closed by the return to the main scene, which must
  // not bring up the map.
  YRUtils::AddParam(Param::palace_meta_data, {.palace = 7, .rank = 3});
  Meet();
  YRUtils::BackToMainLogic();  // as after a lost connection
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRPalaceRootLogic"));
}

TEST_F(PalaceFightTest, TheGuideBringsItsOwnOpponent) {
  Enter();
  // This flag lives outside the fixture, so the test sets it back at its end. While it is set,
  // opening the fight sends no 1202, the intrigue goes out as 1220 and the challenge as 1219.
  The<YRNewUserGuideManager::Progress>().isInGuide = true;
  OpenFight();
  EXPECT_EQ(server.Count(1202), 0);
  Tap("spt_plunder");
  Run(200ms);
  Intrigue("btn_empoison");
  EXPECT_EQ(server.Count(1220), 1);
  Tap("btn_return");
  Run(200ms);
  Tap("btn_challenge");
  Run(300ms);
  EXPECT_EQ(server.Count(1219), 1);
  Raise(YRDefine::Event::BattleAniShowFinished);
  Run(300ms);
  EXPECT_EQ(server.Count(1202), 1) << "now she meets the others";
  The<YRNewUserGuideManager::Progress>().isInGuide = false;
}

}  // namespace
