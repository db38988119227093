#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The operator's activities, told by their ids (`YRActivityCacheModel::GetSelectedPloyId`).
namespace YRBridge {

/// Which of the operator's activities are on?
inline constexpr Request<1620> SendMessage_1620;

/// Which types of activities are there? No screen asks.
inline constexpr Request<1111> SendMessage_1111;
using Message_1111 = Counted<std::int32_t, std::int32_t>;

/// Takes part in an exchange activity, by one of its entries.
inline constexpr Request<1114, std::int32_t, std::int32_t> SendMessage_1114;
struct Message_1114 {
  std::int32_t activity_id;
  std::int32_t detail_id;
  std::int32_t total_exchange_count;
  std::int32_t exchanged_count;
  std::string exchanged_goods;  // awards
};

// Takes a rest in the rest activity, and asks when the player has rested last.
inline constexpr Request<1117, std::int32_t> SendMessage_1117;
inline constexpr Request<1118, std::int32_t> SendMessage_1118;
struct Message_1117 {
  std::int32_t activity_id;
  std::int64_t last_time;  // in ms, but in seconds on the wire
};
void Receive(ZAVByteArray& pack, Message_1117& reply);
using Message_1118 = Message_1117;

/// The player's share in the investment fund; it comes as a push before the reply.
inline constexpr Request<1126, std::int32_t> SendMessage_1126;

}  // namespace YRBridge
