#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

namespace YRBridge {

struct LoginReward : Request<1052, std::int32_t> {
  void operator()(int day) const {
    if (day >= 1) Request::operator()(day);
  }
};
/// Takes the reward of one of the seven login days. There is none before day 1, and nothing is sent then.
inline constexpr LoginReward SendLoginAward_1052;

struct LoginAward_1052 {
  std::int32_t day;
  std::string awards;
  std::string strInfo;  // the days and their states in turn, joined by "_"
};

inline constexpr Request<1236> SendSignIn_1236;

struct SignIn_1236 {
  std::string awards;
};

}  // namespace YRBridge
