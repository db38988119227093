#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// Rewards for the levels that the player has reached. All of them belong to the activity 0.
namespace YRBridge {

struct LevelRewardsQuery : QueryRequest<1129, std::int32_t> {
  void operator()(int activity = 0) const { QueryRequest::operator()(activity); }
};
/// Which are taken? The session gives the answer to the role; also a step of the start-up.
inline constexpr LevelRewardsQuery SendLevelAwardsQuery_1129;

/// Takes one: the activity and the level.
inline constexpr Request<1130, std::int32_t, std::int16_t> SendLevelAward_1130;
struct LevelAward_1130 {
  std::int32_t activity_id;
  std::int16_t level_id;
  std::string award;  // awards
};
void Receive(ZAVByteArray& pack, LevelAward_1130& reply);

}  // namespace YRBridge
