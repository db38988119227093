#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

namespace YRBridge {

/// Claims the award of the main-line task whose goal is reached.
inline constexpr Request<1093, std::int32_t> SendTaskAward_1093;
struct TaskAward_1093 {
  std::int32_t unused;
  std::string award;
  std::int32_t nextTask;  // 0 when there is none
};

/// The player has done what that task asks for. No reply.
inline constexpr Request<1094, std::int32_t> SendTaskDone_1094;

}  // namespace YRBridge
