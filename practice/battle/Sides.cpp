/*
 * Works out how strong each side of a battle is and writes it for the client. SideOf gathers a
 * leader, a partner, perhaps a prince and the cards of the team, while SideOfStory splits a given
 * strength among three figures. Raise then scales the values, and Total adds them up for the
 * comparison. Cards draw from one Luck that is kept in the world, so the order in which sides are
 * built decides what each gets.
 */
#include "practice/battle/Sides.h"

#include <fmt/format.h>

#include <random>

#include "common/Fields.h"
#include "data/config/Levels.h"
#include "practice/family/Gains.h"
#include "practice/marriage/Wedding.h"
#include "practice/princes/Children.h"

namespace Practice {
namespace {

/// The same in every run, so that what a steps file plays goes as it went.
struct Luck : std::minstd_rand {
  std::int32_t Between(std::int32_t low, std::int32_t high) {
    // Both ends can come up: Between(10, 14) takes the remainder by 5 and gives 10 to 14. A high
    // below the low counts as equal to it, which also keeps the divisor from being zero.
    return low + static_cast<std::int32_t>((*this)() % static_cast<result_type>(std::max(high - low, 0) + 1));
  }
};

/// One end of a value, for the side that attacks or the one that defends.
std::int32_t LowOf(const TeamStrength& strength, bool attacks) {
  return attacks ? strength.attackLow : strength.defenceLow;
}
std::int32_t HighOf(const TeamStrength& strength, bool attacks) {
  return attacks ? strength.attackHigh : strength.defenceHigh;
}

Side::Leader AsLeader(const Person& one, bool attacks) {
  const LevelRow& own = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[one.level];
  return {.name = one.name,
          .id = one.id,
          .gender = one.gender,
          .vip = one.vip,
          .head = one.head,
          .costume = one.Costume(),
          .value = attacks ? own.attack : own.defense};
}

/// She hits about as hard as the middle of her range. What is above it is her skill's.
Side::Fighter AsFighter(const TeamMember& member, bool attacks, Luck& luck) {
  const std::int32_t low = LowOf(member.strength, attacks), high = HighOf(member.strength, attacks);
  // For a range of 100 to 200 the quarter is 25, so the value lies between 125 and 175. Of a 170,
  // the 20 above the middle count as the skill's, if she has one.
  const std::int32_t quarter = (high - low) / 4, value = luck.Between(low + quarter, high - quarter);
  return {.card = member.card,
          .value = value,
          .byCombinations = LowOf(member.byCombinations, attacks),
          .bySkill = member.skill == 0 ? 0 : std::max(value - (low + high) / 2, 0),
          .combinations = member.combinations,
          .skill = member.skill};
}

// A prince needs no luck: his value is fixed. His text joins name, sex and the ids he wears, such
// as "name#1#12,15", and ends in "#" when he wears nothing of his own.
Side::Fighter AsFighter(const RoyalChild& child, bool attacks) {
  std::string worn;
  for (const RoyalChild::Attire& attire : child.attires)
    if (attire.isWorn && attire.IsHis()) worn += fmt::format("{}{}", worn.empty() ? "" : ",", attire.id);
  return {.value = attacks ? child.Attack() : child.Defence(),
          .prince = fmt::format("{}#{}#{}", child.name, child.sex, worn)};
}

/// Meals and family skills strengthen everybody, and the family adds some points.
void AddGains(Reply& reply, Side& side, bool attacks) {
  // The order matters: the points of the family are added after the raise and aren't raised
  // themselves. A leader of 1000 with a gain of 100 and 50 points comes to 1150, not 1155.
  side.Raise(GainOf(reply, attacks ? 'M' : 'N'));
  if (attacks) side.leader.value += GainOf(reply, 'A');
}

/// "250_3011#3012"; "" where there is nothing to tell.
Bytes Added(std::int32_t value, const std::string& by) {
  return Text(by.empty() ? "" : fmt::format("{}_{}", value, by));
}

}  // namespace

// The by... sums of the side are left out here; they only explain the strength and don't add to
// it.
std::int32_t Side::Total() const {
  std::int32_t total = leader.value + partner.value;
  for (const Fighter& fighter : team) total += fighter.value;
  return total;
}

void Side::Raise(int share) {
  const auto raise = [share](std::int32_t& value) {
    // Multiplied in 64 bits, since a large value times a thousand would overflow 32. The fraction
    // is dropped: 999 raised by 100 gives 1098. The by... shares stay as they were.
    value = static_cast<std::int32_t>(value * std::int64_t{1000 + share} / 1000);
  };
  raise(leader.value);
  raise(partner.value);
  for (Fighter& fighter : team) raise(fighter.value);
}

Bytes Side::Write(bool attacks) const {
  constexpr int rate = 50, cancelRate = 20;  // in thousandths
  constexpr std::string_view skillOfCostumes = "1041";
  std::vector<Bytes> cards;
  for (const Fighter& one : team) {
    const int place = static_cast<int>(cards.size()) + 1;
    // Every third place favours the attacker, the one after it the defender. Each side writes its
    // own advantage first, so the two agree: at place 3 the attacker sends 1 and 0, the defender 0
    // and 1.
    const bool attackerRestrains = place % 3 == 0, defenderRestrains = place % 3 == 1;
    cards.push_back(
        {I64(one.prince.empty() ? 700 + place : 0), I32(0), U8(place), I32(one.card), I32(one.value),
         I16(rate), I16(cancelRate), U8(attacks ? attackerRestrains : defenderRestrains),
         U8(attacks ? defenderRestrains : attackerRestrains),
         I32(one.value - one.byCombinations - one.bySkill), Added(one.byCombinations, one.combinations),
         Added(one.bySkill, one.skill ? std::to_string(one.skill) : ""), Text(""), Text(one.prince)});
  }
  return {I32(0),
          U8(leader.isPlayer ? 1 : 0),
          Text(leader.name),
          I32(leader.id),
          U8(leader.gender),
          Text(leader.head),
          U8(leader.vip),
          Text(leader.costume),
          Text(leader.costume.empty() ? "" : skillOfCostumes),
          I32(leader.value),
          Text(partner.name),
          I32(partner.id),
          U8(partner.gender),
          Text(partner.head),
          U8(partner.vip),
          Text(partner.costume),
          I32(partner.value),
          I32(Total()),
          List8(cards)};
}

Side SideOf(Reply& reply, const Person& one, bool attacks) {
  const auto& player = reply.World<Player>();
  const bool isHerself = one.id == player.roleId;
  Side side{.leader = AsLeader(one, attacks), .partner = {}, .team = {}};
  // The strength of the whole team goes in here, and the loop below takes each card out again, or
  // the cards would count twice. With 500 for her level, a team of 1000 and cards of 400 and 500,
  // the leader keeps 600.
  side.leader.value += LowOf(StrengthOf(reply, one), attacks);  // beside the cards, her costume counts
  const std::string partner = isHerself ? reply.World<Wedding>().partner : PartnerOf(reply, one.name);
  if (!partner.empty()) side.partner = AsLeader(PersonOf(reply, partner), attacks);
  // The prince is added ahead of the cards, so he takes the first place and they move up by one.
  if (const RoyalChild* child = isHerself ? reply.World<Children>().Find(player.prince) : nullptr)
    side.team.push_back(AsFighter(*child, attacks));
  auto& luck = reply.World<Luck>();
  for (const TeamMember& member : MembersOfTeam(reply, one)) {
    side.team.push_back(AsFighter(member, attacks, luck));
    side.leader.value -= LowOf(member.strength, attacks);
    side.byEquipment += LowOf(member.byEquipment, attacks);
    side.byTreasure += LowOf(member.byTreasure, attacks);
    side.byCombinations += LowOf(member.byCombinations, attacks);
  }
  if (isHerself) AddGains(reply, side, attacks);
  return side;
}

Side SideOfStory(std::string name, int card, std::int32_t strength) {
  constexpr int boy = 1003, watchman = 2006;
  // The leader gets what is left after two helpers, so rounding loses nothing: 802 makes 200, 200
  // and 402.
  const std::int32_t helper = strength / 4;
  return {.leader = {.name = std::move(name),
                     .head = card == 0 ? "" : std::to_string(card),
                     .value = strength - 2 * helper,
                     .isPlayer = false},
          .partner = {},
          .team = {{.card = boy, .value = helper}, {.card = watchman, .value = helper}}};
}

}  // namespace Practice
