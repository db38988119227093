#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// The arena. The player's own standing there comes as a push before the replies that change it.
namespace YRBridge {

inline constexpr QueryRequest<1237> SendArenaEntry_1237;

/// Somebody who fights there.
struct ArenaFighter {
  std::int16_t roleLv;
  std::int32_t rankIdx;  // 1 is the best
  std::int32_t lastIdx;  // the rank when the last rewards were given
  std::string roleName, roleHead;
  std::uint8_t vipLevel, roleSex;
  std::string league_name;
  std::int32_t minAttack, maxAttack;
  std::int32_t roleId;
};
struct ArenaRow {
  ArenaFighter fighter;
  std::uint8_t camp_id = 0;
};

inline constexpr QueryRequest<1238> SendArenaRanking_1238;
struct ArenaRanking_1238 {
  Counted<std::uint8_t, ArenaRow> best;
};
/// Whom can the player challenge? The player is among them.
inline constexpr QueryRequest<1239> SendArenaOpponentsQuery_1239;
struct ArenaOpponents_1239 {
  Counted<std::uint8_t, ArenaRow> candidates;  // the best first, however they came
};
void Receive(ZAVByteArray& pack, ArenaOpponents_1239& reply);
/// Who has beaten the player? A page, from 1, and how many rows it shall have.
inline constexpr QueryRequest<1244, std::int32_t, std::int16_t> SendArenaEnemiesQuery_1244;
struct ArenaEnemies_1244 {
  std::int32_t page;
  std::int16_t perPage;
  std::int32_t pages;
  Counted<std::int16_t, ArenaFighter> enemies;
};

/// Takes the reward for the player's rank.
inline constexpr Request<1242> SendArenaAward_1242;
struct ArenaAward_1242 {
  std::string rewards_get;  // awards
};

/// The reply to a challenge. The lists are told that there is a result.
struct ArenaFight_1243 {
  std::uint8_t battle_result;
  std::int64_t battle_id;
};
void Receive(ZAVByteArray& pack, ArenaFight_1243& reply);

/// Ends the rest after a challenge, for a price.
inline constexpr PaidRequest<1245> SendArenaRestFinish_1245;

/// Buys that many further challenges.
inline constexpr PaidRequest<1246, std::uint8_t> SendArenaFightPurchase_1246;
struct ArenaFightPurchase_1246 {
  std::int32_t has_buy_num;  // today
};

}  // namespace YRBridge
