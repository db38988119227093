/*
 * Answers a request for one leaderboard. ShowLeaderboard chooses by the board's number: couples,
 * houses and servants get their rows from RankCouples, RankFamilies and RankServants and are sent
 * by its local show, while single players go through RankPlayers or RankQuarrels. These two gather
 * Entrants in order, and Rank turns them into the player's own place and the rows. Each reply
 * carries the board's number, the player's place, her own value and then the rows.
 */
#include <fmt/format.h>

#include <algorithm>
#include <functional>

#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/marriage/Wedding.h"
#include "practice/servants/Market.h"
#include "practice/servants/Trade.h"
#include "practice/World.h"

/// The leaderboards: a hundred places each. Those of single players come compressed.
namespace Practice {
namespace {

constexpr std::size_t places = 100;

/// What a board is about; the second number is the other end of a range.
struct Entrant {
  Person who;
  // RankPlayers sorts by low; high is only shown. A board without a range, such as Charm, puts the
  // same number in both. The quarrels leave high at 0, and RankedFighter doesn't write it.
  std::int32_t low, high;
};

Bytes RankedPlayer(const Entrant& one) {
  const auto& [who, low, high] = one;
  return {Text(who.name), I16(who.level), U8(who.gender), Text(who.head), U8(who.vip), I32(who.id),
          U8(who.camp),   I32(low),       I32(high),      U8(who.rank),   Text(""),    Text("")};
}
Bytes RankedFighter(const Entrant& one) {
  const Person& who = one.who;
  return {Text(who.name), U8(who.gender), Text(who.head), U8(who.vip),
          I32(who.id),    U8(who.rank),   I16(who.level), I32(one.low)};
}

/// Where the player stands, and the best rows.
struct Ranking {
  int ownPlace = 0;
  std::vector<Bytes> rows;
};
Ranking Rank(Reply& reply, std::vector<Entrant> all, Bytes (*write)(const Entrant&)) {
  // Searched before the list is cut, so a player behind the hundredth still learns her real place:
  // the 140th is told 140 and sees the first hundred rows. The list must already be in its final
  // order. If she isn't in it, the place is one past its end.
  const auto own =
      std::ranges::find(all, reply.World<Player>().roleId, [](const Entrant& one) { return one.who.id; });
  Ranking ranking{.ownPlace = static_cast<int>(own - all.begin()) + 1, .rows = {}};
  all.resize(std::min(all.size(), places));
  for (const Entrant& one : all) ranking.rows.push_back(write(one));
  return ranking;
}

std::vector<Bytes> RankCouples(Reply& reply) {
  std::vector<Bytes> rows;
  for (const Marriage& one : Marriages(reply)) {
    const auto spouse = [&](const std::string& name) {
      const Person who = PersonOf(reply, name);
      return Bytes{Text(who.name), U8(who.gender), Text(who.head), U8(who.vip), I32(who.id)};
    };
    rows.push_back({spouse(one.husband), spouse(one.wife), I32(one.intimacy)});
  }
  return rows;
}

std::vector<Bytes> RankFamilies(Reply& reply, const std::vector<Family>& families) {
  std::vector<Bytes> rows;
  for (const Family& family : families) {
    const Person head = PersonOf(reply, family.leader);
    // The family isn't in rows yet when the size is read, so the first one gets place 1.
    rows.push_back({I32(family.id), I16(std::ssize(rows) + 1), Text(family.name), U8(family.level),
                    Text(head.name), I16(family.members), I32(head.id), U8(head.gender), I16(head.level),
                    Text(head.head), U8(head.vip), U8(family.camp)});
  }
  return rows;
}

std::vector<Bytes> RankServants(Reply& reply, const std::vector<std::string>& dearest) {
  auto& trade = reply.World<Trade>();
  std::vector<Bytes> rows;
  for (const std::string& name : dearest) {
    // Stops before looking up anybody who wouldn't be shown. ShowLeaderboard finds the player's
    // own place in the uncut list.
    if (rows.size() == places) break;
    const Person one = PersonOf(reply, name);
    const Trader& trader = trade[name];
    rows.push_back({Text(name), U8(one.gender), Text(one.head), U8(one.vip), I32(one.id), U8(one.rank),
                    I16(one.level), U8(one.camp), I32(trader.price), Text(trader.owner),
                    I32(trader.owner.empty() ? 0 : PersonOf(reply, trader.owner).id),
                    I32(trade.ServantsOf(name).size())});
  }
  return rows;
}

// The number comes with the request and goes back in the reply, so the order of these names
// matters: Level is 2 and Servants is 10.
enum Board : std::uint8_t {
  Couples = 1,
  Level,
  Attack,
  Defence,
  Official,
  Charm,
  Houses,
  Quarrels,
  QuarrelsOfOld,
  Servants
};

void RankPlayers(Reply& reply, std::uint8_t board) {
  std::vector<Entrant> all;
  for (const Person& who : ByStrength(reply)) {
    const TeamStrength team = StrengthOf(reply, who);
    const std::int32_t renown = RenownOf(reply, who);
    // Level has no branch of its own. It falls to the last one and carries the attack, which then
    // decides between equal levels.
    all.push_back(board == Defence    ? Entrant{who, team.defenceLow, team.defenceHigh}
                  : board == Official ? Entrant{who, renown, renown}
                  : board == Charm    ? Entrant{who, who.charm, who.charm}
                                      : Entrant{who, team.attackLow, team.attackHigh});
  }
  // Sorts downwards by a pair. For Level and Official the first part is the level or the rank, and
  // low only separates equals: rank 9 with renown 10 stands before rank 8 with renown 900. For the
  // other boards the first part is 0, so low alone decides. Full ties keep the order of
  // ByStrength, because the sort is stable.
  std::ranges::stable_sort(all, std::greater(), [board](const Entrant& one) {
    return std::pair(board == Level ? one.who.level : board == Official ? one.who.rank : 0, one.low);
  });
  const auto& own = reply.World<Player>();
  const TeamStrength team = StrengthOf(reply, PersonOf(reply, ""));
  // A text, since Official needs two numbers in it: rank 7 with a renown of 350 becomes 7-350.
  const std::string value = board == Level      ? std::to_string(own.level)
                            : board == Official ? fmt::format("{}-{}", own.officerRank, own.renown)
                            : board == Charm
                                ? std::to_string(own.charm)
                                : std::to_string(board == Defence ? team.defenceLow : team.attackLow);
  const Ranking ranking = Rank(reply, std::move(all), RankedPlayer);
  reply.Compress();
  reply.Add(U8(board), I16(ranking.ownPlace), Text(value), List32(ranking.rows));
}

/// The stronger somebody is, the more quarrels she has won.
void RankQuarrels(Reply& reply, std::uint8_t board) {
  constexpr int most = 3000, step = 12;
  std::vector<Entrant> all;
  // The size is read before the push, so the first gets 3000, the second 2988 and the hundredth
  // 1812. The list is thereby in order without a sort.
  for (const Person& who : ByStrength(reply))
    all.push_back({who, most - step * static_cast<int>(all.size()), 0});
  const Ranking ranking = Rank(reply, std::move(all), RankedFighter);
  // The same formula, worked back from her place so that it agrees with her row: place 5 gives
  // 3000 - 48 = 2952.
  reply.Add(U8(board), I16(ranking.ownPlace), I32(most - step * (ranking.ownPlace - 1)),
            List32(ranking.rows));
}

void ShowLeaderboard(Reply& reply, std::uint8_t board) {
  const auto show = [&](std::int64_t place, const Bytes& value, const std::vector<Bytes>& rows) {
    reply.Add(U8(board), I16(place), value, List32(rows));
  };
  switch (board) {
    case Couples:
      return show(PlaceOfHerMarriage(reply), I32(reply.World<Wedding>().intimacy), RankCouples(reply));
    case Houses: {
      const std::vector<Family> all = FamiliesByPower(reply);
      const std::int32_t id = reply.World<Player>().family;
      const auto own = std::ranges::find(all, id, &Family::id);
      // A player whose family isn't in the list gets place 0, not the place after the last.
      return show(own == all.end() ? 0 : own - all.begin() + 1, Text(own == all.end() ? "None" : own->name),
                  RankFamilies(reply, all));
    }
    case Quarrels:
    case QuarrelsOfOld:
      return RankQuarrels(reply, board);
    case Servants: {
      const std::vector<std::string> dearest = ByPrice(reply);
      const std::string& own = reply.World<Player>().name;
      return show(std::ranges::find(dearest, own) - dearest.begin() + 1, I32(reply.World<Trade>()[own].price),
                  RankServants(reply, dearest));
    }
    // Level, Attack, Defence, Official and Charm come here, and so does a number that is no board,
    // which RankPlayers treats like Attack.
    default:
      return RankPlayers(reply, board);
  }
}

const Answers leaderboardAnswers{{1321, ShowLeaderboard}};

}  // namespace
}  // namespace Practice
