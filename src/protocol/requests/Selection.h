#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// The selection of new companions.
namespace YRBridge {

/// A free visit, through one of `YRDefine::xuanxiuType`.
inline constexpr Request<1141, std::uint8_t> SendSelection_1141;

struct Selection_1141 {
  std::uint8_t unused;
  std::string card;  // an award
};

}  // namespace YRBridge
