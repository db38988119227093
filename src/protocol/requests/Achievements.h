#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

namespace YRBridge {

/// The achievements of a category (`YRAchievementCacheModel`), which come as a push, or for 0 how many are
/// finished in each.
inline constexpr QueryRequest<1221, std::uint8_t> SendQueryAchievementMessage_1221;

struct AchievementMessage_1221 {
  struct Category {
    std::uint8_t achievement_type;
    std::int32_t achievement_finished;
  };
  std::uint8_t type;
  Counted<std::uint8_t, Category> type_list;  // of all categories, only for 0
};
void Receive(ZAVByteArray& pack, AchievementMessage_1221& reply);

/// Takes the reward for reaching that number of achievement points.
inline constexpr Request<1222, std::int32_t> SendAchievementPrizeMessage_1222;

struct AchievementPrizeMessage_1222 {
  std::string rewards_get;  // awards
  std::int32_t rewards_get_point;
};

namespace Push {
inline constexpr int achievementsFinished = 3051;
}  // namespace Push

}  // namespace YRBridge
