#include "practice/draws/Draws.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "data/config/Cards.h"
#include "data/config/Levels.h"
#include "engine/base/Clock.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/States.h"
#include "practice/treasures/Treasures.h"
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
constexpr const Door& At(int number) { return doors[static_cast<std::size_t>(number - 1)]; }

struct Selection {
  std::array<int, 3> visits{};
  std::array<std::int32_t, 3> freeAgain{};  // in server seconds
  std::int32_t freeToday = 0;               // through the garden door
};

/// The truce is told of together with them.
Bytes Cooldowns(const Selection& selection, const Treasures& treasures) {
  constexpr int truce = 4;
  std::vector<Bytes> rows{{I16(truce), I32(treasures.truceEnd), U8(1), Text("")}};
  for (const Door& door : doors)
    rows.push_back({I16(door.number), I32(selection.freeAgain[static_cast<std::size_t>(door.number - 1)]),
                    U8(1), Text("")});
  return List8(rows);
}

/// How often she came today, and which doors she has been through at all.
Bytes Visits(const Selection& selection) {
  std::vector<Bytes> rows{{I16(garden), I32(selection.freeToday), Text("")}};
  for (const Door& door : doors)
    if (door.firstVisit != 0 && selection.visits[static_cast<std::size_t>(door.number - 1)] > 0)
      rows.push_back({I16(door.firstVisit), I32(1), Text("")});
  return List8(rows);
}

int FreeVisits(Reply& reply) {
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config)
                          .GetVipConfigModelByLevel(reply.World<Player>().vipLevel);
  return 5 + (vip ? vip->gp : 0);
}

void VisitForFree(Reply& reply, std::uint8_t number) {
  if (number < garden || number > golden) return reply.Problem("there is no such door");
  auto& selection = reply.World<Selection>();
  auto& freeAgain = selection.freeAgain[number - 1U];
  const auto now = static_cast<std::int32_t>(The<Clock>().DateSeconds());
  if (freeAgain > now || (number == garden && selection.freeToday >= FreeVisits(reply)))
    return reply.Refuse(notFreeYet);
  if (number == garden) ++selection.freeToday;
  freeAgain = now + At(number).rest;
  const std::string card = Select(reply, number);
  reply.PushState(3019);
  reply.Add(U8(number), Given(reply, card));
}

const States selectionStates{StatesFor::Login, {{3019, Cooldowns}, {3022, Visits}}};
const Answers selectionAnswers{{1141, VisitForFree}};

}  // namespace

int DoorOf(int good) {
  const auto* const door = std::ranges::find(doors, good, &Door::good);
  return door == doors.end() ? 0 : door->number;
}

std::string Select(Reply& reply, int door) {
  auto& visits = reply.World<Selection>().visits[static_cast<std::size_t>(door - 1)];
  const int stars = At(door).stars[static_cast<std::size_t>(visits++) % 4];
  reply.PushState(3022);
  const auto& held = reply.World<Cards>().all;
  int comes = 0;
  for (const CardRow& card : ModelManager::GetJsonModel(YRDefine::JSON::card_define)) {
    if (card.quality != stars || card.cid != card.tid) continue;
    if (comes == 0) comes = card.cid;
    if (std::ranges::find(held, card.cid, &Card::id) != held.end()) continue;
    comes = card.cid;
    break;
  }
  return fmt::format("C_{}_1_1", comes);
}

}  // namespace Practice
