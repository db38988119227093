#pragma once

#include <cstdint>
#include <string>

/// The player's family, its blessings, skills and assignments, as the server sends them: fields in wire
/// order.

/// The family as its hall shows it.
struct LeagueInfo {
  std::int32_t league_id = 0;  // 0 without a family
  std::string league_name;
  std::uint8_t league_level = 0;
  std::uint8_t league_camp = 0;  // 0 none chosen, 1 east palace, 2 west palace
  std::int16_t league_member_count = 0;
  std::int16_t league_rank = 0;
  std::int32_t league_jew_number = 0, league_tresure_number = 0;
  std::int32_t league_combat = 0;
  std::string league_leader, league_leader_2;
  std::int32_t league_upgrade_time = 0;  // the end of the cooldown, in server seconds
  std::string league_announcement;
  std::int32_t league_power = 0;
  std::int32_t league_money = 0;
};

/// A family building whose blessing the player has called.
struct LeagueBuff {
  std::uint8_t building_id = 0;
  std::uint8_t building_use_time = 0;    // how often
  std::int32_t building_final_time = 0;  // the end, in server seconds
};

/// A family skill of the player's.
struct LeaguePractice {
  std::uint8_t practice_id = 0;
  std::uint8_t practice_level = 0;
};

struct LeagueAssignment {
  std::int32_t task_id = 0;
  std::string task_assignment_need;  // what is still to be handed in
  std::uint8_t task_state = 0;       // 2 once it is done
};
