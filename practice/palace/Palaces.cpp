#include <algorithm>

#include <fmt/format.h>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/World.h"

/// Who lives in the palaces of the official ranks.
namespace Practice {
namespace {

struct Resident {
  std::string_view name, dress, family;
  std::uint8_t gender;
  int card, days;  // whose head she shows, and for how long she has lived there
};
constexpr Resident residents[]{
    {"Lady Wen", "1404", "Lotus", 0, 3002, 9},  {"Lord Shen", "1403", "Crane", 1, 5002, 1},
    {"Lady Hua", "1406", "Lotus", 0, 4003, 4},  {"Lord Bai", "1405", "", 1, 4005, 0},
    {"Lady Mo", "1402", "Willow", 0, 1001, 30}, {"Lord Fan", "1403", "Crane", 1, 1003, 2},
    {"Lady Ning", "1404", "", 0, 3001, 3}};

std::int64_t Since(const Resident& resident) {
  constexpr std::int64_t day = 86'400;
  return The<Clock>().DateSeconds() - resident.days * day;
}

/// In order of their renown; the player is among those of her own rank.
void RankResidents(Reply& reply, std::uint8_t palace) {
  const auto& player = reply.World<Player>();
  constexpr int ownPlace = 8;
  std::vector<Bytes> rows;
  for (int place = 0; place < 23; ++place) {
    const Resident& resident = residents[static_cast<std::size_t>(place) % std::size(residents)];
    const bool isNamesake = place >= static_cast<int>(std::size(residents));
    const bool isOwn = palace == player.officerRank && place + 1 == ownPlace;
    rows.push_back({I32(10'000 + place), I16(40 - place / 2), I32(300 * palace - 11 * place),
                    U8(1 + resident.gender), Text(fmt::format("s_{}", resident.card)),
                    Text(isOwn        ? player.name
                         : isNamesake ? fmt::format("{} {}", resident.name, place)
                                      : std::string(resident.name)),
                    U8(resident.gender), U8(2), I32(71), Text(resident.family), I32(Since(resident))});
  }
  reply.Add(U8(palace), I16(palace == player.officerRank ? ownPlace : 0), List32(rows));
}

void ShowResidents(Reply& reply, std::uint8_t palace) {
  std::vector<Bytes> rows;
  for (const Resident& resident : residents)
    rows.push_back({I32(10'000 + resident.card), Text(resident.name), U8(resident.gender), I16(40),
                    I32(300 * palace), U8(1 + resident.gender), Text(fmt::format("s_{}", resident.card)),
                    U8(2), Text(resident.dress), I32(71), Text(resident.family), I32(Since(resident))});
  if (palace == 19) rows.resize(1);
  reply.Add(U8(palace), I16(palace == reply.World<Player>().officerRank ? 8 : 0), List8(rows));
}

/// The rival whom she challenges.
void ShowRival(Reply& reply, std::string_view name) {
  const auto* found = std::ranges::find(residents, name, &Resident::name);
  const Resident& rival = found == std::end(residents) ? residents[0] : *found;
  reply.Add(I32(10'000 + rival.card), Text(name), U8(rival.gender), I16(40),
            U8(reply.World<Player>().officerRank), I32(1800), I32(900), I32(1200), I32(25'000),
            Text(fmt::format("s_{}", rival.card)), U8(2), U8(1 + rival.gender), Text(""));
}

const Answers palaceAnswers{
    {1073, ShowRival},
    {1281, RankResidents},
    {1282, ShowResidents},
};

}  // namespace
}  // namespace Practice
