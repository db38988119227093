#pragma once

#include <cstdint>
#include <map>

#include "net/Request.h"

/// Flowers for the characters of the story, and how they like the player for it.
namespace YRBridge {

/// Gives a character flowers: which, and how many.
inline constexpr Request<1509, std::int16_t, std::int16_t, std::int32_t> SendMessage_1509;
/// The same with flowers that are bought for it.
inline constexpr PaidRequest<1509, std::int16_t, std::int16_t, std::int32_t> SendPaidFlowers_1509;
struct Message_1509 {
  std::int16_t npcID;
  std::int32_t Likely;  // the favour
  std::int16_t count;
  std::uint8_t lv;
};

/// The favour of all characters.
inline constexpr Request<1510> SendMessage_1510;
struct CharacterFavour {
  std::int16_t npcID;
  std::int32_t like;
  std::int16_t count;
  std::int32_t lv;
};
struct Message_1510 : std::map<int, CharacterFavour> {};  // by character
void Receive(ZAVByteArray& pack, Message_1510& reply);

}  // namespace YRBridge
