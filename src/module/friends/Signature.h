#pragma once

#include <cstdint>
#include <string>

#include "common/Params.h"
#include "data/cache/FriendRecords.h"
#include "platform/bytes/Wire.h"

/// A player's signature and who likes it: the reply to message 1076, in wire order. Profile and friends both
/// ask.
struct PlayerSignature {
  std::string name;
  std::uint8_t vipLevel = 0;
  std::string signature;
  std::uint8_t isPraise = 0;
  std::int32_t praiseNum = 0;
  Counted<std::uint8_t, std::string> playerNameTab;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PlayerSignature> UISeeSignature{"UISeeSignature"};
/// The friend with whom the player wants to do something.
inline constexpr ::ParamKey<FriendPtr> UIInteract{"UIInteract"};
}  // namespace YRDefine::Param
