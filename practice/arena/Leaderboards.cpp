#include <fmt/format.h>

#include <algorithm>

#include "practice/Answers.h"
#include "practice/arena/Rivals.h"
#include "practice/cards/TeamStrength.h"
#include "practice/friends/People.h"
#include "practice/servants/Market.h"
#include "practice/servants/Trade.h"
#include "practice/World.h"

/// The leaderboards: a hundred people each, the player among them. Those of single players come compressed.
namespace Practice {
namespace {

constexpr int ownPlace = 12, entries = 100;

/// As requests number them.
enum class Board : std::uint8_t {
  Couples = 1,
  Levels,
  Attack,
  Defence,
  Ranks,
  Charm,
  Families,
  PalaceStruggle,
  SecondStruggle,
  ServantPrices,
};

/// Somebody with her place by strength, of which most boards make what they count.
struct Entrant {
  Rival who;
  int place;
};

/// Everybody, the player in the twelfth place.
std::vector<Entrant> ByStrength(Reply& reply) {
  const auto& own = reply.World<Player>();
  const Rival player{own.name,     own.roleId, own.gender,      "",       "", "",
                     own.vipLevel, own.camp,   own.officerRank, own.level};
  std::vector<Entrant> all;
  for (int place = 1; place <= entries; ++place)
    all.push_back({place == ownPlace ? player : RivalAt(place - 1), place});
  return all;
}

template <class Entry>
std::vector<Bytes> Ranked(const std::vector<Entrant>& all, Entry entry) {
  std::vector<Bytes> rows;
  for (const auto& [who, place] : all) rows.push_back(entry(who, place));
  return rows;
}

Bytes RankedPlayer(const Rival& rival, int low, int high) {
  return {Text(rival.name),   I16(rival.level),      U8(rival.gender), Text(rival.head),
          U8(rival.vipLevel), I32(rival.id),         U8(rival.camp),   I32(low),
          I32(high),          U8(rival.officerRank), Text(""),         Text("")};
}

std::vector<Bytes> RankPlayers(const std::vector<Entrant>& all, int best, int step) {
  return Ranked(all, [=](const Rival& rival, int place) {
    const int value = std::max(best - step * place, 0);
    return RankedPlayer(rival, value, value);
  });
}

/// The player with what her team is worth, the others a little above and below that.
std::vector<Bytes> RankTeams(const std::vector<Entrant>& all, int ownLow, int ownHigh) {
  constexpr int step = 54;
  return Ranked(all, [=](const Rival& rival, int place) {
    const int lead = step * (ownPlace - place);
    return RankedPlayer(rival, std::max(ownLow + lead, step), std::max(ownHigh + lead, step));
  });
}

/// As the boards of quarrels begin a row.
Bytes BeginRow(const Rival& rival) {
  return {Text(rival.name), U8(rival.gender),      Text(rival.head), U8(rival.vipLevel),
          I32(rival.id),    U8(rival.officerRank), I16(rival.level)};
}

std::vector<Bytes> RankCouples() {
  std::vector<Bytes> rows;
  for (int pair = 0; pair < 23; ++pair) {
    const auto spouse = [](const Rival& one) {
      return Bytes{Text(one.name), U8(one.gender), Text(one.head), U8(one.vipLevel), I32(one.id)};
    };
    rows.push_back({spouse(RivalAt(20 + pair % 20)), spouse(RivalAt(pair % 20)), I32(24'000 / (pair + 1))});
  }
  return rows;
}

std::vector<Bytes> RankFamilies() {
  constexpr std::string_view names[]{"Lotus",         "Plum Court",    "Crane",
                                     "Willow Bridge", "Nine Lanterns", "Quiet Tea"};
  std::vector<Bytes> rows;
  int place = 0;
  for (const std::string_view name : names) {
    const Rival head = RivalAt(place++);
    rows.push_back({I32(70 + place), I16(place), Text(name), U8(9 - place), Text(head.name),
                    I16(30 - 2 * place), I32(head.id), U8(head.gender), I16(head.level), Text(head.head),
                    U8(head.vipLevel), U8(head.camp)});
  }
  return rows;
}

std::vector<Bytes> RankServants(Reply& reply, const std::vector<std::string>& dearest) {
  auto& trade = reply.World<Trade>();
  auto& people = reply.World<People>();
  const auto& own = reply.World<Player>();
  std::vector<Bytes> rows;
  for (const std::string& name : dearest) {
    if (rows.size() == entries) break;
    const Person one = name == own.name ? Person{.name = name,
                                                 .id = own.roleId,
                                                 .gender = own.gender,
                                                 .level = own.level,
                                                 .rank = own.officerRank,
                                                 .vip = own.vipLevel,
                                                 .camp = own.camp,
                                                 .head = ""}
                                        : people[name];
    const Trader& trader = trade[name];
    rows.push_back({Text(name), U8(one.gender), Text(one.head), U8(one.vip), I32(one.id), U8(one.rank),
                    I16(one.level), U8(one.camp), I32(trader.price), Text(trader.owner),
                    I32(trader.owner.empty() ? 0 : people[trader.owner].id),
                    I32(trade.ServantsOf(name).size())});
  }
  return rows;
}

void ShowLeaderboard(Reply& reply, std::uint8_t number) {
  const Board board{number};
  const auto show = [&](int place, const Bytes& value, const std::vector<Bytes>& rows) {
    reply.Add(U8(number), I16(place), value, List32(rows));
  };
  switch (board) {
    case Board::Couples:
      return show(0, I32(120), RankCouples());
    case Board::Families:
      return show(0, Text("None"), RankFamilies());
    case Board::PalaceStruggle:
    case Board::SecondStruggle:
      return show(ownPlace, I32(3000 - 25 * ownPlace),
                  Ranked(ByStrength(reply), [](const Rival& rival, int place) {
                    return Bytes{BeginRow(rival), I32(3000 - 25 * place)};
                  }));
    case Board::ServantPrices: {
      const std::vector<std::string> dearest = ByPrice(reply);
      const auto& own = reply.World<Player>();
      const auto place = std::ranges::find(dearest, own.name) - dearest.begin() + 1;
      return show(static_cast<int>(place), I32(reply.World<Trade>()[own.name].price),
                  RankServants(reply, dearest));
    }
    default:
      break;
  }
  reply.Compress();
  const auto& own = reply.World<Player>();
  const TeamStrength team = StrengthOfTeam(own, reply.World<Cards>());
  std::vector<Entrant> all = ByStrength(reply);
  if (board == Board::Levels || board == Board::Ranks)
    std::ranges::stable_sort(all, std::greater(), [board](const Entrant& one) {
      return board == Board::Levels ? one.who.level : one.who.officerRank;
    });
  const auto place = std::ranges::find(all, ownPlace, &Entrant::place) - all.begin() + 1;
  const auto showPlayers = [&](std::string_view value, const std::vector<Bytes>& rows) {
    show(static_cast<int>(place), Text(value), rows);
  };
  switch (board) {
    case Board::Levels:
      return showPlayers(std::to_string(own.level), RankTeams(all, team.attackLow, team.attackHigh));
    case Board::Ranks:
      return showPlayers(fmt::format("{}-{}", own.officerRank, own.renown), RankPlayers(all, 18'000, 150));
    case Board::Charm:
      return showPlayers(std::to_string(own.charm), RankPlayers(all, 20'000, 220));
    case Board::Defence:
      return showPlayers(std::to_string(team.defenceLow), RankTeams(all, team.defenceLow, team.defenceHigh));
    default:
      return showPlayers(std::to_string(team.attackLow), RankTeams(all, team.attackLow, team.attackHigh));
  }
}

const Answers leaderboardAnswers{{1321, ShowLeaderboard}};

}  // namespace
}  // namespace Practice
