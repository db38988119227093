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

/// Pays for an entry of an activity, which is named first.
template <int messageId>
struct ActivityPurchase : PaidRequest<messageId, std::int32_t, std::int32_t> {
  void operator()(int entry, int activity) const {
    PaidRequest<messageId, std::int32_t, std::int32_t>::operator()(activity, entry);
  }
};

/// How often has the player made each trade of an exchange activity?
inline constexpr Request<1119, std::int32_t> SendMessage_1119;
struct TradeCount {
  std::int32_t id;
  std::int32_t total;  // -1: no limit
  std::int32_t exchanged;
};
struct Message_1119 {
  std::int32_t activity_id;
  Counted<std::int32_t, TradeCount> trades;
};
/// Makes one of them.
inline constexpr ActivityPurchase<1114> SendMessage_1114;
struct Message_1114 {
  std::int32_t activity_id;
  std::int32_t detail_id;
  std::int32_t total_exchange_count;
  std::int32_t exchanged_count;
  std::string exchanged_goods;  // awards
};

/// Which steps has the player reached by recharging or spending?
inline constexpr Request<1112, std::int32_t> SendMessage_1112;
struct StepState {
  std::int32_t id;
  std::uint8_t claimable;
  std::string note;
  std::int32_t claimed;  // how often
  std::int32_t amount;   // recharged or spent
};
struct Message_1112 {
  std::int32_t activity_id;
  Counted<std::int32_t, StepState> steps;
};
/// Takes the reward of one.
inline constexpr Request<1113, std::int32_t, std::int32_t> SendMessage_1113;
struct Message_1113 {
  std::int32_t activity_id;
  std::int32_t step_id;
  std::uint8_t claimable;
  std::string note;
  std::string rewards_get;  // awards
  std::int32_t claimed;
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

// The gifts at times of day: when the player has taken the last one, in seconds, and taking one.
inline constexpr Request<1153, std::int32_t> SendMessage_1153;
inline constexpr Request<1154, std::int32_t, std::int32_t> SendMessage_1154;
struct Message_1153 {
  std::int32_t activity_id;
  std::int32_t last_time;
};
using Message_1154 = Message_1153;

/// The player's funds. They come as push 3056 before the reply.
inline constexpr Request<1126, std::int32_t> SendMessage_1126;
struct OwnedFund {
  std::int32_t id;
  std::uint8_t claimed_days;
  std::int32_t last_claim, expiry;  // in seconds
};
struct Message_3056 {
  std::int32_t activity_id;
  Counted<std::int32_t, OwnedFund> funds;
};
/// Buys a fund.
inline constexpr ActivityPurchase<1127> SendMessage_1127;
/// Takes today's award of one.
inline constexpr Request<1128, std::int32_t, std::int32_t> SendMessage_1128;
struct Message_1128 {
  std::int32_t activity_id;
  std::int32_t fund_id;
  std::string rewards_get;  // awards
};

/// What has the player recharged, and which phone credit has she received?
inline constexpr Request<1156, std::int32_t> SendMessage_1156;
struct Message_1156 {
  std::int32_t activity_id;
  std::int32_t amount;
  std::string received;  // "1_1_4_1": each entry with a value of its own
};
/// Sends credit to a phone, whose number comes twice and is never logged.
inline constexpr Request<1155, std::int32_t, std::int32_t, std::string_view, std::string_view>
    SendMessage_1155;

}  // namespace YRBridge
