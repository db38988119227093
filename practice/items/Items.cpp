#include <algorithm>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Rewards.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/items/Boxes.h"
#include "practice/items/ItemEffects.h"
#include "practice/mall/Shop.h"
#include "practice/World.h"

/// What becomes of the items of the bag and of the mall.
namespace Practice {
namespace {

/// One thing of a box, by its place there from 0. Of any other kind of box she gets all.
std::string Choose(Reply& /*reply*/, const ItemUse& used) {
  if (used.item.btype != 1) return std::string(ContentsOf(used.item.id));
  const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
  const auto group = static_cast<int>(YRUtils::ToNumber(used.item.base));
  return std::string(Fields{rewards.GetFiveStarBoxRewardByStype(group),
                            ","}[static_cast<std::size_t>(YRUtils::ToNumber(used.extra))]);
}

std::string ChangeGender(Reply& reply, const ItemUse& /*used*/) {
  auto& player = reply.World<Player>();
  player.gender = player.gender == 0 ? 1 : 0;
  reply.Push(3029, U8(16), Text(std::to_string(player.gender)));
  return "";
}

const ItemEffects itemEffects{
    {.id = 1107, .use = ChangeGender},
    {.id = 1315, .use = [](Reply&, const ItemUse& used) { return "G_" + std::to_string(100 * used.count); }},
    {.atype = 35, .use = Choose},
};

/// Two kinds of boxes come with their item id in place of the bag index.
void UseItem(Reply& reply, std::int16_t index, std::int16_t count, std::string_view extra) {
  const auto& items = reply.World<Items>().all;
  auto held = std::ranges::find(items, index, &Item::bagIndex);
  if (held == items.end()) held = std::ranges::find(items, index, &Item::id);
  if (held == items.end()) return reply.Problem("an item that the bag does not hold");
  const std::int16_t id = held->id;
  if (!HasItem(reply, id, count)) return;
  const std::string awards = TakeEffect(reply, id, count, extra);
  if (reply.errorCode != 0) return;
  TakeItem(reply, id, count);
  reply.Add(I16(index), I16(id), Text(awards));
}

/// The prince is told only where one can be meant.
void BuyAndUse(Reply& reply, std::int16_t item, std::int32_t count, ZAVByteArray& rest) {
  const std::string prince = rest.GetAvailable() > 0 ? wire::Read<std::string>(rest) : "nil";
  constexpr int forYuanbao = 1166;
  const Coin coin = reply.id == forYuanbao ? Coin::Yuanbao : Coin::Silver;
  if (!CanBuy(reply, coin, item, count)) return;
  TakeEffect(reply, item, count, prince);
  if (reply.errorCode == 0) PayForGood(reply, coin, item, count);
}

void BuyRoom(Reply& reply, std::int16_t places) {
  if (!Pay(reply, Coin::Yuanbao, places)) return;
  reply.World<Player>().bagPlaces = static_cast<std::int16_t>(reply.World<Player>().bagPlaces + places);
  reply.PushState(3004);
}

void Sell(Reply& reply, std::int16_t item, std::int32_t count) {
  if (item <= 0 || count <= 0) return reply.Problem("nothing sold");
  if (!TakeItem(reply, item, count)) return;
  const std::int64_t price = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item].bprice;
  reply.Add(Given(reply, "A_" + std::to_string(price * count)));
}

void RedeemCode(Reply& reply, std::string_view /*code*/) { reply.Add(Given(reply, "D_1004_1")); }

const Answers itemAnswers{{1011, BuyRoom},   {1031, UseItem},   {1051, RedeemCode},
                          {1166, BuyAndUse}, {1167, BuyAndUse}, {1177, Sell}};

}  // namespace
}  // namespace Practice
