/*
 * Handles what the player does with the servants she owns, and how she buys herself free. Requests
 * change traders in the shared Trade, and PushTrade then sends the new state. A job credits its
 * pay to the servant's profit as it starts, Collect or Release hands that profit out, and a daily
 * hook refills the working time. The end of a job and the new owner after a bought freedom come
 * through callbacks planned with Later.
 */
#include <fmt/format.h>

#include <algorithm>

#include "data/config/Servants.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/servants/Trade.h"
#include "practice/World.h"

/// The player's own servants, and her own freedom.
namespace Practice {
namespace {

constexpr std::int16_t nothingEarned = 1086;  // the error code

bool IsHers(Reply& reply, std::string_view name) {
  return reply.World<Trade>()[name].owner == reply.World<Player>().name;
}

/// She gets what the servant has earned until then.
void Release(Reply& reply, std::string_view name) {
  if (!IsHers(reply, name)) return reply.Refuse(noLongerThere);
  // The earnings are handed out before ChangeOwner, which sets the profit back to 0.
  if (const std::int32_t earned = reply.World<Trade>()[name].profit; earned > 0)
    Given(reply, fmt::format("A_{}", earned));
  ChangeOwner(reply, name, "");
  PushTrade(reply);
  reply.Add(Text(name));
}

/// A player who has bought her freedom finds a new owner after a while.
void BuyFreedom(Reply& reply) {
  const std::string& player = reply.World<Player>().name;
  const Trader& own = reply.World<Trade>()[player];
  if (own.owner.empty()) return reply.Refuse(alreadyDone);
  if (!Pay(reply, Coin::Silver, own.price)) return;
  ChangeOwner(reply, player, "");
  PushTrade(reply);
  reply.Later(90, [](Reply& later) {
    const std::string& name = later.World<Player>().name;
    // Whoever has become her owner in the meantime stays her owner.
    if (!later.World<Trade>()[name].owner.empty()) return;
    ChangeOwner(later, name, "Lady Shu");
    PushTrade(later);
  });
}

const NewDay servantsAreRested{[](Reply& reply) {
  for (auto& [name, servant] : reply.World<Trade>().all) servant.workLeft = Trader().workLeft;
  PushTrade(reply);
}};

/// The pay comes in advance.
void GiveJob(Reply& reply, std::uint8_t job, std::string_view name) {
  const ServantJobRow* const row =
      ModelManager::GetJsonModel(YRDefine::JSON::FriendEnslaveInteract).Find(job);
  if (!row) return reply.Problem("there is no such job");
  Trader& servant = reply.World<Trade>()[name];
  const std::int64_t now = The<Clock>().DateSeconds();
  if (!IsHers(reply, name)) return reply.Refuse(noLongerThere);
  // The end time decides and not job, which stays set until a PushTrade clears it.
  if (servant.jobEnds > now) return reply.Refuse(oneAtATime);
  if (servant.workLeft == 0) return reply.Refuse(enoughForToday);
  servant.job = job;
  servant.jobEnds = now + row->ninteractcd;
  // A job may take longer than the time that is left: 3600 seconds less a job of 7200 give 0, not
  // a negative rest.
  servant.workLeft = std::max(servant.workLeft - row->ninteractcd, 0);
  // Both divisions drop their remainders: a price of 2400 and a job of 7200 seconds earn 120 * 2 =
  // 240, and a job of less than an hour earns nothing.
  servant.profit += servant.price / 20 * (row->ninteractcd / 3600);
  PushTrade(reply);
  // One more than the job's length, so that PushTrade finds jobEnds in the past and ends the job.
  reply.Later(row->ninteractcd + 1, PushTrade);
  reply.Add(U8(job), Text(name), I32(servant.jobEnds));
}

void Collect(Reply& reply, std::uint8_t whose, std::string_view name) {
  constexpr int one = 1;
  auto& trade = reply.World<Trade>();
  std::int32_t silver = 0;
  // Each profit is set to 0 as it is added, so none is paid twice: 120 and 640 become A_760.
  for (const std::string& servant : trade.ServantsOf(reply.World<Player>().name))
    if (whose != one || servant == name) silver += std::exchange(trade[servant].profit, 0);
  if (whose == one && silver == 0) return reply.Withhold();  // a second tap, while the first was under way
  if (silver == 0) return reply.Refuse(nothingEarned);
  const Bytes awards = Given(reply, fmt::format("A_{}", silver));
  PushTrade(reply);
  reply.Add(awards);
}

const Answers servantAnswers{
    {1078, PushTrade}, {1081, Release}, {1082, BuyFreedom}, {1083, GiveJob}, {1086, Collect},
};

}  // namespace
}  // namespace Practice
