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
constexpr const Door& At(int number) { return doors[static_cast<std::size_t>(number - 1)]; }

struct Selection {
  std::array<int, 3> visits{};
};

int FreeVisits(Reply& reply) {
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config)
                          .GetVipConfigModelByLevel(reply.World<Player>().vipLevel);
  return 5 + (vip ? vip->gp : 0);
}

void VisitForFree(Reply& reply, std::uint8_t number) {
  if (number < garden || number > golden) return reply.Problem("there is no such door");
  if (RestLeft(reply, number) > 0 || (number == garden && TimesToday(reply, garden) >= FreeVisits(reply)))
    return reply.Refuse(notFreeYet);
  if (number == garden) CountToday(reply, garden);
  Rest(reply, number, At(number).rest);
  reply.Add(U8(number), Given(reply, Select(reply, number)));
}

const Answers selectionAnswers{{1141, VisitForFree}};

}  // namespace

int DoorOf(int good) {
  const auto* const door = std::ranges::find(doors, good, &Door::good);
  return door == doors.end() ? 0 : door->number;
}

std::string Select(Reply& reply, int door) {
  auto& visits = reply.World<Selection>().visits[static_cast<std::size_t>(door - 1)];
  const int stars = At(door).stars[static_cast<std::size_t>(visits++) % 4];
  if (At(door).firstVisit != 0 && visits == 1) CountForever(reply, At(door).firstVisit);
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
