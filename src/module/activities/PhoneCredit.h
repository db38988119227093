#pragma once

#include <functional>
#include <string>

#include "common/Params.h"

/// Phone credit that the player has earned, on its way from the list over the form to the window that
/// confirms it.
struct PhoneCredit {
  int activity = 0, entry = 0;
  int amount = 0;
  bool isOnlyOne = false;        // of this activity she gets one and no more
  std::function<bool()> stands;  // whether it can still be sent
  /// When the server has it; the number is never logged.
  std::function<void(const std::string& phoneNumber)> sent;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PhoneCredit> phone_credit{"phone_credit"};
/// The phone that gets it.
inline constexpr ::ParamKey<std::string> receive_fee_phone_num{"receive_fee_phone_num"};
}  // namespace YRDefine::Param
