#include "practice/task/Deeds.h"

#include <algorithm>
#include <map>
#include <string>

#include "practice/cards/TeamStrength.h"
#include "practice/friends/People.h"
#include "practice/task/MainTask.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// How often she has done each kind.
struct Deeds {
  std::map<std::string, int, std::less<>> done;
};

// What she has at the moment.

int CompanionsInTeam(Reply& reply) {
  const int team = reply.World<Player>().team;
  return static_cast<int>(std::ranges::count_if(reply.World<Cards>().all, [team](const Card& card) {
    return card.type == 1 && PlaceIn(team, card) != 0;
  }));
}

template <int type>
int WornByTheFirst(Reply& reply) {
  const int team = reply.World<Player>().team;
  return std::ranges::any_of(reply.World<Cards>().all, [team](const Card& card) {
    return card.type == type && PlaceIn(team, card) == 1;
  });
}

int Friends(Reply& reply) {
  return static_cast<int>(std::ranges::count(reply.World<People>().all, Tie::Friend, &Person::tie));
}

int StoryTasks(Reply& reply) {
  // A player who is not new has finished one before.
  return reply.World<Deeds>().done["A"] + (reply.World<Player>().isNew ? 0 : 1);
}

struct Standing {
  std::string_view kind;
  int (*count)(Reply& reply);
};
constexpr Standing standings[]{
    {"A", StoryTasks},
    {"B", [](Reply& reply) -> int { return reply.World<Player>().officerRank; }},
    {"C", WornByTheFirst<3>},  // a dress
    {"D", WornByTheFirst<2>},  // a jewel
    {"E", WornByTheFirst<5>},  // a treasure
    {"l", WornByTheFirst<4>},  // a pet
    {"b", CompanionsInTeam},
    {"Y", Friends},
    {"w", [](Reply& reply) -> int { return reply.World<Player>().family != 0; }},
};

// What she does.

/// A request that was granted. Some fights count when they are won, which their replies begin with.
struct Deed {
  std::string_view kind;
  int request;
  bool asksForVictory = false;
};
constexpr int toldByItsFeature = -1;
constexpr Deed deeds[]{
    {"F", 1143},              // strengthens a card
    {"G", 1182, true},        // snatches a part of a treasure,
    {"G", 1186},              // or has the guide with her
    {"H", toldByItsFeature},  // passes the gate of a raid
    {"I", toldByItsFeature},  // or of a journey
    {"J", 1393},              // harvests
    {"K", 1243, true},        // wins in the arena
    {"L", 1074},              // likes somebody
    {"M", 1394},              // looks after a plant
    {"N", 1247},              // gives flowers, bought
    {"N", 1248},              // or of her own
    {"O", 1404},              // helps a neighbour
    {"P", 1512},              // cooks
    {"Q", 1582},              // answers in the quiz
    {"R", 1209},              // fights an examiner
    {"S", 1094},              // says something to all, as her client tells
    {"T", toldByItsFeature},  // finishes a practice
    {"U", 1144},              // lets a companion be reborn
    {"V", 1360},              // gives something to her family
    {"W", 1161},              // buys in the shop, for yuanbao
    {"W", 1162},              // or for silver
    {"X", 1208},              // takes her salary
    {"Z", 1183},              // puts a treasure together
    {"a", 1135},              // asks somebody to be friends
    {"c", 1141},              // chooses at the selection
    {"d", 1391},              // sows
    {"e", 1023},              // takes what a letter brings
    {"f", 1147},              // takes cards apart
    {"g", 1177},              // sells something
    {"h", 1031},              // uses an item
    {"i", 1323},              // delivers a tribute
    {"j", 1083},              // gives a servant work
    {"k", 1080},              // hires one
    {"o", 1203},              // plays an intrigue, each of three
    {"o", 1204},
    {"o", 1205},
    {"p", 1275},     // uses the power of her office
    {"q", 1532},     // goes on in a trial
    {"r", 1668},     // hunts with a prince
    {"s", 1024},     // writes a letter
    {"t", 1010},     // says who she is
    {"u", 1551},     // fights the great boss
    {"v", 1381},     // sweeps for the family
    {"x", 1503},     // changes her clothes
    {"y", 1413},     // cares for the family's tree
    {"z", 1158},     // opens a drawer
    {"m_1", 1121},   // turns the wheel
    {"m_2", 1236},   // signs in
    {"m_3", 1123},   // scratches a card
    {"m_4", 1401},   // steals a plant
    {"m_5", 1018},   // chooses a bubble for the chat
    {"m_6", 1260},   // does something with her partner
    {"m_7", 1269},   // proposes
    {"m_8", 1657},   // sends a child to class
    {"m_9", 1384},   // answers in the study
    {"m_10", 1605},  // answers an examiner
    {"m_11", 1607},  // fights in the examination
    {"m_12", 1596},  // takes a present for being there
    {"m_13", 1130},  // takes a reward of her level
    {"m_14", 1554},  // cheers her family
};

const Standing* FindStanding(std::string_view kind) {
  const auto* const found = std::ranges::find(standings, kind, &Standing::kind);
  return found == std::end(standings) ? nullptr : found;
}

}  // namespace

int DoneOf(Reply& reply, std::string_view kind) {
  if (const Standing* standing = FindStanding(kind)) return standing->count(reply);
  const auto& done = reply.World<Deeds>().done;
  const auto known = done.find(kind);
  return known == done.end() ? 0 : known->second;
}

bool IsCounted(std::string_view kind) {
  return FindStanding(kind) || std::ranges::find(deeds, kind, &Deed::kind) != std::end(deeds);
}

void CountDeeds(Reply& reply) {
  constexpr char won = 1;
  if (reply.errorCode != 0) return;
  for (const Deed& deed : deeds)
    if (deed.request == reply.id && (!deed.asksForVictory || reply.body.raw.starts_with(won)))
      CountForTask(reply, deed.kind);
}

void CountForTask(Reply& reply, std::string_view kind) { ++reply.World<Deeds>().done[std::string(kind)]; }

}  // namespace Practice
