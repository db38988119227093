#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// Where the prizes of a holiday activity are sent.
namespace YRBridge {

/// Keeps the address: the activity, then name, address, phone and messenger number.
inline constexpr Request<1700, std::int32_t, std::string_view, std::string_view, std::string_view,
                         std::string_view>
    SendPrizeAddress_1700;
struct PrizeAddress_1700 {
  std::int32_t activity;
};

/// The address that is kept for an activity.
inline constexpr QueryRequest<1704, std::int32_t> SendPrizeAddressQuery_1704;
struct PrizeAddressState_1704 {
  std::int32_t nId;
  std::string strName;
  std::string strAddr;
  std::string strPhone;
  std::string strQQ;  // messenger number
};

}  // namespace YRBridge
