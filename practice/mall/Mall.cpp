/*
 * Sells the goods of the mall and tells the client what the player has bought and which offers she
 * has. A purchase passes CanBuy and PayForGood before its contents are worked out and given. Those
 * two and PriceForHer lie outside the inner namespace, so that other code can sell at the same
 * prices and against the same daily counts. Purchases and offers are kept in Shop; a new day
 * clears the purchases and leaves the offers.
 */
#include <fmt/format.h>

#include <map>

#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "practice/Answers.h"
#include "practice/draws/Draws.h"
#include "practice/Goods.h"
#include "practice/items/Boxes.h"
#include "practice/mall/Shop.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr std::int16_t soldOut = 8005;  // the error code

/// How much of each good she has bought today, and what is cheaper for her.
struct Shop {
  std::map<int, int> bought{{2023, 1}};
  std::map<int, std::int32_t> offers{{2015, 240}};
};
const NewDay shopOfToday{[](Reply& reply) { reply.World<Shop>().bought.clear(); }};

const MallRow& GoodOf(int id) { return ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[id]; }

bool IsLeft(Reply& reply, const MallRow& good, std::int32_t count) {
  // A limit of 0 or less is no limit. Otherwise the VIP level may add to it: with a limit of 5, 2
  // more and 6 bought, one passes (7 <= 7) and two are refused.
  if (good.limit <= 0) return true;
  const int level = reply.World<Player>().vipLevel;
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetVipConfigModelByLevel(level);
  const int more = vip && good.extend != "-1" ? vip->count : 0;
  return reply.World<Shop>().bought[good.id] + count <= good.limit + more;
}

/// Packs of cards are opened at once.
std::string Content(Reply& reply, int good) {
  if (const int door = DoorOf(good)) return Select(reply, door);
  const bool holdsCards = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[good].hlimit > 0;
  return holdsCards ? std::string(ContentsOf(good)) : "";
}

void Buy(Reply& reply, std::int16_t id, std::int32_t count) {
  if (GoodOf(id).up != 1 || count < 1) return reply.Problem("a purchase of what is not for sale");
  constexpr int forYuanbao = 1161;
  const Coin coin = reply.id == forYuanbao ? Coin::Yuanbao : Coin::Silver;
  if (!CanBuy(reply, coin, id, count)) return;
  PayForGood(reply, coin, id, count);

  std::string awards = Content(reply, id);
  // Content is worked out anew for each piece. A good without any goes out as itself: if 2015 has
  // none, three of it become "D_2015_3".
  for (int i = 1; i < count && !awards.empty(); ++i) awards += "," + Content(reply, id);
  if (awards.empty()) awards = fmt::format("D_{}_{}", id, count);
  reply.Add(Given(reply, awards));
}

void TellPurchases(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [good, count] : reply.World<Shop>().bought)
    rows.push_back({I16(good), I16(count), I32(0)});
  reply.Add(List32(rows));
}

Bytes Offers(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [good, price] : reply.World<Shop>().offers)
    rows.push_back({Text(fmt::format("{}_1", good)), I32(price)});
  return List32(rows);
}
void TellOffers(Reply& reply) { reply.Add(Offers(reply)); }

const Answers mallAnswers{{1161, Buy}, {1162, Buy}, {1164, TellPurchases}, {1165, TellOffers}};

}  // namespace

bool HasOfferFor(Reply& reply, int good) { return reply.World<Shop>().offers.contains(good); }

std::int64_t PriceForHer(Reply& reply, int good) {
  // The offer is looked for first, because [] would add a missing good to the map at a price of 0.
  return HasOfferFor(reply, good) ? reply.World<Shop>().offers[good] : GoodOf(good).price;
}

void ChangePrices(Reply& reply) {
  auto& offers = reply.World<Shop>().offers;
  // PriceForHer reads the offer that stands, so a good that is no costume goes on from there with
  // each call: 240, 241, 242.
  for (const MallRow& good : ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).Rows())
    offers[good.id] = static_cast<std::int32_t>(PriceForHer(reply, good.id) + 1);
  for (const ClothRow& costume : ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth).Rows())
    if (offers.erase(costume.a) == 0) offers[costume.a] = 1;
  reply.Push(1165, Offers(reply));
}

bool CanBuy(Reply& reply, Coin coin, int good, std::int32_t count) {
  if (!IsLeft(reply, GoodOf(good), count)) return reply.Refuse(soldOut), false;
  return CanPay(reply, coin, PriceForHer(reply, good) * count);
}

void PayForGood(Reply& reply, Coin coin, int good, std::int32_t count) {
  // Counted after Pay has succeeded, so a failed payment uses up nothing of the daily limit.
  if (Pay(reply, coin, PriceForHer(reply, good) * count)) reply.World<Shop>().bought[good] += count;
}

}  // namespace Practice
