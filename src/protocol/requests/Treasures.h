#pragma once

#include <cstdint>

#include "define/Values.h"
#include "net/Request.h"

namespace YRBridge {

struct RobTreasureQuery : Request<1185, std::uint8_t> {
  void operator()() const { Request::operator()(YRDefine::cardType::treasure); }
};
/// When is each treasure ready again? Also a step of the start-up.
inline constexpr RobTreasureQuery QueryRobTreasureHandler;

}  // namespace YRBridge
