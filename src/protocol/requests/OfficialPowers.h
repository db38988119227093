#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// What a ranked official may do to another player, or with the banquet to everybody.
namespace YRBridge {

template <template <int, class...> class Sent>
struct PowerUse : Sent<1275, std::uint8_t, std::string_view, std::uint8_t, std::string_view> {
  void operator()(std::string_view target, int power, bool force, std::string_view extra) const {
    Sent<1275, std::uint8_t, std::string_view, std::uint8_t, std::string_view>::operator()(power, target,
                                                                                           force, extra);
  }
};
/// Uses a power: on whom or "", which one, whether by force for a price, and what it needs beside: for 13 the
/// name and the title to grant, "3_7", for 14 the size of the banquet.
inline constexpr PowerUse<Request> SendPower_1275;
/// With force, or for a banquet: those cost money.
inline constexpr PowerUse<PaidRequest> SendPaidPower_1275;
/// The same while the guide runs.
inline constexpr Request<1278> SendPowerOfGuide_1278;

struct PowerEffect_1275 {
  std::int32_t id;
  std::uint8_t eventId;
  std::string strMsg;
};
struct PowerOutcome {
  /// 0; or `YRNetFactory::errorUnlessForced`, when the player has to be asked whether she pays for force; or
  /// another number, when she has been told what is wrong.
  int error = 0;
  PowerEffect_1275 reply;
};
/// The reply to `SendPower_1275` and `SendPaidPower_1275`.
PowerOutcome ReceivePowerEffect_1275(ZAVByteArray& pack);

struct PowerTarget {
  std::int32_t role_id;
  std::string name;
  std::string head_info;
  std::uint8_t vip_level;
  std::uint8_t gender;
  std::uint8_t guanpin;    // official rank
  std::int32_t shengwang;  // renown
  std::int32_t horn;
  std::int16_t lv;
};

/// On whom could the player use that power? Of her friends only (1) or of all (0).
inline constexpr QueryRequest<1276, std::uint8_t, std::uint8_t> SendPowerTargetsQuery_1276;
struct CountedPowerTarget {
  PowerTarget player;
  std::int32_t count;
};
using PowerTargets_1276 = Counted<std::uint8_t, CountedPowerTarget>;

/// Looks for a player by name.
inline constexpr QueryRequest<1277, std::string_view> SendPowerTargetSearch_1277;
using FoundPowerTargets_1277 = Counted<std::uint8_t, PowerTarget>;

/// Ends a power's rest, for a price.
inline constexpr PaidRequest<1279, std::uint8_t> SendPowerRestFinish_1279;

}  // namespace YRBridge
