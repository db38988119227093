#pragma once

#include <cstdint>
#include <string>

#include "framework/ReplyWait.h"
#include "net/Request.h"

namespace YRBridge {

struct LoginReward : Request<1052, std::int32_t> {
  void operator()(int day) const {
    if (day >= 1) return Request::operator()(day);
    The<ReplyWait>().OnReply(id);
  }
};
/// Takes the reward of one of the seven login days. There is none before day 1, and nothing is sent then.
inline constexpr LoginReward SendMessage_1052;

struct Message_1052 {
  std::int32_t day;
  std::string awards;
  std::string strInfo;  // the days and their states in turn, joined by "_"
};

/// Signs in for today.
inline constexpr Request<1236> SendMessage_1236;

struct Message_1236 {
  std::string awards;
};

}  // namespace YRBridge
