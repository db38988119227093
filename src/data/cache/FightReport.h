#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "platform/bytes/Wire.h"

/// The server's report of a battle. All records have their fields in wire order, and one form for both sides:
/// what belongs to the attacker on an attacker's card belongs to the defender on a defender's.

/// What skills do to a card: "250_3011#3012" on the wire, "" for nothing.
struct FightSkills {
  int value = 0;
  std::vector<std::string> ids;  // in playback order
};

/// A child of the player who fights in a card's place: name#gender#fashion,fashion on the wire.
struct FightPrince {
  std::string name;
  int gender = 0;
  std::vector<std::string> fashions;
};

struct FightCard {
  std::int64_t uuid = 0;  // 0 for a prince
  std::int32_t unused = 0;
  std::uint8_t pos = 0;
  std::int32_t id = 0;           // in `card_define`
  std::int32_t value = 0;        // in its duel, after all skills
  std::int16_t baoji_or_hu = 0;  // rate of an attacker's critical hits or a defender's guard, in 1/1000
  std::int16_t dixiao = 0;       // rate of cancelled blows, in 1/1000
  bool kezhi_flag = false;       // it restrains its opponent
  bool beikezhi_flag = false;    // its opponent restrains it
  std::int32_t base_value = 0;
  std::optional<FightSkills> combo;     // in `comb_skill`
  std::optional<FightSkills> own;       // in `card_skill`; the first one's title is shown
  std::optional<FightSkills> opposing;  // what the other side's skills take away
  FightPrince prince;
};

struct FightTeam {
  int count = 0;                   // as the server says; a place up to it may be empty in a damaged report
  std::map<int, FightCard> cards;  // by place, the first is 1
};

/// A number that travels as a text; what is none is 0.
struct NumberAsText {
  int number = 0;
  operator int() const { return number; }
};

/// Ids joined by "#".
struct JoinedIds : std::vector<std::string> {};

/// A side's leader, her partner, and their cards.
struct FightSide {
  std::int32_t length = 0;
  std::uint8_t type = 0;  // 1 for a player, else monsters or characters of the story
  std::string name;
  std::int32_t id = 0;  // of the role, or in `monster`
  std::uint8_t gender = 0;
  std::string head;  // of a player as `SetHeadIcon` takes it, else the icon of a card
  std::uint8_t vip_level = 0;
  NumberAsText dress;
  JoinedIds dress_skills;  // the first one's title is shown
  std::int32_t base_value = 0;
  std::string wife_name;  // "" without a partner, whatever the fields below say
  std::int32_t id_wife = 0;
  std::uint8_t gender_wife = 0;
  std::string wife_head;
  std::uint8_t vip_wife_level = 0;
  NumberAsText wife_dress;
  std::int32_t wife_base_value = 0;
  std::int32_t total_value = 0;
  FightTeam team;

  bool IsPlayer() const { return type == 1; }
};

struct FightReport {
  std::int16_t fight_type = 'A';
  bool attackerWon = true;
  FightSide attacker, defender;
  std::string fight_awards;  // award codes
};

namespace wire {
template <>
struct Field<std::optional<FightSkills>> {
  static std::optional<FightSkills> Read(ZAVByteArray& pack);
};
template <>
struct Field<FightPrince> {
  static FightPrince Read(ZAVByteArray& pack);
};
template <>
struct Field<FightTeam> {
  static FightTeam Read(ZAVByteArray& pack);
};
template <>
struct Field<NumberAsText> {
  static NumberAsText Read(ZAVByteArray& pack);
};
template <>
struct Field<JoinedIds> {
  static JoinedIds Read(ZAVByteArray& pack);
};
}  // namespace wire
