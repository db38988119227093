#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "common/Params.h"
#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Recharging for three days, each of which brings gifts or phone credit.
namespace YRBridge {

struct FareDay {
  std::int32_t activity_detail_ID;
  std::uint8_t activity_day_num;
  std::string award_info;  // two awards
  std::int32_t fare_num;
  std::uint8_t award_status;  // 0 not yet, 1 open, 2 taken
};

inline constexpr QueryRequest<1598, std::int32_t> SendFareQuery_1598;
struct FareState_1598 {
  std::int32_t activity_ID, join_role_num, charge_totle_num, limit_totle_num, limit_for_join_activity_num;
  std::int32_t activity_begin_time, activity_over_time;  // in seconds
  Counted<std::int32_t, FareDay> every_award_info_table;
};

/// Takes the gifts of a day: activity, detail, day and the kind of reward.
inline constexpr Request<1599, std::int32_t, std::int32_t, std::uint8_t, std::uint8_t> SendFareAward_1599;
/// Or its credit, for a phone. The number is never logged.
inline constexpr Request<1599, std::int32_t, std::int32_t, std::uint8_t, std::uint8_t, std::string_view>
    SendFareToPhone_1599;
struct FareAward_1599 {
  std::int32_t activity_ID, activity_detail_ID;
  std::uint8_t activity_day_num, mode;
  std::string award;
};

}  // namespace YRBridge

/// The credit for which the player types her phone number.
struct FareCredit {
  std::function<bool()> stands;  // whether it can still be sent
  std::function<void(const std::string& phone)> send;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<FareCredit> fare_phone_num{"fare_phone_num"};
}  // namespace YRDefine::Param
