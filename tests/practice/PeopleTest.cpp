#include "practice/friends/People.h"

#include <map>
#include <set>
#include <tuple>

#include "practice/arena/Rivals.h"
#include "tests/GameTest.h"

namespace {

TEST(PeopleTest, ANameHasOneFaceEverywhere) {
  Practice::People people;
  std::map<std::string, std::string_view> ofRivals;
  for (int place = 0; place < Practice::rivals; ++place) {
    const Practice::Rival rival = Practice::RivalAt(place);
    ofRivals[rival.name] = rival.head;
  }
  for (const char* name : {"Lady Wen", "Lady Shu", "Captain Rong", "Lord Fan"})
    EXPECT_EQ(people[name].head, ofRivals[name]) << name;
  EXPECT_EQ(people["Lord Fan 12"].head, ofRivals["Lord Fan"]) << "a namesake";
}

TEST(PeopleTest, TheRankingAndTheCardTellTheSameOfSomebody) {
  Practice::People people;
  for (int place = 0; place < Practice::rivals; ++place) {
    const Practice::Rival rival = Practice::RivalAt(place);
    const Practice::Person& person = people[rival.name];
    EXPECT_EQ(std::tuple(rival.id, rival.level, rival.vipLevel, rival.camp, rival.officerRank),
              std::tuple(person.id, person.level, person.vip, person.camp, person.rank))
        << rival.name;
  }
}

TEST(PeopleTest, StrangersDifferByTheirNames) {
  Practice::People people;
  std::set<std::string> faces;
  for (const char* name : {"Willow Song", "Night Heron", "Third Aunt", "Lord Longbeard", "Lord Nobody"})
    faces.insert(people[name].head);
  EXPECT_GT(faces.size(), 3u);
  EXPECT_EQ(people["Lord Longbeard"].gender, 1);
}

}  // namespace
