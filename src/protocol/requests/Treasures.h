#pragma once

#include <cstdint>

#include "define/Values.h"
#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Treasures are composed from their fragments; times are seconds of the server's clock.
namespace YRBridge {

struct RobTreasureQuery : QueryRequest<1185, std::uint8_t> {
  void operator()() const { QueryRequest::operator()(YRDefine::cardType::treasure); }
};
/// When is each treasure ready? Also a step of the start-up.
inline constexpr RobTreasureQuery QueryRobTreasureHandler;
struct TreasureTimes {
  struct Treasure {
    std::int32_t id, readyAt;  // 0: it is not being composed
  };
  std::uint8_t cardType;
  Counted<std::uint8_t, Treasure> treasures;
};

template <int messageId>
struct TreasureRequest : Request<messageId, std::int32_t, std::uint8_t> {
  void operator()(int treasure) const {
    Request<messageId, std::int32_t, std::uint8_t>::operator()(treasure, YRDefine::cardType::treasure);
  }
};
inline constexpr TreasureRequest<1183> ComposeTreasure;
struct TreasureBegun {
  std::int32_t id;
  std::uint8_t cardType;
  std::int32_t readyAt;
};
/// Takes the finished one, for one of each fragment.
inline constexpr TreasureRequest<1184> GatherTreasure;
struct TreasureGathered {
  std::int32_t id;
  std::uint8_t cardType;
};

}  // namespace YRBridge
