/*
 * Keeps the favour of people who compete, lets it grow with time and settles the player's fights
 * among them. FightIn moves favour between her and her opponent, and ContendersOf writes the list
 * for the client. Both call Grow, which also sorts, so a place read after them is up to date.
 */
#include "practice/marriage/Fray.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/battle/Battles.h"
#include "practice/friends/People.h"
#include "practice/player/Limits.h"

namespace Practice {
namespace {

Bytes FieldsOf(Reply& reply, const Contender& one) {
  const Person who = PersonOf(reply, one.name);
  const TeamStrength team = StrengthOf(reply, who);
  return {I32(who.id),          Text(who.name),  I16(who.level), U8(who.gender), I32(team.attackLow),
          I32(team.attackHigh), I32(one.favour), Text(who.head), U8(who.vip),    U8(who.camp)};
}

}  // namespace

Contender* Fray::Find(std::string_view name) {
  const auto found = std::ranges::find(contenders, name, &Contender::name);
  return found == contenders.end() ? nullptr : &*found;
}

void Fray::Join(std::string_view name, std::int32_t favour) {
  if (!Find(name)) contenders.push_back({std::string(name), favour});
}

void Fray::Leave(std::string_view name) {
  std::erase_if(contenders, [name](const Contender& one) { return one.name == name; });
}

void Fray::Grow() {
  const std::int64_t now = The<Clock>().DateSeconds();
  const auto minutes = grownAt == 0 ? 0 : (now - grownAt) / 60;
  if (grownAt == 0 || minutes > 0) grownAt = now;
  // The growth depends on the place before sorting: 1, 2 or 3 a minute, then 1 again. After ten
  // minutes the third has 30 more and the fourth 10. The player gains by fighting alone.
  for (std::size_t i = 0; i < contenders.size(); ++i)
    if (!contenders[i].name.empty()) contenders[i].favour += static_cast<std::int32_t>(minutes * (1 + i % 3));
  std::ranges::stable_sort(contenders, std::greater(), &Contender::favour);
}

int Fray::PlaceOf(std::string_view name) const {
  // A name that is not there gets the place after the last.
  return static_cast<int>(std::ranges::find(contenders, name, &Contender::name) - contenders.begin()) + 1;
}

Bytes ContendersOf(Reply& reply, Fray& fray) {
  fray.Grow();
  std::vector<Bytes> rows;
  for (const Contender& one : fray.contenders) rows.push_back(FieldsOf(reply, one));
  return List32(rows);
}

FrayResult FightIn(Reply& reply, Fray& fray, std::string_view opponent, int restType) {
  constexpr int minutesOfRest = 5;
  Contender* const other = fray.Find(opponent);
  if (!other) return reply.Refuse(noLongerThere), FrayResult();
  if (RestLeft(reply, restType) > 0) return reply.Refuse(stillResting), FrayResult();
  const Fought fight = Fight(reply, {.opponent = std::string(opponent)});
  Contender* const own = fray.Find("");
  // A defeat costs her 3 at most and no more than she has: with 2 she loses 2. A win brings her
  // the full 12, even from an opponent who has 5 and stops at 0.
  const FrayResult result{.won = fight.won,
                          .favour = fight.won ? 12 : std::min(own ? own->favour : 3, 3),
                          .battle = fight.report};
  if (own) own->favour += result.won ? result.favour : -result.favour;
  other->favour = std::max(other->favour + (result.won ? -result.favour : result.favour), 0);
  // Sorts the contenders, so own and other may point to somebody else from here on.
  fray.Grow();
  Rest(reply, restType, minutesOfRest * 60);
  return result;
}

}  // namespace Practice
