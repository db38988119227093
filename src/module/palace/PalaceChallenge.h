#pragma once

#include "common/Params.h"

/// A fight against an examiner. Difficulty 0 is for the next rank, 1 to 3 are for the player's own.
struct PalaceChallenge {
  int difficulty = 0, rank = 0;
};

namespace YRDefine::Param {
inline constexpr ::Param<PalaceChallenge> challenge_palace_npc_info{"challenge_palace_npc_info"};
/// The same fight once more, offered after a win.
inline constexpr ::Param<PalaceChallenge> challenge_palace_npc_info_again{"challenge_palace_npc_info_again"};
}  // namespace YRDefine::Param
