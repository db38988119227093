#include "practice/chat/Talkers.h"

#include <algorithm>
#include <array>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace Practice {
namespace {

constexpr Talker talkers[]{
    {"Su Min", "s_4003", 0, 2, 4, 1, 10'002, 240, 1002},
    {"Captain Rong", "s_3005", 1, 0, 6, 2, 10'021, 80, 1003},
    {"Plum Rain", "s_3002", 0, 5, 8, 1, 10'022, 900, 1006},
    {"Old Hu", "s_4005", 1, 0, 2, 2, 10'023, 20, 1001},
};

struct Line {
  std::size_t talker;
  std::string_view words;
};
constexpr Line talk[]{
    {0, "Good evening, everybody! The plum trees are out at last."},
    {1, "My horse ate the petition again."},
    {3, "official_2"},
    {2, "Who is for the market? I need a balance, mine only ever says \"too much\" !12"},
    {0, "Coming! Wait for me at the gate."},
    {3, "In my day the tea was warmer."},
    {2, "official_3"},
    {1, "Has anybody seen a horse?"},
};

constexpr std::string_view answers[]{
    "There you are! I was just thinking of you !9",
    "official_1",
    "Shall we meet by the pond after supper?",
    "Tell nobody, but the kitchen has dumplings left.",
};

}  // namespace

Talker FindTalker(std::string_view name) {
  const auto* known = std::ranges::find(talkers, name, &Talker::name);
  if (known != std::end(talkers)) return *known;
  return {name, "s_2001", 0, 2, 4, 1, 10'002, 240, 1002};
}

Talker AsTalker(const Player& player) {
  return {player.name,   "",           player.gender, player.vipLevel, player.officerRank, player.camp,
          player.roleId, player.charm, player.bubble, player.title,    player.specialTitle};
}

Bytes Speaker(const Talker& talker) {
  return {I32(The<Clock>().DateSeconds()),
          U8(talker.gender),
          Text(talker.head),
          U8(talker.vipLevel),
          U8(talker.officerRank),
          Text(talker.name),
          I32(talker.roleId),
          U8(talker.camp),
          I32(talker.charm),
          U8(0),
          Text(talker.title),
          Text(talker.specialTitle),
          I16(talker.bubble)};
}

Bytes Hearer(const Talker& talker) {
  return {U8(talker.gender),  Text(talker.head),         U8(talker.vipLevel), U8(talker.officerRank),
          I32(talker.roleId), U8(talker.camp),           I32(talker.charm),   U8(0),
          Text(talker.title), Text(talker.specialTitle), I16(talker.bubble),  Text(talker.name)};
}

Saying NextSaying(std::size_t turn) {
  const Line& line = talk[turn % std::size(talk)];
  return {talkers[line.talker], line.words};
}

std::string_view NextAnswer(std::size_t turn) { return answers[turn % std::size(answers)]; }

}  // namespace Practice
