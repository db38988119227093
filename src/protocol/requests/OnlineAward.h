#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// What the player gets for being online, several times a day.
namespace YRBridge {

/// When is the next award ready?
inline constexpr QueryRequest<1597> SendOnlineAwardQuery_1597;
struct OnlineAwardState_1597 {
  std::int32_t secondsLeft;  // 0 when it is ready, -1 when all of today's are taken
  std::string nextAward;     // awards
};

/// Takes the one that is ready.
inline constexpr Request<1596> SendOnlineAward_1596;
struct OnlineAward_1596 {
  std::string award;  // awards
  OnlineAwardState_1597 next;
};

}  // namespace YRBridge
