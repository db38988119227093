#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "net/Request.h"

/// The family's wish tree. Members care for it, and fulfil each other's wishes, which hang in slots that are
/// counted from 1.
namespace YRBridge {

/// The tree and the player's wishes.
inline constexpr QueryRequest<1412> SendWishTreeQuery_1412;
struct WishSlot {
  std::string awards;
  int curTime;  // how often it was fulfilled,
  int maxTime;  // and how often it must be
  int isGet;    // 1 once the award is taken
};
struct WishTreeState_1412 {
  std::uint8_t Lv;
  std::int32_t exp;
  std::vector<WishSlot> slots;
};
void Receive(ZAVByteArray& pack, WishTreeState_1412& reply);

/// Cares for the tree: 53 sunshine, 54 water, 55 fertiliser.
inline constexpr Request<1413, std::uint8_t> SendWishTreeCare_1413;
struct WishTreeCare_1413 {
  std::uint8_t action;
  std::int32_t time;  // how often so far
  std::uint8_t Lv;
  std::int32_t exp;
};

/// Makes the wish of that slot, with its awards.
inline constexpr Request<1414, std::uint8_t, std::string_view> SendFamilyWish_1414;
struct FamilyWish_1414 {
  std::uint8_t index;
  std::int32_t count;   // how often it was fulfilled
  std::int32_t wishes;  // that the player has made
};

/// Takes the award of a fulfilled wish.
inline constexpr Request<1415, std::uint8_t> SendFamilyWishAward_1415;
struct FamilyWishAward_1415 {
  std::uint8_t index;
  std::string awards;
};

}  // namespace YRBridge
