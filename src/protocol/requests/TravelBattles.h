#pragma once

#include <cstdint>

/// Battles at the gates of the travel levels. They are asked for with the requests in
/// `util/server/Requests.h`.
namespace YRBridge {

struct TravelBattle {
  std::uint8_t mapKind;
  bool isWon;
  std::int64_t battleId;
};

}  // namespace YRBridge
