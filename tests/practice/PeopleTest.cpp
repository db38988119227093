#include "practice/friends/People.h"

#include <set>

#include "practice/arena/Rivals.h"
#include "tests/GameTest.h"

namespace {

TEST(PeopleTest, ANameHasOneFaceEverywhere) {
  Practice::People people;
  for (int place = 0; place < Practice::rivals; ++place) {
    const Practice::Rival rival = Practice::RivalAt(place);
    if (rival.name == "Lord Fan") EXPECT_EQ(people["Lord Fan 12"].head, rival.head) << "a namesake";
    if (people[rival.name].id == rival.id) EXPECT_EQ(people[rival.name].head, rival.head) << rival.name;
  }
  EXPECT_EQ(people["Lady Wen"].head, Practice::RivalAt(1).head) << "a friend among the rivals";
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
