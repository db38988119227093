#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Raids: chapters of gates, and the sweep that clears them one after another. Asking for a battle is in
/// `util/server/Requests.h`.
namespace YRBridge {

/// How far has the player come in each chapter?
inline constexpr QueryRequest<1191> SendQueryRaidProgress_1191;

struct RaidBattle_1192 {
  bool success;
  std::int64_t battleID;
};

/// Begins a chapter anew, or all of them for 0.
inline constexpr PaidRequest<1193, std::int16_t> SendResetRaid_1193;

/// Starts the sweep.
inline constexpr Request<1194> SendStartFastRaid_1194;
struct StartFastRaid_1194 {
  std::int32_t time;
  ToEnd<std::int32_t> gates;  // to be cleared
};

/// Sweeps one gate of a chapter.
inline constexpr Request<1195, std::int16_t, std::int32_t> SendExecuteSingleFastRaid_1195;
struct ExecuteSingleFastRaid_1195 {
  std::int32_t time;
  std::int32_t nextGateID;
  std::int32_t curGateID;
  std::string curAward;
};

/// Finishes the sweep at once.
inline constexpr PaidRequest<1196> SendFinishFastRaid_1196;
struct FinishFastRaid_1196 {
  struct Gate {
    std::int32_t id;
    std::string award;
  };
  Counted<std::int32_t, Gate> gates;
};

}  // namespace YRBridge
