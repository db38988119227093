/*
 * Plays the world boss screen with a simulated player against a practice server and checks what
 * she sees, which windows are open and which requests went out. A test sets up the player and the
 * clock, opens the screen and then pushes hand-built messages: a whole battle state, a single hit
 * or a reward. Time passes only through calls such as Run, so a pushed message or a tap needs one
 * before its effect is looked for. The practice server also lets others hit the boss meanwhile, so
 * its health moves without the player.
 */
#include "common/ServerTime.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/DigitStrip.h"
#include "module/boss/BossScreen.h"
#include "module/boss/Doors.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"
#include "util/things/Cards.h"

namespace {

// The parts of a battle message that tests vary. The defaults describe a battle with ten minutes
// to go, 250'000 of the 1'000'000 health in Battle lost, nobody resting and nothing bought.
struct BossState {
  int endsIn = 600, rests = 0;  // seconds from now
  // The health lost is a running total, not what is left.
  int lost = 250'000, revivals = 0, yuanbaoCheers = 0, familyCheers = 0;
  int mode = 0;
};

struct WorldBossTest : PalaceTest {
  // Without a family from the start: the substitute test counts on being told that she needs one.
  WorldBossTest() { server.world.Get<Practice::Player>().family = 0; }
  void OpenBoss() { Open(YRDefine::UIView::UIBoss); }
  // Builds the message field by field, so order and widths must stay as the client reads them. The
  // relative seconds become absolute times here; build the message just before it is pushed, or
  // time that has passed since will be missing from them.
  static Bytes Battle(const BossState& state) {
    const std::int64_t now = YRUtils::GetCurrServerTime() / 1000;
    return {I32(now - 60),
            I32(now + state.endsIn),
            I32(2),
            U8(1),
            I32(1'000'000),
            I32(state.lost),
            U8(1),
            U8(0),
            I32(0),
            I32(0),
            I32(state.revivals),
            I32(0),
            I32(state.yuanbaoCheers),
            I32(now + state.rests),
            I32(state.familyCheers),
            U8(state.mode)};
  }
  void PushBattle(const BossState& state) {
    server.Push(3082, Battle(state));
    Run(100ms);
  }
  // The first number is the total lost so far and the second this hit alone, joined by an
  // underscore: PushHit(999'999, 9) sends "999999_9".
  void PushHit(int lost, int damage) {
    server.Push(403, U8(58), Text(std::to_string(lost) + "_" + std::to_string(damage)));
  }
  /// Where the numbers of the hits stand.
  std::vector<Point> Numbers() {
    std::vector<Point> places;
    // Only direct children are looked at, so the positions share one parent and can be compared
    // with each other.
    for (const NodePtr& node : FindLogic<ZAVUILogicExtend>("YRBossMainLogic")->GetView()->GetChildren())
      if (dynamic_cast<DigitStrip*>(node.get())) places.push_back(node->GetPosition());
    return places;
  }
  // The day is fixed so that only the hour matters. Call it before the screen is opened.
  static void SetTime(std::string_view time) {
    The<Clock>().SetDate(YRUtils::GetTimeByDate(fmt::format("2030-01-01 {}", time)));
  }
};

TEST_F(WorldBossTest, EverybodysHitsTakeItsHealthUntilItFalls) {
  OpenBoss();
  Run(1s);
  // Either will do, as others may have struck within the first second.
  EXPECT_TRUE(Sees("75%") || Sees("74%"));
  Picture("boss-1-battle");
  Run(12s);
  EXPECT_FALSE(Sees("75%") || Sees("74%")) << "others hit it meanwhile";
  // One point of 1'000'000 is left. That is shown as 0%, yet the boss still stands; it falls only
  // when the total lost reaches its whole health.
  PushHit(999'999, 9);
  Run(500ms);
  EXPECT_TRUE(Sees("0%") && Sees("Take heart"));
  PushHit(1'000'000, 1);
  Run(300ms);
  Picture("boss-2-falls");
  EXPECT_TRUE(Sees("All is quiet"));
  EXPECT_FALSE(Sees("Take heart"));
  // Messages that arrive after the fall: a newcomer, then 1553 and 1558, the numbers used for
  // paying and for ticking the box. None of them may bring the battle back.
  const std::vector<Bytes> latecomer{{Text("Lady Late"), Text(""), I32(7), U8(2)}};
  server.Push(1557, I32(1), I32(5), List32(latecomer));
  server.Push(1553);
  server.Push(1558, I32(1), U8(1));
  Run(300ms);
  EXPECT_FALSE(Sees("Lady Late")) << "nobody stands where nothing is";
  EXPECT_FALSE(player.Find("btn_boss_fire") || player.Find("btn_boss_miao")) << "nor pays to hit it";
}

TEST_F(WorldBossTest, WhoComesBackFindsTheOthersThere) {
  const auto someone = [] {
    return FindLogic<ZAVDataScrollLogicExtend>("YRBossRoleListLogic")->GetDataGridByIndex(0, 0);
  };
  OpenBoss();
  EXPECT_TRUE(someone());
  YRUtils::BackToMainLogic();
  Run(300ms);
  OpenBoss();
  EXPECT_TRUE(someone());
}

TEST_F(WorldBossTest, TheBattleGoesOnAfterALostConnection) {
  // Relies on the others' hits: within eight seconds they must change the health label. The label
  // is looked up again each time, so the check also holds after the screen was reopened.
  const auto goesOn = [this] {
    const auto before = Find("label_boss_hp").GetShownText();
    Run(8s);
    return Find("label_boss_hp").GetShownText() != before;
  };
  OpenBoss();
  EXPECT_TRUE(goesOn());
  YRUtils::TryReconnect();
  Run(2s);
  EXPECT_TRUE(goesOn());
  YRUtils::BackToMainLogic();
  // This time the connection breaks while the screen is closed, so opening it has to join the
  // battle anew.
  server.game.Cut();
  Run(5s);
  YRUtils::TryReconnect();
  Run(2s);
  OpenBoss();
  EXPECT_TRUE(goesOn());
}

TEST_F(WorldBossTest, APlaceWithoutAMedalHasItsNumber) {
  const auto fighter = [](int place) {
    return Bytes{Text("Mei"), I32(5), I32(place), I32(7), I16(40), U8(1), U8(0), Text(""), U8(0)};
  };
  // Places 20 and 21 lie on both sides of the limit: 20 still has a medal in place of its number,
  // 21 is the first written out. The other fields avoid both numbers, so they cannot satisfy the
  // checks.
  server.Answer(1556, U8(50), I32(0), U8(0), List8({fighter(20), fighter(21)}), List8({}), I32(0), I32(0));
  OpenBoss();
  TapAndWait("btn_boss_1");
  EXPECT_TRUE(Sees("21"));
  EXPECT_FALSE(Sees("20"));
}

TEST_F(WorldBossTest, WhoOnlyWatchesGetsNoReward) {
  OpenBoss();
  // Long enough for the others to bring it down without a blow from her.
  Run(100s);
  EXPECT_TRUE(Sees("All is quiet"));
  EXPECT_FALSE(IsOpen("YRCommonAcquireAwardLogic"));
}

TEST_F(WorldBossTest, TheLastBlowIsSeenBeforeItsReward) {
  OpenBoss();
  Tap("btn_boss_fire");
  // The reward comes while the fight is still playing. It has to wait through the five seconds,
  // the lost connection and the return from the fight before its window opens.
  server.Push(3083, Text("A_500"));
  Run(5s);
  EXPECT_FALSE(IsOpen("YRCommonAcquireAwardLogic"));
  SleepWithoutConnection();
  Tap("btn_pass");
  Run(500ms);
  Tap("btn_return");
  Run(2s);
  EXPECT_TRUE(IsOpen("YRCommonAcquireAwardLogic"));
  EXPECT_TRUE(Sees("*500")) << "a login has not taken it away";
}

TEST_F(WorldBossTest, RewardsThatComeTogetherAreShownTogether) {
  OpenBoss();
  // No time passes between the two, so both are waiting when the window is made.
  server.Push(3083, Text("A_500"));
  server.Push(3083, Text("A_700"));
  Run(5s);
  EXPECT_TRUE(Sees("*500") && Sees("*700"));
}

TEST_F(WorldBossTest, TwoHundredHitsASecondStayReadable) {
  OpenBoss();
  // 400 hits at 5 ms each make two seconds of 200 hits, each total one above the last.
  for (int i = 0; i < 400; ++i) {
    PushHit(300'000 + i, 1);
    Run(5ms);
  }
  const std::vector<Point> numbers = Numbers();
  // Without this the loop below would pass with no numbers to compare.
  EXPECT_GT(numbers.size(), 5);
  for (std::size_t i = 0; i < numbers.size(); ++i)
    for (std::size_t j = 0; j < i; ++j)
      EXPECT_TRUE(std::abs(numbers[i].x - numbers[j].x) > 100 || std::abs(numbers[i].y - numbers[j].y) > 27)
          << "one covers another";
}

TEST_F(WorldBossTest, ItComesAndGoesAtItsHours) {
  SetTime("11:59:00");
  OpenBoss();
  EXPECT_TRUE(Sees("12:00-12:30") && Sees("All is quiet"));
  EXPECT_FALSE(Sees("Ends in"));
  Run(65s);
  // 65 seconds after 11:59:00 it is just past 12:00:05, which leaves 29 minutes and some seconds;
  // the seconds are left out because they run.
  EXPECT_TRUE(Sees("Ends in 00:29:"));
  // Half an hour more passes 12:30, so the evening hours are announced next.
  SleepWithoutConnection(30min);
  EXPECT_TRUE(Sees("20:00-20:30") && Sees("All is quiet"));
}

TEST_F(WorldBossTest, NobodyPaysToGetUpWhoStands) {
  OpenBoss();
  PushBattle({.rests = 20});
  TapAndWait("btn_boss_fuhuo");
  EXPECT_TRUE(Sees("Get back up"));
  // Outlasts the rest of 20 seconds while the question is still open; it has to close by itself
  // before she can pay for nothing.
  Run(21s);
  EXPECT_FALSE(player.Find("btn_ok"));
  EXPECT_TRUE(Sees("back on your feet already"));
}

TEST_F(WorldBossTest, NoSubstituteIsSentIntoABattleThatHasBegun) {
  SetTime("11:59:30");
  server.world.Get<Practice::Player>().vipLevel = 7;
  OpenBoss();
  TapAndWait("btn_boss_3");
  EXPECT_TRUE(IsOpen("YRBossTipsLogic"));
  // Goes second by second and stops once the window closes, so that the notice is looked for while
  // it is still fresh. 35 seconds are enough to pass noon from 11:59:30.
  for (int i = 0; i < 35 && IsOpen("YRBossTipsLogic"); ++i) Run(1s);
  EXPECT_FALSE(IsOpen("YRBossTipsLogic"));
  EXPECT_TRUE(Sees("The fight has begun"));
}

TEST_F(WorldBossTest, AnAttackIsShownAndFollowedByARest) {
  OpenBoss();
  Tap("btn_boss_fire");
  Run(500ms);
  EXPECT_EQ(Sent(1551), I32(1));
  EXPECT_TRUE(IsOpen("YRFightLogic"));
  Tap("btn_pass");
  Run(500ms);
  EXPECT_TRUE(Sees("19352"));
  Picture("boss-3-struck");
  Tap("btn_return");
  Run(500ms);
  EXPECT_TRUE(Sees("Back on your feet in 00:00:"));
  Tap("btn_boss_fuhuo");
  Run(200ms);
  Tap("btn_ok");
  Run(1s);
  // Paying is 1553 and attacking 1551: the first attack came from the tap, the second followed the
  // payment without another tap.
  EXPECT_EQ(server.Count(1553), 1);
  EXPECT_EQ(server.Count(1551), 2) << "who pays to get up attacks at once";
}

TEST_F(WorldBossTest, BonusesAndPricesFollowWhatWasBought) {
  OpenBoss();
  // Three family cheers at 2% give 6%, one of her own gives 5%. They are added, not multiplied,
  // hence the factor 1.11 below.
  PushBattle({.rests = 45, .revivals = 2, .yuanbaoCheers = 1, .familyCheers = 3});
  EXPECT_TRUE(Sees("6% from your family") && Sees("5% from your own courage"));
  const ValueRange range = YRUtils::GetAtkRange();
  // The tiny addition keeps a product that should be whole, but comes out just below it in
  // floating point, from being cut to one less.
  EXPECT_TRUE(Sees(fmt::format("Attack: {}-{}", static_cast<int>(range.low * 1.11 + 1e-6),
                               static_cast<int>(range.high * 1.11 + 1e-6))));
  EXPECT_TRUE(Sees("00:00:29")) << "nobody rests longer than half a minute";
  EXPECT_EQ(Find("label_boss_tips").GetShownText(), "30");
  Tap("btn_boss_yb");
  Run(200ms);
  EXPECT_TRUE(Sees("for 40 yuanbao"));
}

TEST_F(WorldBossTest, TheButtonsFollowFromWhoAttacksAndWhetherSheRests) {
  // Level 4 is what ticking the box asks for; below it the tap further down would be refused.
  server.world.Get<Practice::Player>().vipLevel = 4;
  OpenBoss();
  // In mode 1 the box is ticked and btn_boss_miao stays, resting or not. In mode 2 btn_boss_fire
  // stays even during a rest. Only mode 0 changes its button with the rest.
  const struct {
    BossState state;
    std::string_view shown;
  } cases[]{{{.rests = 0, .mode = 0}, "btn_boss_fire"},
            {{.rests = 20, .mode = 0}, "btn_boss_fuhuo"},
            {{.rests = 20, .mode = 1}, "btn_boss_miao"},
            {{.rests = 0, .mode = 1}, "btn_boss_miao"},
            {{.rests = 20, .mode = 2}, "btn_boss_fire"}};
  // Checks all three buttons, so one left over from the case before is noticed as well as one that
  // is lacking.
  const auto expectOnly = [this](std::string_view shown) {
    for (const std::string_view button : {"btn_boss_fire", "btn_boss_fuhuo", "btn_boss_miao"})
      EXPECT_EQ(player.Find(button) != nullptr, button == shown) << button;
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(fmt::format("mode {}, rests {}", one.state.mode, one.state.rests));
    PushBattle(one.state);
    expectOnly(one.shown);
    EXPECT_EQ(Find<CZAVCheckBox>("btn_select").GetIsSelected(), one.state.mode == 1);
  }
  // Goes back to mode 0 without a rest, as the last case left mode 2 behind.
  PushBattle({});
  Tap("btn_select");
  Run(300ms);
  EXPECT_EQ(Sent(1558), (Bytes{I32(1), U8(1)}));
  expectOnly("btn_boss_miao");
  Tap("btn_boss_miao");
  Run(1s);
  EXPECT_EQ(server.Count(1553), 1);
  EXPECT_EQ(server.Count(1551), 1) << "what she has paid for is one attack";
}

TEST_F(WorldBossTest, ABossThatComesUpWhileSheWaitsIsEntered) {
  Enter();
  // With 1550 refused the screen opens without a battle, although the server has one.
  server.Refuse(1550, 101);
  OpenBoss();
  EXPECT_TRUE(Sees("All is quiet"));
  EXPECT_EQ(server.Count(1560), 1) << "a substitute may be ready";
  server.TakeOrder("allow 1550");
  // The pushed state is the only sign that a boss has come. The refusal must be lifted first,
  // since the screen now asks to enter again.
  PushBattle({});
  Run(300ms);
  EXPECT_FALSE(Sees("All is quiet"));
  EXPECT_TRUE(player.Find("btn_boss_fire"));
  PushHit(1'000'000, 1);
  Run(300ms);
  EXPECT_EQ(server.Count(1560), 2);
}

TEST_F(WorldBossTest, ThePalaceIsSafeOnlyWhenTheBossHasFallen) {
  for (const bool falls : {true, false}) {
    OpenBoss();
    Run(2s);
    Tap("btn_boss_fire");
    Run(500ms);
    // The fall arrives while the fight is still playing, before btn_pass leads to the result that
    // must mention it.
    if (falls) PushHit(1'000'000, 1);
    Run(100ms);
    Tap("btn_pass");
    Run(500ms);
    EXPECT_TRUE(Sees("damage."));
    EXPECT_EQ(Sees("safe again"), falls);
    YRUtils::BackToMainLogic();
    // Longer than the half minute she rests at most, so the next round can attack again.
    Run(31s);
  }
}

TEST_F(WorldBossTest, AttacksWithoutATapAreForVips) {
  OpenBoss();
  Tap("btn_select");
  Run(300ms);
  // The tap must leave the box unticked and send nothing, rather than wait for the server to
  // refuse.
  EXPECT_FALSE(Find<CZAVCheckBox>("btn_select").GetIsSelected());
  EXPECT_TRUE(Sees("VIP 4"));
  EXPECT_EQ(server.Count(1558), 0);
}

TEST_F(WorldBossTest, ASubstituteIsChosenBeforeTheBattle) {
  Enter();
  server.world.Get<Practice::Player>().vipLevel = 7;
  // She is already in the palace, so the client has to be told of the level changed on the server.
  server.PushState(3032);
  server.Refuse(1550, 101);
  OpenBoss();
  EXPECT_TRUE(Sees("All is quiet"));
  Picture("boss-4-quiet");
  Tap("btn_boss_3");
  Run(300ms);
  Tap("btn_select1");
  Run(100ms);
  EXPECT_TRUE(Sees("you need a family"));
  Tap("btn_select2");
  Picture("boss-5-substitute");
  server.Refuse(1559, 101);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_TRUE(Sees("Your purse is too light"));
  server.TakeOrder("allow 1559");
  // The choice is made anew after the refusal; this time the request is accepted, the window
  // closes and a further tap only tells that all is ready.
  Tap("btn_boss_3");
  Run(300ms);
  Tap("btn_select2");
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1559), (Bytes{I32(1), U8(0), U8(1)}));
  EXPECT_FALSE(IsOpen("YRBossTipsLogic"));
  Tap("btn_boss_3");
  Run(100ms);
  EXPECT_TRUE(Sees("Your substitute is ready"));
}

TEST_F(WorldBossTest, RankingsAndRewardsComeWithTheirReply) {
  OpenBoss();
  Tap("btn_boss_1");
  Run(300ms);
  EXPECT_TRUE(Sees("Lord Wen"));
  Picture("boss-6-players");
  Tap("btn_tab_1");
  Run(300ms);
  EXPECT_TRUE(Sees("Lotus") && Sees("No family"));
  Picture("boss-7-families");
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("Lotus")) << "and again after a login";
  Tap("btn_return");
  Run(300ms);
  // Refused after a good reply was shown once: the old rows must not stand in for the reply that
  // failed.
  server.Refuse(1556, 101);
  Tap("btn_boss_1");
  Run(300ms);
  EXPECT_FALSE(Sees("Lord Wen")) << "those may be the last boss's";
  server.TakeOrder("allow 1556");
  Tap("btn_return");
  Run(300ms);
  Tap("btn_boss_2");
  Run(300ms);
  EXPECT_TRUE(Sees("Places 4 to 10"));
  Picture("boss-8-rewards");
}

TEST_F(WorldBossTest, APriceGrowsPastWhatAnIntHolds) {
  OpenBoss();
  constexpr int most = std::numeric_limits<int>::max();
  // The rest is needed for btn_boss_fuhuo to be there at all.
  PushBattle({.rests = 20, .revivals = most, .yuanbaoCheers = most, .familyCheers = most});
  Tap("btn_boss_fuhuo");
  Run(100ms);
  // Ten for each revival, the coming one included: (2'147'483'647 + 1) * 10. Both the sum and the
  // product need more than 32 bits.
  EXPECT_TRUE(Sees("for 21474836480 yuanbao"));
}

}  // namespace
