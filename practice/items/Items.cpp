#include <algorithm>

#include "data/config/Items.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/World.h"

/// What becomes of the items of the bag and of the mall.
namespace Practice {
namespace {

/// The text is the prince who gets the items, "nil" for none.
void UseItem(Reply& reply, std::int16_t index, std::int16_t count, std::string_view /*prince*/) {
  const auto& items = reply.World<Items>().all;
  const auto held = std::ranges::find(items, index, &Item::bagIndex);
  if (held == items.end()) return reply.Problem("an item that the bag does not hold");
  const std::int16_t id = held->id;
  if (!TakeItem(reply, id, count)) return;
  FillUp(reply, id, count);
  reply.Add(I16(index), I16(id), Given(reply, "A_100"));
}

/// The prince is told only where one can be meant.
void BuyAndUse(Reply& reply, std::int16_t item, std::int32_t count, ZAVByteArray& rest) {
  if (rest.GetAvailable() > 0) wire::Read<std::string>(rest);
  constexpr int forYuanbao = 1166;
  const std::int64_t price = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[item].price;
  if (Pay(reply, reply.id == forYuanbao ? Coin::Yuanbao : Coin::Silver, price * count))
    FillUp(reply, item, count);
}

void BuyRoom(Reply& reply, std::int16_t places) {
  if (!Pay(reply, Coin::Yuanbao, places)) return;
  reply.World<Player>().bagPlaces = static_cast<std::int16_t>(reply.World<Player>().bagPlaces + places);
  reply.PushState(3004);
}

void Sell(Reply& reply, std::int16_t item, std::int32_t count) {
  if (item <= 0 || count <= 0) return reply.Problem("nothing sold");
  if (!TakeItem(reply, item, count)) return;
  reply.Add(Given(reply, "A_" + std::to_string(50 * count)));
}

void RedeemCode(Reply& reply, std::string_view /*code*/) { reply.Add(Given(reply, "D_1004_1")); }

const Answers itemAnswers{{1011, BuyRoom},   {1031, UseItem},   {1051, RedeemCode},
                          {1166, BuyAndUse}, {1167, BuyAndUse}, {1177, Sell}};

}  // namespace
}  // namespace Practice
