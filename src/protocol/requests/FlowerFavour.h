#pragma once

#include <cstdint>
#include <map>

#include "net/Request.h"

/// Flowers for the characters of the story, and how they like the player for it.
namespace YRBridge {

/// Gives a character flowers: which, and how many.
inline constexpr Request<1509, std::int16_t, std::int16_t, std::int32_t> SendCharacterFlowers_1509;
/// The same with flowers that are bought for it.
inline constexpr PaidRequest<1509, std::int16_t, std::int16_t, std::int32_t> SendPaidFlowers_1509;
struct CharacterFlowers_1509 {
  std::int16_t npcID;
  std::int32_t Likely;  // the favour
  std::int16_t count;
  std::uint8_t lv;
};

inline constexpr QueryRequest<1510> SendFavoursQuery_1510;
struct CharacterFavour {
  std::int16_t npcID;
  std::int32_t like;
  std::int16_t count;
  std::int32_t lv;
};
struct Favours_1510 : std::map<int, CharacterFavour> {};  // by character
void Receive(ZAVByteArray& pack, Favours_1510& reply);

}  // namespace YRBridge
