/*
 * Supplies the voices of the chat. AsTalker brings a person or the player into one shape, Speaker
 * and Hearer write it as fields of a line, and NextSaying and NextAnswer hand out the words by
 * turn. The caller counts the turns; nothing is remembered here.
 */
#include "practice/chat/Talkers.h"

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

namespace Practice {
namespace {

// The lines answer one another, so their order matters, and the chat looks each speaker up among
// the People by this name.
constexpr Saying talk[]{
    {"Su Min", "Good evening, everybody! The plum trees are out at last."},
    {"Captain Rong", "My horse ate the petition again."},
    {"Old Hu", "official_2"},
    {"Plum Rain", "Who is for the market? I need a balance, mine only ever says \"too much\" !12"},
    {"Su Min", "Coming! Wait for me at the gate."},
    {"Old Hu", "In my day the tea was warmer."},
    {"Plum Rain", "official_3"},
    {"Captain Rong", "Has anybody seen a horse?"},
};

constexpr std::string_view answers[]{
    "There you are! I was just thinking of you !9",
    "official_1",
    "Shall we meet by the pond after supper?",
    "Tell nobody, but the kitchen has dumplings left.",
};

}  // namespace

Talker AsTalker(const Person& person) {
  // The VIP level outweighs the gender: level 5 gets 1006 in any case, level 4 gets 1001 for
  // gender 1 and otherwise 1002.
  constexpr std::int16_t ofMen = 1001, ofLadies = 1002, ofGreatVips = 1006;
  constexpr int greatVip = 5;
  return {person.name,
          person.head,
          person.gender,
          person.vip,
          person.rank,
          person.camp,
          person.id,
          person.charm,
          person.vip >= greatVip ? ofGreatVips : person.gender == 1 ? ofMen : ofLadies};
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

// Unlike a speaker, a hearer has no time in front and the name comes last, so the two cannot share
// one list.
Bytes Hearer(const Talker& talker) {
  return {U8(talker.gender),  Text(talker.head),         U8(talker.vipLevel), U8(talker.officerRank),
          I32(talker.roleId), U8(talker.camp),           I32(talker.charm),   U8(0),
          Text(talker.title), Text(talker.specialTitle), I16(talker.bubble),  Text(talker.name)};
}

// Starts over at the end: of the eight sayings, turn 8 gives the first again.
Saying NextSaying(std::size_t turn) { return talk[turn % std::size(talk)]; }

std::string_view NextAnswer(std::size_t turn) { return answers[turn % std::size(answers)]; }

}  // namespace Practice
