#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"
#include "protocol/requests/IdList.h"

/// Flowers for other players, and the records of those sent (0) and received (1).
namespace YRBridge {

// Gives flowers that are bought at once, and flowers of the bag: to whom, the item, how many, and a few
// words.
inline constexpr PaidRequest<1247, std::string_view, std::int16_t, std::int32_t, std::string_view>
    SendFlowersPurchase_1247;
inline constexpr Request<1248, std::string_view, std::int16_t, std::int32_t, std::string_view>
    SendFlowers_1248;

/// A friend's charm changes in the lists.
struct FlowersPurchase_1247 {
  std::int32_t receiver;  // the role's id
  std::int32_t charm;
};
void Receive(ZAVByteArray& pack, FlowersPurchase_1247& reply);
using Flowers_1248 = FlowersPurchase_1247;

/// The flower that a new player gives while the guide looks on; the server knows which and to whom.
inline constexpr Request<1500> SendGiftOfGuide_1500;

/// The kind of records, the page from 1, and its number of rows.
inline constexpr QueryRequest<1249, std::uint8_t, std::int32_t, std::int16_t> SendFlowerRecordsQuery_1249;

struct FlowerRecord {
  std::int64_t id;
  std::int16_t flowerId;
  std::int32_t flowerCount;
  std::string roleName;
  std::int32_t time;
  std::string whisper;
};
struct GetFlowerListMessage_1249 {
  std::int32_t curPageIndex = 0;  // from 1
  std::int16_t perPageCount = 0;
  std::int32_t maxPageCount = 0;
  Counted<std::uint8_t, FlowerRecord> records;
};
/// Deletes records of that kind.
inline constexpr Request<1250, std::uint8_t, IdList<>> SendDeleteFlowerMessage_1250;

}  // namespace YRBridge
