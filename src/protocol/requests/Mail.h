#pragma once

#include "net/Request.h"

namespace YRBridge {

/// How many mails are unread?
inline constexpr Request<1026> SendMessage_1026;

}  // namespace YRBridge
