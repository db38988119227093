/*
 * Shows who holds a given official rank, ordered by renown, and the player's own place among them.
 * Both lists are built afresh from `ResidentsOf` on each request, and nothing is stored. They
 * differ in length and fields: one has everybody, the other the first seven with their costumes. A
 * third answer describes a single rival.
 */
#include <algorithm>
#include <functional>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/World.h"

/// Who lives in the palaces of the official ranks.
namespace Practice {
namespace {

/// Everybody of that rank, the player too, in order of their renown.
std::vector<Person> ResidentsOf(Reply& reply, int palace) {
  std::vector<Person> all = reply.World<People>().all;
  // The list of people doesn't contain the player, so she is added under the empty name. Being
  // last, she stands behind others of equal renown, as the sort is stable.
  all.push_back(PersonOf(reply, ""));
  std::erase_if(all, [palace](const Person& one) { return one.rank != palace; });
  std::ranges::stable_sort(all, std::greater(), [&](const Person& one) { return RenownOf(reply, one); });
  return all;
}
// Counts from 1: the first resident has place 1, and 0 means that the id isn't among them.
int PlaceAmong(const std::vector<Person>& residents, std::int32_t id) {
  const auto found = std::ranges::find(residents, id, &Person::id);
  return found == residents.end() ? 0 : static_cast<int>(found - residents.begin()) + 1;
}

std::int64_t LivesThereSince(const Person& resident) {
  constexpr std::int64_t day = 86'400;
  // Made up from the id, so that a resident shows the same number of days at each request, from 0
  // to 30. Id 10'005 leaves 23, which gives 23 days ago.
  return The<Clock>().DateSeconds() - resident.id % 31 * day;
}

void RankResidents(Reply& reply, std::uint8_t palace) {
  const std::vector<Person> residents = ResidentsOf(reply, palace);
  std::vector<Bytes> rows;
  for (const Person& one : residents)
    rows.push_back({I32(one.id), I16(one.level), I32(RenownOf(reply, one)), U8(one.camp), Text(one.head),
                    Text(one.name), U8(one.gender), U8(one.vip), I32(one.family),
                    Text(FamilyName(reply, one.family)), I32(LivesThereSince(one))});
  reply.Add(U8(palace), I16(PlaceAmong(residents, reply.World<Player>().roleId)), List32(rows));
}

void ShowResidents(Reply& reply, std::uint8_t palace) {
  constexpr std::size_t seats = 7;
  const std::vector<Person> residents = ResidentsOf(reply, palace);
  std::vector<Bytes> rows;
  for (const Person& one : residents)
    if (rows.size() < seats)
      rows.push_back({I32(one.id), Text(one.name), U8(one.gender), I16(one.level), I32(RenownOf(reply, one)),
                      U8(one.camp), Text(one.head), U8(one.vip), Text(one.Costume()), I32(one.family),
                      Text(FamilyName(reply, one.family)), I32(LivesThereSince(one))});
  // Her place is counted among all residents, not just those shown, so it can be greater than 7.
  reply.Add(U8(palace), I16(PlaceAmong(residents, reply.World<Player>().roleId)), List8(rows));
}

/// The rival whom she challenges.
void ShowRival(Reply& reply, std::string_view name) {
  const Person rival = PersonOf(reply, name);
  const TeamStrength team = StrengthOf(reply, rival);
  // Sends the name back as it was asked for, not the one found.
  reply.Add(I32(rival.id), Text(name), U8(rival.gender), I16(rival.level), U8(rival.rank),
            I32(RenownOf(reply, rival)), I32(team.attackLow), I32(team.attackHigh), I32(25'000),
            Text(rival.head), U8(rival.vip), U8(rival.camp), Text(""));
}

const Answers palaceAnswers{
    {1073, ShowRival},
    {1281, RankResidents},
    {1282, ShowResidents},
};

}  // namespace
}  // namespace Practice
