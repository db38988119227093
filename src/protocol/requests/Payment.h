#pragma once

#include "common/Platform.h"
#include "net/Request.h"
#include "platform/device/ZAVPlatformUtil.h"

namespace YRBridge {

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
