#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The banquet that an official holds for everybody: who taps most in a round wins.
namespace YRBridge {

/// Is there one? Also a step of the start-up.
inline constexpr QueryRequest<1283> SendBanquetQuery_1283;
struct BanquetState_1283 {
  std::uint8_t eventId;  // 14: the banquet
  std::int32_t endTime;  // in server seconds, 0 when there is none
};

inline constexpr Request<1284> SendBanquetEntry_1284;
struct BanquetEntry_1284 {
  std::int32_t join;  // rounds that the player has left
  std::int16_t shake;
  std::int32_t rank;
  std::int16_t lunchID;        // the size of the banquet, 1 to 3
  std::uint8_t isSame;         // 1 for the one set of prizes, else the other
  std::int16_t preShakeCount;  // taps in the player's last round
};

/// Who is best? A page, from 1, and its number of rows.
inline constexpr QueryRequest<1285, std::int32_t, std::int16_t> SendBanquetRanking_1285;
struct BanquetRanking_1285 {
  struct Guest {
    std::int32_t rank;
    std::string name;
    std::uint8_t vip;
    std::string head;
    std::int16_t lv;
    std::int32_t id;
    std::uint8_t sex;
    std::string familyName;
    std::int16_t shake;  // taps
  };
  std::int32_t page;
  std::int16_t rowsPerPage;
  std::int32_t pageCount;
  std::int32_t ownRank;
  Counted<std::int32_t, Guest> guests;
};

/// The player has tapped so often in this round.
inline constexpr Request<1286, std::int16_t> SendBanquetTaps_1286;
struct BanquetResult_1286 {
  std::string award;  // awards
  std::int32_t join;  // rounds left
  std::int16_t shake;
  std::int32_t rank;
};

}  // namespace YRBridge
