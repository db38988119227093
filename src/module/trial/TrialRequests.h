#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"
#include "util/server/Requests.h"

/// The trial for experience.
namespace YRBridge {

/// Where the player stands in it.
inline constexpr QueryRequest<1530> SendTrialQuery_1530;
struct TrialState_1530 {
  std::int32_t level;
  std::int16_t foughtToday;
  std::uint8_t status;  // 1 closed, 2 open
};

/// Fights at her level, or for the next one.
inline constexpr FightRequest<1531> SendTrialFight_1531;
inline constexpr FightRequest<1532> SendTrialAdvance_1532;
struct TrialBattle_1531 {
  std::int32_t level;
  std::int16_t foughtToday;
  std::uint8_t unused;
  std::int64_t battle;
  std::uint8_t hasLevelledUp;
};

/// Wins at once, for yuanbao.
inline constexpr PaidRequest<1533> SendTrialFinish_1533;
struct TrialFinish_1533 {
  std::int16_t foughtToday;
  std::string awards;
  std::uint8_t hasLevelledUp;
};

/// A page of the ranking, from 1 on, and how many are on one.
inline constexpr QueryRequest<1534, std::int32_t, std::int16_t> SendTrialRanking_1534;
struct TrialRanking_1534 {
  struct Player {
    std::int32_t role_id;
    std::string role_name;
    std::int16_t role_lv;
    std::uint8_t gender;
    std::string head_info;
    std::uint8_t vip_level;
    std::uint8_t rank;  // official
    std::uint8_t camp_id;
    std::int32_t trialLevel;
    std::string titles;
  };
  std::int32_t ownTrialLevel;
  std::int16_t ownPlace;  // 0 beyond the ranking
  std::int32_t page;
  std::int16_t perPage;
  std::int32_t pages;
  Counted<std::int32_t, Player> players;
};

}  // namespace YRBridge
