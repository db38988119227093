/*
 * Lets the player turn a wheel for contribution and lists who won what. TurnWheel checks the day's
 * limit, takes the price, finds the prize by weekday and place, and then records it both among the
 * winners and in the family's news. ListWinners reads the same LuckyWheel, which starts with a few
 * invented winners.
 */
#include <string>
#include <vector>

#include "common/ServerTime.h"
#include "data/config/Family.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/family/News.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/World.h"

/// The family's lucky wheel.
namespace Practice {
namespace {

struct Winner {
  std::string name, award;
};
struct LuckyWheel {
  // Isn't reset with the day, so the places go on where they stopped.
  int turns = 0;
  std::vector<Winner> winners;  // the latest first

  explicit LuckyWheel(const House& house) {
    constexpr std::string_view won[]{"A_5000", "D_1004_2,D_1005_1", "E_50", "C_2001_1_1", "K_100"};
    for (const Member& member : house.members)
      if (!member.name.empty() && winners.size() < std::size(won))
        winners.push_back({member.name, std::string(won[winners.size()])});
  }
};

/// The prizes of the day: from Monday on 6, 2, 2, 4, 4, 6, 6.
int PrizesOfToday() {
  const std::string weekday = YRUtils::FormatDate(The<Clock>().DateSeconds(), "%w");
  // In "%w" Sunday is 0, so Saturday, Sunday and Monday fall to the last case.
  return weekday == "2" || weekday == "3" ? 2 : weekday == "4" || weekday == "5" ? 4 : 6;
}

void TurnWheel(Reply& reply) {
  constexpr int turnsToday = 52, most = 3, price = 50;
  if (TimesToday(reply, turnsToday) >= most) return reply.Refuse(enoughForToday);
  // Paid before the turn is counted: whoever can't afford it keeps the turn.
  if (!PayContribution(reply, price)) return;
  CountToday(reply, turnsToday);
  auto& wheel = reply.World<House>().Get<LuckyWheel>();
  // Steps by three around eight places: 5, 8, 3, 6, 1, 4, 7, 2, then 5 again. As 3 and 8 share no
  // divisor, each place comes up once in eight turns.
  const int place = (4 + 3 * wheel.turns++) % 8 + 1;
  const std::string award =
      ModelManager::GetJsonModel(YRDefine::JSON::unionLottery).Find(PrizesOfToday(), place)->sreward;
  wheel.winners.insert(wheel.winners.begin(), {reply.World<Player>().name, award});
  TellNews(reply, NewsOf::Wheel, 2004, award);
  reply.Add(U8(place), Given(reply, award));
}

void ListWinners(Reply& reply, std::int32_t /*family*/, std::uint8_t kind, std::uint8_t /*reserved*/) {
  constexpr std::uint8_t onlyGreat = 1;
  std::vector<Bytes> rows;
  // Great are awards that begin with E or C; of several joined by "," the first one decides.
  for (const Winner& winner : reply.World<House>().Get<LuckyWheel>().winners)
    if (kind != onlyGreat || winner.award.starts_with('E') || winner.award.starts_with('C'))
      rows.push_back({Text(winner.name), Text(winner.award)});
  reply.Add(List32(rows));
}

const Answers wheelAnswers{{1410, TurnWheel}, {1411, ListWinners}};

}  // namespace
}  // namespace Practice
