/*
 * Sends the pushes that fill the bags of cards and items, and checks the caches after each. A row
 * for Expect holds the message id, the body, the event names and a check. The rows build on one
 * another, because the caches keep what earlier rows brought.
 */
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRStarListCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "platform/bytes/MessageCodec.h"
#include "tests/session/pushes/PushTest.h"

using YRCacheManager::GetBagDataModel, YRCacheManager::GetItemBagDataModel;

namespace {

using CardPushesTest = PushTest;

// Writes one card in the order in which the push carries it, with the id twice. Places such as
// "0,2,0" make the card count as used.
Bytes Card(std::int64_t uuid, int type, int id, int level, std::string_view places = "0,0,0") {
  return {I64(uuid), I32(id), U8(type), I16(level), I32(0), Text(places), I16(0), I32(id), I16(0)};
}

TEST_F(CardPushesTest, FillTheBagOfCards) {
  const auto level = [](std::int64_t uuid) {
    return GetBagDataModel().GetCardItemByCardUId(uuid)->GetCardLevel();
  };
  // The second 3023 raises card 501 from level 3 to 4 instead of adding a double. In 3048 the
  // unknown 999 must not keep 502 from being removed.
  Expect({
      {3023, List16({Card(501, 1, 5001, 3, "0,2,0"), Card(502, 2, 24001, 1)}), "",
       [] { EXPECT_TRUE(GetBagDataModel().GetCardItemByCardUId(501)->IsUsed()); }},
      {3023, List16({Card(501, 1, 5001, 4), Card(503, 9, 24001, 1)}), "", [&] { EXPECT_EQ(level(501), 4); }},
      {3048, List32({I64(999), I64(502)}), "",
       [] { EXPECT_FALSE(GetBagDataModel().GetCardItemByCardUId(502)); }},
      {3079, I32(60), "", [] { EXPECT_EQ(GetBagDataModel().GetCardsCount(), 60); }},
      {3024, List16({I32(5001), I32(4005)}), "", {}},
  });

  const std::string packed = MessageCodec::Compress(List16({Card(504, 3, 24001, 7)}).raw);
  server.game.Send({3023, 0, packed, 0, true});
  Run(200ms);
  EXPECT_EQ(level(504), 7);
  // Half a packed body cannot be unpacked, and card 504 keeps its level 7.
  server.game.Send({3023, 0, packed.substr(0, packed.size() / 2), 0, true});
  Run(200ms);
  EXPECT_EQ(level(504), 7);
}

TEST_F(CardPushesTest, FillTheBagOfItems) {
  const auto count = [](int id) { return GetItemBagDataModel().GetItemCount(id); };
  // Two items of six bytes and one byte too many. 3010 has no count in front, so the end of the
  // body ends the list.
  const Bytes twoAndAHalf{I16(71), I16(1004), I16(5), I16(72), I16(1005), I16(6), U8(9)};
  Expect({
      {3008, List16({{I16(70), I16(1006), I16(4)}}), "UpdatePropItemInfoEvent",
       [&] { EXPECT_EQ(count(1006), 4); }},
      {3010, twoAndAHalf, "UpdatePropItemInfoEvent",
       [&] {
         EXPECT_EQ(count(1004), 5);
         EXPECT_EQ(count(1005), 6);
       }},
      {3011,
       {I16(71), I16(0), I16(72), I16(2)},
       "UpdatePropItemInfoEvent",
       [&] {
         // The pairs are a place in the bag and its new count: 0 removes the item at 71, and 2
         // replaces the 6 at 72.
         EXPECT_FALSE(GetItemBagDataModel().GetItem(1004));
         EXPECT_EQ(count(1005), 2);
       }},
  });
  log.clear();  // it tells of the half
}

}  // namespace
