#pragma once

#include <cstdint>
#include <vector>

#include "data/cache/RankRecords.h"
#include "net/Request.h"

namespace YRBridge {

/// A whole leaderboard: 1 couples, 2 level, 3 attack, 4 defence, 5 official rank, 6 charm, 7 families, 8 and
/// 9 the palace fights, 10 servants.
inline constexpr QueryRequest<1321, std::uint8_t> SendQueryRankMessage_1321;

struct RankInfoMessage_1321 {
  std::uint8_t type = 0;
  OwnRank myself;
  std::vector<RankEntry> playerlist;
};
void Receive(ZAVByteArray& pack, RankInfoMessage_1321& reply);

}  // namespace YRBridge
