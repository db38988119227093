#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The operator's activities, told by their ids (`YRActivityCacheModel::GetSelectedPloyId`).
namespace YRBridge {

inline constexpr QueryRequest<1620> SendActivitiesQuery_1620;

/// Which types of activities are there? No screen asks.
inline constexpr QueryRequest<1111> SendActivityTypesQuery_1111;
using ActivityTypes_1111 = Counted<std::int32_t, std::int32_t>;

/// Pays for an entry of an activity, which is named first.
template <int messageId>
struct ActivityPurchase : PaidRequest<messageId, std::int32_t, std::int32_t> {
  void operator()(int entry, int activity) const {
    PaidRequest<messageId, std::int32_t, std::int32_t>::operator()(activity, entry);
  }
};

/// How often has the player made each trade of an exchange activity?
inline constexpr QueryRequest<1119, std::int32_t> SendActivityTradesQuery_1119;
struct TradeCount {
  std::int32_t id;
  std::int32_t total;  // -1: no limit
  std::int32_t exchanged;
};
struct ActivityTrades_1119 {
  std::int32_t activity_id;
  Counted<std::int32_t, TradeCount> trades;
};
inline constexpr ActivityPurchase<1114> SendActivityTrade_1114;
struct ActivityTrade_1114 {
  std::int32_t activity_id;
  std::int32_t detail_id;
  std::int32_t total_exchange_count;
  std::int32_t exchanged_count;
  std::string exchanged_goods;  // awards
};

/// Which steps has the player reached by recharging or spending?
inline constexpr QueryRequest<1112, std::int32_t> SendActivityStepsQuery_1112;
struct StepState {
  std::int32_t id;
  std::uint8_t claimable;
  std::string note;
  std::int32_t claimed;  // how often
  std::int32_t amount;   // recharged or spent
};
struct ActivitySteps_1112 {
  std::int32_t activity_id;
  Counted<std::int32_t, StepState> steps;
};
inline constexpr Request<1113, std::int32_t, std::int32_t> SendActivityStepAward_1113;
struct ActivityStepAward_1113 {
  std::int32_t activity_id;
  std::int32_t step_id;
  std::uint8_t claimable;
  std::string note;
  std::string rewards_get;  // awards
  std::int32_t claimed;
};

// Takes a rest in the rest activity, and asks when the player has rested last.
inline constexpr Request<1117, std::int32_t> SendActivityRest_1117;
inline constexpr QueryRequest<1118, std::int32_t> SendActivityRestQuery_1118;
struct ActivityRest_1117 {
  std::int32_t activity_id;
  std::int64_t last_time;  // in ms, but in seconds on the wire
};
void Receive(ZAVByteArray& pack, ActivityRest_1117& reply);
using ActivityRestState_1118 = ActivityRest_1117;

// The gifts at times of day: when the player has taken the last one, in seconds, and taking one.
inline constexpr QueryRequest<1153, std::int32_t> SendHourlyAwardQuery_1153;
inline constexpr Request<1154, std::int32_t, std::int32_t> SendHourlyAward_1154;
struct HourlyAwardState_1153 {
  std::int32_t activity_id;
  std::int32_t last_time;
};
using HourlyAward_1154 = HourlyAwardState_1153;

/// The player's funds. They come as push 3056 before the reply.
inline constexpr QueryRequest<1126, std::int32_t> SendFundsQuery_1126;
struct OwnedFund {
  std::int32_t id;
  std::uint8_t claimed_days;
  std::int32_t last_claim, expiry;  // in seconds
};
struct Funds_3056 {
  std::int32_t activity_id;
  Counted<std::int32_t, OwnedFund> funds;
};
inline constexpr ActivityPurchase<1127> SendFundPurchase_1127;
/// Takes today's award of one.
inline constexpr Request<1128, std::int32_t, std::int32_t> SendFundAward_1128;
struct FundAward_1128 {
  std::int32_t activity_id;
  std::int32_t fund_id;
  std::string rewards_get;  // awards
};

/// What has the player recharged, and which phone credit has she received?
inline constexpr QueryRequest<1156, std::int32_t> SendPhoneCreditQuery_1156;
struct PhoneCreditState_1156 {
  std::int32_t activity_id;
  std::int32_t amount;
  std::string received;  // "1_1_4_1": each entry with a value of its own
};
/// Sends credit to a phone, whose number comes twice and is never logged.
inline constexpr Request<1155, std::int32_t, std::int32_t, std::string_view, std::string_view>
    SendPhoneCredit_1155;

}  // namespace YRBridge
