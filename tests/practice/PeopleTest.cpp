/*
 * Fights battles and looks up people and families by calling the practice server's own functions
 * within server.Do, with no request from the client. `her` and `people` refer to the server's
 * world itself, so a level that a test changes counts in the next battle.
 */
#include "practice/friends/People.h"

#include <set>

#include "practice/battle/Battles.h"
#include "practice/family/House.h"
#include "tests/GameTest.h"

namespace {

using namespace Practice;  // NOLINT

struct PeopleTest : GameTest {
  Practice::Player& her = server.world.Get<Practice::Player>();
  People& people = server.world.Get<People>();

  int WinsOf(int battles, const Battle& battle) {
    int won = 0;
    server.Do([&](Reply& reply) {
      for (int i = 0; i < battles; ++i) won += Fight(reply, battle).won;
    });
    return won;
  }
};

TEST_F(PeopleTest, StrengthDecidesWithALittleLuck) {
  constexpr int battles = 100;
  const struct {
    std::int16_t level;
    int least, most;
  } cases[]{{20, battles, battles}, {29, 80, battles}, {31, 10, 90}, {33, 0, 40}, {40, 0, 0}};
  // The bounds are wide where luck has a say, so that chance doesn't fail the test: against level
  // 31 anything from 10 to 90 wins of 100 will do. At levels 20 and 40 luck must change nothing.
  for (const auto& one : cases) {
    people["Lady Wen"].level = one.level;
    const int won = WinsOf(battles, {.opponent = "Lady Wen"});
    EXPECT_TRUE(won >= one.least && won <= one.most) << "of level " << one.level << ": " << won;
  }
}

TEST_F(PeopleTest, AStrongerCardWinsWhatWasLost) {
  people["Lady Wen"].level = 35;
  EXPECT_EQ(WinsOf(20, {.opponent = "Lady Wen"}), 0);
  // The opponent keeps level 35, so the turn from no win to 20 of 20 comes from the cards alone.
  for (Card& card : server.world.Get<Cards>().all) card.level = static_cast<std::int16_t>(card.level + 30);
  EXPECT_EQ(WinsOf(20, {.opponent = "Lady Wen"}), 20);
}

TEST_F(PeopleTest, ANewPlayerWinsHerFirstBattles) {
  BeginAnew(her, server.world.Get<Cards>(), server.world.Get<Items>());
  // One card is all she has, so the wins below don't lean on the stronger ones of the usual world.
  server.world.Get<Cards>().all = {{.uuid = 1, .id = 3001, .places = "1,0,0"}};
  server.Do([&](Reply& reply) {
    int won = 0;
    for (const Person& one : FairOpponents(reply, people.all))
      won += Fight(reply, {.opponent = one.name}).won;
    EXPECT_GE(won, 3);
    EXPECT_TRUE(Fight(reply, {.card = 1003}).won) << "somebody of the story";
  });
}

TEST_F(PeopleTest, AFamilyKnowsItsMembers) {
  server.Do([&](Reply& reply) {
    for (const Family& family : FamiliesByPower(reply)) {
      EXPECT_EQ(people[family.leader].family, family.id) << family.name;
      const House house(family.id);
      // The house has one member more than `people.all` counts for the family, hence the 1 taken
      // off.
      EXPECT_EQ(std::ssize(house.members) - 1, std::ranges::count(people.all, family.id, &Person::family))
          << family.name;
    }
  });
}

TEST_F(PeopleTest, StrangersDifferByTheirNames) {
  std::set<std::string> faces;
  for (const char* name : {"Willow Song", "Night Heron", "Third Aunt", "Lord Longbeard", "Lord Nobody"})
    faces.insert(people[name].head);
  // The set keeps equal faces once. Of five names at least four faces must differ, so a single
  // coincidence is allowed.
  EXPECT_GT(faces.size(), 3u);
  EXPECT_EQ(people["Lord Longbeard"].gender, 1);
}

}  // namespace
