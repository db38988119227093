#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The operator's lotteries, told by the ids of their activities. Most prizes are drawn with one request and
/// given with a second one, after the show.
namespace YRBridge {

// The lucky wheel: how often it was turned, a turn, and its prize, for which the turn's cost and award are
// named again.
inline constexpr QueryRequest<1120, std::int32_t> SendWheelQuery_1120;
struct WheelState_1120 {
  std::int32_t activity, turnsUsed;
};
inline constexpr Request<1121, std::int32_t> SendFreeTurn_1121;
inline constexpr PaidRequest<1121, std::int32_t> SendPaidTurn_1121;
struct WheelTurn_1121 {
  std::int32_t activity, cost;
  std::string segment;  // what stands on it
  std::int32_t award;   // yuanbao
};
inline constexpr Request<1125, std::int32_t, std::int32_t, std::int32_t> SendTurnPrize_1125;
struct TurnPrize_1125 {
  std::int32_t activity, cost, award;
};

// Scratch cards: how many there were, a new one with its price, and its prize.
inline constexpr QueryRequest<1122, std::int32_t> SendCardsQuery_1122;
struct CardsState_1122 {
  std::int32_t activity, used, lastTime, free;
};
inline constexpr Request<1123, std::int32_t, std::int32_t> SendFreeCard_1123;
inline constexpr PaidRequest<1123, std::int32_t, std::int32_t> SendPaidCard_1123;
struct ScratchCard_1123 {
  std::int32_t activity, used, lastTime;
  std::string places;  // nine ids of `ploy_ggk`, joined by "_"
  std::uint8_t prize;  // 0 for none
};
inline constexpr Request<1124, std::int32_t, std::uint8_t> SendCardPrize_1124;
struct CardPrize_1124 {
  std::int32_t activity;
  std::uint8_t prize;
  std::string award;
};

// The sixteen drawers: how lucky the player is, a draw, the free one of a full lucky bar, and the prize.
inline constexpr QueryRequest<1157, std::int32_t> SendLuckQuery_1157;
struct Luck_1157 {
  std::int32_t activity, luck;
};
inline constexpr PaidRequest<1158, std::int32_t> SendDraw_1158;
inline constexpr Request<1168, std::int32_t> SendLuckyDraw_1168;
struct Draw_1158 {
  std::int32_t activity, luck;
  std::uint8_t cell;
};
inline constexpr Request<1159, std::int32_t, std::uint8_t> SendDrawPrize_1159;
struct DrawPrize_1159 {
  std::int32_t activity;
  std::uint8_t cell;
  std::string award;
};
/// Who has won what: the activity, the kind of the record, and always 0. Those who ask tag their request and
/// take only the reply with their own tag.
inline constexpr QueryRequest<1160, std::int32_t, std::uint8_t, std::uint8_t> SendWinnersQuery_1160;
struct Winners_1160 {
  struct Winner {
    std::string name, award;
  };
  std::int32_t activity;
  Counted<std::uint8_t, Winner> winners;
};

// The wishing tree: what it knows of the player, the records of one kind, and one wish or ten.
struct Wish {
  std::string name, award;
  std::int32_t time, server;
};
inline constexpr QueryRequest<1701, std::int32_t> SendWishesQuery_1701;
struct WishesState_1701 {
  std::string unused1;
  std::int32_t unused2;
  std::int16_t unused3;
  std::int32_t unused4;
  std::int32_t points, luck;
  Counted<std::uint8_t, Wish> latest;
};
inline constexpr QueryRequest<1702, std::int32_t, std::uint8_t> SendWishRecords_1702;
struct WishRecords_1702 {
  std::string unused1;
  std::int32_t unused2;
  std::int16_t unused3;
  std::int32_t unused4;
  std::uint8_t kind;
  std::int32_t points;
  Counted<std::uint8_t, Wish> wishes;
};
inline constexpr PaidRequest<1703, std::int32_t, std::uint8_t> SendWish_1703;
struct WishGranted_1703 {
  std::int32_t activity;
  std::uint8_t cell;  // 0 when no light runs
  std::string award;
  std::int32_t points, luck;
};

}  // namespace YRBridge
