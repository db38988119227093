/*
 * Handles what the player does for the family and what changes there overnight. Gifts and sweeping
 * raise the family's funds and the player's contribution, which skills then use up, while
 * blessings cost silver. The handlers check their limits first, then take the payment, and change
 * the house last. Sweeping takes two requests, Sweep and CollectSweeping, joined by the Broom and
 * a rest of 30 seconds.
 */
#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "data/config/Family.h"
#include "practice/Answers.h"
#include "practice/family/Gains.h"
#include "practice/family/House.h"
#include "practice/family/News.h"
#include "practice/Goods.h"
#include "practice/Now.h"
#include "practice/player/Limits.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// What the members do for their family: gifts, blessings, skills and sweeping.
namespace Practice {
namespace {

using ModelManager::GetJsonModel;

constexpr int sweeping = 40, sweptToday = 57;  // the protocol's types

void GiveToFamily(Reply& reply, std::int16_t item, std::int32_t count) {
  constexpr std::int16_t jewel = 1115, treasure = 1116;
  if ((item != jewel && item != treasure) || count <= 0) reply.Problem("a gift that no family takes");
  if (!TakeItem(reply, item, count)) return;
  auto& house = reply.World<House>();
  house.funds += count * 200;
  ShowFamily(reply);
  // Three pieces of 1116 bring 600 funds and 30 contribution; three of 1115 bring the same funds
  // but 15.
  GiveContribution(reply, count * (item == treasure ? 10 : 5));
  Remember(reply, 10, "");
  TellNews(reply, NewsOf::Treasury, 2003, fmt::format("D_{}_{}", item, count));
  reply.Add(I32(house.contributionLeft), I32(house.contribution));
}

void CallBlessing(Reply& reply, std::uint8_t building) {
  auto& house = reply.World<House>();
  const auto* level = GetJsonModel(YRDefine::JSON::league_building_level).Find(building, house.level);
  if (!level) return reply.Problem("a blessing of an unknown building");
  House::Blessing& blessing = house.blessings[building];
  // Both refusals come before Pay, so a blessing that still lasts or is used up for today costs
  // nothing.
  if (blessing.until > NowInSeconds()) return reply.Refuse(blessingLasts);
  if (blessing.times >= level->active) return reply.Refuse(enoughForToday);
  if (!Pay(reply, Coin::Silver, level->vc)) return;
  ++blessing.times;
  blessing.until = NowInSeconds() + level->time;
  // Has the gains worked out again at the moment the blessing runs out.
  reply.Later(level->time, UpdateGains);
  reply.Add(U8(building), U8(blessing.times), I32(blessing.until));
}

const NewDay giftsAndBlessingsOfToday{[](Reply& reply) {
  auto& house = reply.World<House>();
  // Only the count starts again; until stays, so a blessing called late in the evening lasts past
  // midnight.
  for (auto& [building, blessing] : house.blessings) blessing.times = 0;
  for (Member& member : house.members) {
    // The others give something, too, each a little more or less every day.
    if (!member.name.empty()) member.given += member.givenToday = 10 * ((member.given / 10 + 7) % 90);
    // The player's own entry has no name and gets no invented gift, but her day moves on here as
    // well. For another member with 1200 given, 120 + 7 = 127 leaves 37 after % 90: 370 are added,
    // and become yesterday's.
    member.givenYesterday = std::exchange(member.givenToday, 0);
  }
  reply.PushState(3033);
  reply.PushState(3043);
}};

void LearnSkill(Reply& reply, std::uint8_t skill) {
  auto& house = reply.World<House>();
  int& level = house.skills[skill];
  const auto& levels = GetJsonModel(YRDefine::JSON::league_practicelevel);
  // The row of the present level holds the price. Level 0 borrows the row of level 1, so the first
  // two steps cost the same.
  const auto* now = levels.Find(skill, std::max(level, 1));
  // The row of the next level tells which level the family must have; without such a row the skill
  // is at its end.
  const auto* next = levels.Find(skill, level + 1);
  if (!next) return reply.Refuse(noneLeft);
  if (!now || next->nunionlv > house.level) return reply.Refuse(familyTooYoung);
  if (!PayContribution(reply, static_cast<std::int32_t>(now->consume))) return;
  reply.Add(U8(skill), U8(++level));
}

// Sweeping.

struct Broom {
  // Set by Sweep and cleared by CollectSweeping, so that one yard is paid for once and before the
  // next is begun.
  bool isAwardWaiting = false;
};
constexpr std::int32_t influence = 20, funds = 500, contribution = 30;  // for one yard

void Sweep(Reply& reply) {
  constexpr int most = 10;
  constexpr std::int64_t seconds = 30;
  auto& broom = reply.World<Broom>();
  if (broom.isAwardWaiting) return reply.Refuse(oneAtATime);
  if (TimesToday(reply, sweptToday) >= most) return reply.Refuse(enoughForToday);
  broom.isAwardWaiting = true;
  // Counts at the start, so a yard whose award hasn't been collected is already one of the ten.
  CountToday(reply, sweptToday);
  Rest(reply, sweeping, seconds, fmt::format("{}_{}_{}", influence, funds, contribution));
}

void CollectSweeping(Reply& reply) {
  auto& broom = reply.World<Broom>();
  if (!broom.isAwardWaiting) return reply.Refuse(alreadyDone);
  if (RestLeft(reply, sweeping) > 0) return reply.Refuse(notReadyYet);
  broom.isAwardWaiting = false;
  // A rest of 0 seconds ends the one that Sweep began.
  Rest(reply, sweeping, 0);
  auto& house = reply.World<House>();
  house.power += influence;
  house.funds += funds;
  ShowFamily(reply);
  GiveContribution(reply, contribution);
  TellNews(reply, NewsOf::Sweeping, 2008);
  reply.Add(I32(house.power), I32(house.funds), I32(house.contributionLeft), I32(house.contribution));
}

const Answers familyUpkeepAnswers{
    {1360, GiveToFamily}, {1372, CallBlessing}, {1373, LearnSkill}, {1381, Sweep}, {1382, CollectSweeping},
};

}  // namespace
}  // namespace Practice
