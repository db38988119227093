#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "common/Platform.h"
#include "net/Request.h"
#include "platform/device/ZAVPlatformUtil.h"

/// Recharging, and the gifts that come with it.
namespace YRBridge {

/// Takes the gift for the first recharge.
inline constexpr Request<1050> SendRecvFirstChargePackage;

/// The role has no such gift to take any more.
struct RecvFirstChargePackage {
  std::string package_content;  // awards
};
void Receive(ZAVByteArray& pack, RecvFirstChargePackage& reply);

/// Buys the privilege pack of a VIP level, by its item.
inline constexpr PaidRequest<1231, std::int16_t> SendRecvVipPackage;

struct RecvVipPackage {
  std::string package_content;  // awards
};

/// Takes today's VIP gift.
inline constexpr Request<1232> SendRecvDailyVipPackage;

/// A receipt of the app store, for the server to check. The store's kind of purchase is always 1.
inline void SendCashMessage_1301(int kind, std::string_view productId, int quantity,
                                 std::string_view transactionId, std::string_view encodedReceipt,
                                 std::string_view countryId) {
  using Text = std::string_view;
  constexpr Request<1301, std::uint8_t, Text, std::int32_t, Text, Text, Text, Text, Text, Text, Text> send;
  send(kind, productId, quantity, transactionId, encodedReceipt, ZAVPlatformUtil::GetDeviceID(),
       ZAVPlatformUtil::GetDeviceMac(), ZAVPlatformUtil::GetDeviceModel(), YRUtils::GetChannelIden(),
       countryId);
}

}  // namespace YRBridge
