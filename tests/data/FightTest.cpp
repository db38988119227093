/*
 * Builds battle reports byte by byte, hands them to a fight model and checks what can be read
 * back. Card nests in Side and Side in Report, then Receive turns the bytes into a pack that
 * UpdateReport consumes. The order and width of the fields here must match what the model reads,
 * so a change to one needs the same change in the other. Reports sent in turn to the same model
 * show that a new one replaces the last.
 */
#include "data/cache/YRFightCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "tests/data/StateTest.h"

namespace {

using namespace Practice;
using testing::ElementsAre, testing::IsEmpty;

struct FightTest : StateTest {
  YRFightCacheModel fight;

  void Receive(const Bytes& report) {
    ZAVByteArray pack = Body(report);
    fight.UpdateReport(pack);
  }

  // With a prince the leading id is 0, otherwise 500 + pos, so Card(2) carries 502. An empty combo
  // text makes a card without a combo.
  static Bytes Card(int pos, std::string_view combo = "", std::string_view own = "",
                    std::string_view opposing = "", std::string_view prince = "") {
    return {I64(prince.empty() ? 500 + pos : 0),
            I32(1),
            U8(pos),
            I32(4003),
            I32(900),
            I16(125),
            I16(30),
            U8(1),
            U8(0),
            I32(600),
            Text(combo),
            Text(own),
            Text(opposing),
            Text(prince)};
  }
  // Only the name and the cards vary. The lone "1401" gives a dress and leaves the wife's at 0;
  // "51#52" splits into two skills.
  static Bytes Side(std::string_view name, const std::vector<Bytes>& cards) {
    return {I32(99),      U8(1),         Text(name), I32(7),           U8(0),       Text("s_4003"), U8(3),
            Text("1401"), Text("51#52"), I32(300),   Text("Lord Wen"), I32(8),      U8(1),          Text(""),
            U8(0),        Text("none"),  I32(200),   I32(5000),        List8(cards)};
  }
  static Bytes Report(int result, const std::vector<Bytes>& cards, std::string_view awards = "") {
    return {I16('N'), U8(result), Side("Lady Lin", cards), Side("Me", {Card(1)}), Text(awards)};
  }
};

TEST_F(FightTest, AReportIsReadToItsLastField) {
  // The number before the underscore is the value, the ids after it are split at "#". So "40" has
  // no ids and "_77" has the value 0. The prince's text holds name, gender and fashions, here with
  // an empty name.
  Receive(Report(1, {Card(1, "250_3011#3012", "40", "_77"), Card(2, "", "", "", "#1#11,12")},
                 "A_5,B_6_7,C_8,D_9"));
  ASSERT_TRUE(fight.IsUpdated());
  EXPECT_EQ(fight.GetFightType(), 'N');
  EXPECT_FALSE(fight.GetIsBossFight());
  EXPECT_EQ(fight.GetDefenderName(), "Me");

  const FightSide& attacker = fight.GetReport().attacker;
  EXPECT_EQ(attacker.dress, 1401);
  EXPECT_EQ(attacker.wife_dress, 0);
  EXPECT_THAT(attacker.dress_skills, ElementsAre("51", "52"));
  EXPECT_EQ(attacker.total_value, 5000);

  // Both sides have a card at place 1; true picks the attacker's, the only one with these texts.
  const FightCard& first = *fight.GetSingleCardInfoByPos(1, true);
  EXPECT_EQ(first.combo->value, 250);
  EXPECT_THAT(first.combo->ids, ElementsAre("3011", "3012"));
  EXPECT_EQ(first.own->value, 40);
  EXPECT_THAT(first.own->ids, IsEmpty());
  EXPECT_EQ(first.opposing->value, 0);
  EXPECT_THAT(first.opposing->ids, ElementsAre("77"));

  const FightCard& second = *fight.GetSingleCardInfoByPos(2, true);
  EXPECT_FALSE(second.combo);
  EXPECT_EQ(second.prince.name, "");  // a child may still be without one
  EXPECT_EQ(second.prince.gender, 1);
  EXPECT_THAT(second.prince.fashions, ElementsAre("11", "12"));

  EXPECT_EQ(fight.GetAwardsByType('B'), "B_6_7");
  EXPECT_EQ(fight.GetAwardsByType('E'), "");
  EXPECT_THAT(fight.GetAwardsTypeCAndTypeD(), ElementsAre("C_8", "D_9"));
}

TEST_F(FightTest, AReportThatEndsTooEarlyIsNone) {
  const Bytes whole = Report(1, {Card(1, "250_3011"), Card(2)}, "A_5");
  // Tries each proper prefix, from no bytes to one byte short. The whole report goes in first each
  // time, so that the cut one has something to clear.
  for (std::size_t length = 0; length < whole.raw.size(); ++length) {
    Receive(whole);
    ASSERT_TRUE(fight.IsUpdated());
    Receive(Raw(std::string_view(whole.raw).substr(0, length)));
    ASSERT_FALSE(fight.IsUpdated()) << length;
    ASSERT_EQ(fight.GetAttackerName(), "") << length;
  }
}

TEST_F(FightTest, ADamagedReportLeavesPlacesEmpty) {
  // The count is of cards received, so the two that share place 200 both count.
  Receive(Report(0, {Card(1), Card(200), Card(200)}));
  EXPECT_EQ(fight.GetAtkTeamCounts(), 3);
  EXPECT_TRUE(fight.GetSingleCardInfoByPos(200, true));
  EXPECT_FALSE(fight.GetSingleCardInfoByPos(2, true));
  Receive(Report(0, {Card(2)}));
  EXPECT_FALSE(fight.GetSingleCardInfoByPos(1, true));  // nothing of the last battle is left
}

TEST_F(FightTest, ThePlayerWinsOnTheSideOfHerName) {
  std::string& name = YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName;
  // Result 1 means that the attacker, Lady Lin, has won. For "Me", the defender, 0 is therefore
  // the victory.
  for (const auto& [player, result, isWon] :
       {std::tuple{"Lady Lin", 1, true}, {"Lady Lin", 0, false}, {"Me", 1, false}, {"Me", 0, true}}) {
    name = player;
    Receive(Report(result, {}));
    EXPECT_EQ(fight.GetIsWon(), isWon) << player << result;
  }
}

}  // namespace
