#include <utility>

#include "engine/nodes/Stage.h"
#include "module/battle/YRFightManager.h"
#include "tests/GameTest.h"

namespace {

using testing::ElementsAre;

/// A playback without its screen.
struct PlaybackTest : GameTest {
  std::shared_ptr<CZAVNode> stage = std::make_shared<CZAVNode>();

  static FightCard Card(int place, int base, int combo = 0, int own = 0, int opposing = 0) {
    FightCard card{.uuid = place, .id = 3002, .value = base + combo + own - opposing, .base_value = base};
    const auto skills = [](int value) {
      return value ? std::optional(FightSkills{value, {}}) : std::nullopt;
    };
    card.combo = skills(combo);
    card.own = skills(own);
    card.opposing = skills(opposing);
    return card;
  }
  static FightSide Side(int leader, const std::vector<FightCard>& cards, int partner = 0) {
    FightSide side{.type = 1, .name = "Lady Wen", .base_value = leader, .wife_base_value = partner};
    if (partner) side.wife_name = "Lord Shen";
    side.total_value = leader + partner;
    for (const FightCard& card : cards) {
      side.team.cards[++side.team.count] = card;
      side.total_value += card.value;
    }
    return side;
  }

  /// The values on show, one for each side that has somebody on the field.
  std::vector<std::string> Plates() const {
    std::vector<std::string> values;
    for (const NodePtr& node : stage->GetChildren())
      if (dynamic_cast<const FightUtils::ValuePlate*>(node.get()))
        values.push_back(node->GetChildren().back()->GetShownText());
    return values;
  }
  /// The labels that tell the place of whoever is on the field: "2/5".
  std::vector<std::string> Places() const {
    std::vector<std::string> places;
    for (const NodePtr& node : stage->GetChildren())
      if (const std::string text = node->GetShownText(); text.find('/') != text.npos) places.push_back(text);
    return places;
  }
};

TEST_F(PlaybackTest, WhatIsLeftIsTheDifferenceOfTheTotals) {
  const FightReport reports[]{
      {.attacker = Side(100, {Card(1, 300), Card(2, 50)}), .defender = Side(120, {Card(1, 90)}, 60)},
      {.attacker = Side(10, {Card(1, 20, 5, 5, 3)}), .defender = Side(500, {Card(1, 90), Card(2, 90)})},
      {.attacker = Side(100, {}), .defender = Side(100, {})},
      {.attacker = Side(900, {}), .defender = Side(100, {Card(1, 0), Card(2, 100), Card(3, 100, 50)}, 70)},
  };
  for (const FightReport& report : reports) {
    stage->RemoveAllChildren();
    The<Stage>().Windows().AddChild(stage);
    YRFightManager playback(report, *stage);
    const Script script = playback.StartFight();
    for (int seconds = 0; script.IsRunning() && seconds < 120; ++seconds) Run(1s);

    const int difference = report.attacker.total_value - report.defender.total_value;
    const FightSide& winner = difference > 0 ? report.attacker : report.defender;
    const std::string place = Places()[difference > 0 ? 0 : 1];
    const std::vector<Fighter> lineUp = LineUp(winner);
    ASSERT_THAT(Plates(), testing::SizeIs(1)) << "the loser has nobody left";
    std::int64_t left = std::stoll(Plates().front());
    for (std::size_t i = std::stoul(place); i < lineUp.size(); ++i) left += lineUp[i].value;
    EXPECT_EQ(left, std::abs(difference));
    stage->RemoveFromParent();
  }
}

TEST_F(PlaybackTest, ACardsValueIsMadeBeforeItsEyes) {
  const FightReport report{.attacker = Side(100, {Card(1, 100, 150, 50, 30)}), .defender = Side(400, {})};
  The<Stage>().Windows().AddChild(stage);
  YRFightManager playback(report, *stage);
  const Script script = playback.StartFight();
  std::vector<std::string> rests;  // what the newest plate shows for at least a third of a second
  std::string shown;
  for (int since = 0; script.IsRunning() && rests.size() < 8;) {
    Run(20ms);
    const std::string now = Plates().back();
    since = std::exchange(shown, now) == now ? since + 1 : 0;
    if (since == 16) rests.push_back(now);
  }
  EXPECT_THAT(rests, ElementsAre("400", "300", "100", "250", "300", "270", "0", "30"));
}

TEST_F(PlaybackTest, AReportMayBeNewerThanTheTables) {
  FightCard unknown = Card(1, 100, 20, 20);
  unknown.id = 99'999;
  unknown.combo->ids = {"99998", "x", ""};
  unknown.own->ids = {"99997"};
  FightCard prince = Card(2, 100);
  prince.uuid = 0;
  prince.prince = {"Little Jun", 7, {"99996", "", "201"}};
  FightReport report{.attacker = Side(10, {unknown, prince}), .defender = Side(1000, {}, 5)};
  report.defender.type = 0;
  report.defender.id = 99'995;
  The<Stage>().Windows().AddChild(stage);
  YRFightManager playback(report, *stage);
  const Script script = playback.StartFight();
  for (int seconds = 0; script.IsRunning() && seconds < 60; ++seconds) Run(1s);
  EXPECT_FALSE(script.IsRunning());
  EXPECT_EQ(Places().front(), "3/3");
}

TEST_F(PlaybackTest, AValueCountsInTenSteps) {
  const auto plate = std::make_shared<FightUtils::ValuePlate>(100, Seat{true});
  The<Stage>().Windows().AddChild(plate);
  const auto counted = [&](int from, int to) {
    std::vector<std::string> values;
    plate->Count(from, to);
    for (int i = 0; i < 300; ++i) {
      loop.Step(2);
      const std::string now = plate->GetChildren().back()->GetShownText();
      if (values.empty() || values.back() != now) values.push_back(now);
    }
    return values;
  };
  EXPECT_THAT(counted(100, 250),
              ElementsAre("100", "115", "130", "145", "160", "175", "190", "205", "220", "235", "250"));
  EXPECT_THAT(counted(250, 100),
              ElementsAre("250", "235", "220", "205", "190", "175", "160", "145", "130", "115", "100"));
}

}  // namespace
