/*
 * Chooses the card that a visit to a door brings, and limits how often a visit is free. A free
 * visit is handled here from the checks to the award, while Select only names the award and leaves
 * giving it to its caller. Both take the stars from the door's repeating row of four and let
 * CardOf pick the card. Selection counts free and paid visits apart, so that paying doesn't move
 * the free row on.
 */
#include "practice/draws/Draws.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "data/config/Cards.h"
#include "data/config/Levels.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr std::int16_t notFreeYet = 8006;  // the error code
constexpr int garden = 1, silver = 2, golden = 3;

struct Door {
  int number, good;
  std::array<int, 4> stars;  // of those who come, in turn
  std::int32_t rest;         // seconds from one free visit to the next
  std::int16_t firstVisit;   // the limit that marks it, 0 for none
};
constexpr std::array doors{Door{garden, 2022, {3, 2, 3, 4}, 600, 0},
                           Door{silver, 2015, {5, 3, 4, 4}, 24 * 3600, 206},
                           Door{golden, 2023, {5, 4, 5, 6}, 72 * 3600, 217}};
// Indexes by position, so the doors must stay in the order of their numbers, from 1 without a gap.
constexpr const Door& At(int number) { return doors[static_cast<std::size_t>(number - 1)]; }

struct Selection {
  std::array<int, 3> free{}, paid{};  // visits, by the door
};

int FreeVisits(Reply& reply) {
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config)
                          .GetVipConfigModelByLevel(reply.World<Player>().vipLevel);
  return 5 + (vip ? vip->gp : 0);
}

int StarsOf(int door, int visit) { return At(door).stars[static_cast<std::size_t>(visit) % 4]; }

std::string CardOf(Reply& reply, int stars) {
  const auto& held = reply.World<Cards>().all;
  int comes = 0;
  for (const CardRow& card : ModelManager::GetJsonModel(YRDefine::JSON::card_define)) {
    if (card.quality != stars || card.cid != card.tid) continue;
    // The first card of this quality is the fallback for when she holds them all; the first one
    // that she lacks replaces it and ends the search.
    if (comes == 0) comes = card.cid;
    if (std::ranges::find(held, card.cid, &Card::id) != held.end()) continue;
    comes = card.cid;
    break;
  }
  return fmt::format("C_{}_1_1", comes);
}

void VisitForFree(Reply& reply, std::uint8_t number) {
  if (number < garden || number > golden) return reply.Problem("there is no such door");
  if (RestLeft(reply, number) > 0 || (number == garden && TimesToday(reply, garden) >= FreeVisits(reply)))
    return reply.Refuse(notFreeYet);
  if (number == garden) CountToday(reply, garden);
  Rest(reply, number, At(number).rest);
  int& visits = reply.World<Selection>().free[number - 1U];
  // This must come before visits++ below, since 0 is how the first free visit is recognised.
  if (visits == 0 && At(number).firstVisit != 0) CountForever(reply, At(number).firstVisit);
  reply.Add(U8(number), Given(reply, CardOf(reply, StarsOf(number, visits++))));
}

const Answers selectionAnswers{{1141, VisitForFree}};

}  // namespace

int DoorOf(int good) {
  const auto* const door = std::ranges::find(doors, good, &Door::good);
  return door == doors.end() ? 0 : door->number;
}

// The door must be 1 to 3: the 0 that DoorOf gives for other goods has to be sorted out before.
// The silver door brings 3, 4, 4 and then 5 stars when paid for.
std::string Select(Reply& reply, int door) {
  int& visits = reply.World<Selection>().paid[static_cast<std::size_t>(door - 1)];
  return CardOf(reply, StarsOf(door, ++visits));  // the first place is that of the first free one
}

}  // namespace Practice
