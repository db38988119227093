#pragma once

#include <cstdint>

#include "common/Params.h"
#include "util/server/Requests.h"

/// A fight against an examiner. Difficulty 0 is for the next rank, 1 to 3 are for the player's own.
struct PalaceChallenge {
  int difficulty = 0, rank = 0;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PalaceChallenge> challenge_palace_npc_info{"challenge_palace_npc_info"};
/// The same fight once more, offered after a win.
inline constexpr ::ParamKey<PalaceChallenge> challenge_palace_npc_info_again{
    "challenge_palace_npc_info_again"};
}  // namespace YRDefine::Param

namespace YRBridge {
/// Fights the examiner of that rank at a difficulty from 1 to 3. The examiner's screen sends it, and the win
/// screen for the same fight once more.
inline constexpr FightRequest<1209, std::uint8_t, std::uint8_t> SendExaminerFight_1209;
struct ExaminerFight_1209 {
  std::uint8_t unused1, unused2;
  std::int64_t battleId;
};
}  // namespace YRBridge
