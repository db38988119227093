#pragma once

#include <cstdint>
#include <string>
#include <variant>

/// The entries of the leaderboards, in wire order. Each board has one kind.

/// Level, attack, defence, official rank and charm.
struct RankedPlayer {
  std::string role_name;
  std::int16_t role_level = 0;
  std::uint8_t role_gender = 0;
  std::string role_head;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::uint8_t camp_id = 0;
  std::int32_t low = 0, high = 0;  // what the board is about; a single number is in `low`
  std::uint8_t offical_rank = 0;
  std::string title_normal, title_special;
};

struct RankedCouple {
  std::string husband_role_name;
  std::uint8_t husband_gender = 0;
  std::string husband_head;
  std::uint8_t husband_viplevel = 0;
  std::int32_t husband_roleid = 0;
  std::string wife_role_name;
  std::uint8_t wife_gender = 0;
  std::string wife_head;
  std::uint8_t wife_viplevel = 0;
  std::int32_t wife_roleid = 0;
  std::int32_t intimate_val = 0;
};

/// What follows the family's level, but for the count of members, is about its leader.
struct RankedFamily {
  std::int32_t league_id = 0;
  std::int16_t league_rank = 0;
  std::string league_name;
  std::uint8_t league_level = 0;
  std::string role_name;
  std::int16_t league_member = 0;
  std::int32_t role_id = 0;
  std::uint8_t role_gender = 0;
  std::int16_t role_level = 0;
  std::string role_head;
  std::uint8_t role_vip_level = 0;
  std::uint8_t camp_id = 0;
};

/// Both boards of the palace fights.
struct RankedFighter {
  std::string role_name;
  std::uint8_t role_gender = 0;
  std::string role_head;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::uint8_t offical_rank = 0;
  std::int16_t role_level = 0;
  std::int32_t role_gongdou = 0;
};

/// By the price that the player has as a servant.
struct RankedServant {
  std::string role_name;
  std::uint8_t role_gender = 0;
  std::string role_head;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::uint8_t offical_rank = 0;
  std::int16_t role_level = 0;
  std::uint8_t camp_id = 0;
  std::int32_t body_value = 0;
  std::string employer_name;  // "" for a free player
  std::int32_t employer_id = 0;
  std::int32_t employee_number = 0;  // the player's own servants
};

using RankEntry = std::variant<RankedPlayer, RankedCouple, RankedFamily, RankedFighter, RankedServant>;

/// The player's own place on a board.
struct OwnRank {
  int rank = 0;          // 0 when not listed
  std::string prop_val;  // the value that the board is about
};
