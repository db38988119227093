#pragma once

#include <cstdint>

#include "data/cache/YRBossCacheModel.h"
#include "net/Request.h"

/// The battle of all players against the world boss. Everything names the boss first.
namespace YRBridge {

using BossParticipants = Counted<std::int32_t, BossParticipant>;

inline constexpr QueryRequest<1550, std::int32_t> SendBossEntry_1550;
struct BossEntry_1550 {
  BossInfo battle;
  BossParticipants participants;
};
inline constexpr Request<1552, std::int32_t> SendBossExit_1552;

inline constexpr Request<1551, std::int32_t> SendBossFight_1551;
struct BossFight_1551 {
  std::int64_t battleId;
  std::int32_t unused1;
  std::uint8_t unused2;
  std::int32_t damage;
  BossParticipants participants;
};

inline constexpr PaidRequest<1553, std::int32_t> SendBossRestFinish_1553;  // pays to attack again at once
inline constexpr PaidRequest<1554, std::int32_t> SendBossDamageForSilver_1554;
inline constexpr PaidRequest<1555, std::int32_t> SendBossDamageForYuanbao_1555;

inline constexpr QueryRequest<1556, std::int32_t> SendBossRanking_1556;  // the rankings by damage
struct BossRanking_1556 {
  std::uint8_t healthPercent;
  std::int32_t ownDamage;
  std::uint8_t unused;
  Counted<std::uint8_t, BossPersonalRank> players;
  Counted<std::uint8_t, BossFamilyRank> families;
  std::int32_t ownRank, familyRank;  // 0 without a place
};
inline constexpr QueryRequest<1557, std::int32_t> SendBossPlaceQuery_1557;
struct BossPlace_1557 {
  std::int32_t rank, damage;
  BossParticipants participants;
};

/// Attacks by itself from now on (1), or no longer (0).
inline constexpr Request<1558, std::int32_t, std::uint8_t> SendBossAutoFight_1558;
/// Pays a substitute, with two options.
inline constexpr Request<1559, std::int32_t, std::uint8_t, std::uint8_t> SendBossSubstitute_1559;
/// Who attacks: the player, the game by itself, or a substitute?
inline constexpr QueryRequest<1560, std::int32_t> SendBossModeQuery_1560;
/// The reply to it and to 1558: 0 the player, 1 the game by itself, 2 a substitute.
struct BossAttackMode {
  std::int32_t bossId;
  std::uint8_t mode;
};

}  // namespace YRBridge
