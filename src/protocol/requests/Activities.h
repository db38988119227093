#pragma once

#include "net/Request.h"

namespace YRBridge {

/// Which of the operator's activities are on?
inline constexpr Request<1620> SendMessage_1620;

}  // namespace YRBridge
