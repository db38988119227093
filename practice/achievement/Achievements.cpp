/*
 * Lists the player's achievements, pays the rewards for their points and finds out which ones she
 * has newly reached. `Achievements::finished` is the shared record: the consequence at the end
 * tests the rows of `watched`, adds what is reached and raises `Player::achievement`, while the
 * lists only read it. `PayReward` compares the asked points with that total and with the mark of
 * what was already paid.
 */
#include <algorithm>
#include <set>

#include "data/config/Achievements.h"
#include "data/config/Cards.h"
#include "data/config/Rewards.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/wardrobe/Costumes.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// By their ids in `achieve_events`.
struct Achievements {
  // Neither id stands in `watched`, so they are finished from the start and add no points here.
  std::set<int> finished{3001, 4004};
  bool hasBegun = false;  // what was reached before is no news
};

/// Books for them are cards of the same type, but nobody's.
auto CountCompanions(Reply& reply) {
  constexpr int companion = 1;
  return std::ranges::count_if(reply.World<Cards>().all, [](const Card& card) {
    const CardRow* const row = YRUtils::FindCardRow(card.id, card.type);
    return card.type == companion && row && row->tid != 0;
  });
}

/// Those that the practice palace watches.
struct Watched {
  int id;
  bool (*isReached)(Reply& reply);
};
// An id added here needs its row in `achieve_events`, since its points and its type are read from
// there.
const Watched watched[] = {
    {1001, [](Reply& reply) { return reply.World<Player>().level >= 10; }},
    {1002, [](Reply& reply) { return reply.World<Player>().level >= 30; }},
    {1003, [](Reply& reply) { return reply.World<Player>().level >= 60; }},
    {1004, [](Reply& reply) { return reply.World<Player>().officerRank > 0; }},
    {1007, [](Reply& reply) { return reply.World<Costumes>().all.size() >= 5; }},
    {2001, [](Reply& reply) { return CountCompanions(reply) >= 10; }},
    {2002, [](Reply& reply) { return CountCompanions(reply) >= 30; }},
};

const YRAchieveEventsJsonModel& Table() { return ModelManager::GetJsonModel(YRDefine::JSON::achieve_events); }

void ListAchievements(Reply& reply, std::uint8_t category) {
  const auto& finished = reply.World<Achievements>().finished;
  reply.Add(U8(category));
  // Category 0 gets its four counts in the answer itself; another category gets only its number
  // there, and its rows by push 3031.
  if (category == 0) {
    std::vector<Bytes> counts;
    for (int type = 1; type <= 4; ++type)
      counts.push_back({U8(type), I32(std::ranges::count_if(
                                      finished, [type](int id) { return Table()[id].type == type; }))});
    return reply.Add(List8(counts));
  }
  std::vector<Bytes> rows;
  for (const AchievementRow* row : Table().GetAllItemsByType(category))
    rows.push_back({I32(row->aid), Text(finished.contains(row->aid) ? "" : "1_5")});
  reply.Push(3031, U8(category), List16(rows));
}

void PayReward(Reply& reply, std::int32_t points) {
  auto& player = reply.World<Player>();
  if (points > player.achievement) return reply.Refuse(notFarEnough);
  // The mark only rises. With 120 points and 100 already paid, asking for 50 or 100 is refused
  // here, while 120 passes.
  if (points <= player.achievementsRewarded) return reply.Refuse(alreadyHers);
  player.achievementsRewarded = points;
  const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
  reply.Add(Given(reply, rewards.GetAchievementRewardByStype(points)), I32(points));
}

const Answers achievementAnswers{{1221, ListAchievements}, {1222, PayReward}};

const Consequence achievementsAreTold{[](Reply& reply) {
  auto& known = reply.World<Achievements>();
  auto& points = reply.World<Player>().achievement;
  std::vector<Bytes> fresh;
  // The order of the tests matters: `insert` must run before `hasBegun` is looked at, so that the
  // first run records in silence. A default `Player` has level 30 and rank 5, so 1001, 1002 and
  // 1004 enter the set without points or news; level 60 later makes 1003 fresh.
  for (const Watched& one : watched)
    if (one.isReached(reply) && known.finished.insert(one.id).second && known.hasBegun) {
      fresh.push_back(I32(one.id));
      // `points` refers into the player, so push 3029 below sends the raised total.
      points += Table()[one.id].point;
    }
  known.hasBegun = true;
  if (fresh.empty()) return;
  reply.Push(3029, U8(6), Text(std::to_string(points)));
  reply.Push(3051, List32(fresh));
}};

}  // namespace
}  // namespace Practice
