/*
 * Books what the player buys. A web order is turned into a deed that credits the recharge once it
 * is given a Reply, while game requests hand out the first gift and the VIP packs. What was bought
 * is kept in Recharges, Turnover and Player, and the states further down read it from there for
 * the client. GiveVipExp itself pushes nothing, so its callers push 3032 after it.
 */
#include <algorithm>
#include <set>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "define/Values.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/Pages.h"
#include "practice/player/Newcomer.h"
#include "practice/States.h"
#include "practice/World.h"

/// The practice store: every order is paid at once, every receipt is good, and VIPs get what is theirs.
namespace Practice {
namespace {

struct Recharges {
  std::set<int> products;  // bought before
  std::set<int> packs{1};  // of the VIP levels
};

Bytes Joined(const std::set<int>& numbers, std::string_view separator) {
  // A set runs in ascending order, so 3 and 1 with a comma give "1,3". No numbers give an empty
  // text.
  std::string text;
  for (const int number : numbers)
    text += (text.empty() ? "" : std::string(separator)) + std::to_string(number);
  return Text(text);
}

void GiveVipExp(Player& player, int exp) {
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::vip_config);
  player.vipExp += exp;
  // vipExp counts from the start of the current level, so each step up takes its price off. With
  // 250 points and the next two levels at 100 and 200, the first step leaves 150, which is short
  // of 200, and she ends one level higher. Above the last level there is no row, and the points
  // just add up.
  while (const VipRow* next = levels.GetVipConfigModelByLevel(player.vipLevel + 1)) {
    if (player.vipExp < next->exp) return;
    player.vipExp -= static_cast<std::int32_t>(next->exp);
    ++player.vipLevel;
  }
}

void Recharge(Reply& reply, int product, int count) {
  const RechargeRow* row = ModelManager::GetJsonModel(YRDefine::JSON::money_item).GetModelByID(product);
  if (!row) return reply.Problem("a recharge that nobody offers");
  auto& player = reply.World<Player>();
  // The same product is used for goods, turnover and VIP points: a row with money 30, bought
  // twice, gives "E_60", 60 recharged and 60 points.
  Given(reply, "E_" + std::to_string(row->money * count));
  reply.World<Turnover>().recharged += row->money * count;
  GiveVipExp(player, row->money * count);
  // Only 0 becomes 1. TakeFirstGift leaves -1, so a later recharge does not offer the gift again.
  if (player.firstRecharge == 0) player.firstRecharge = 1;
  reply.World<Recharges>().products.insert(product);
  for (const int state : {3032, 3006, 3081}) reply.PushState(state);
  reply.Push(3080, I32(0));
}

std::string CreateOrder(WebRequest& request) {
  request.Skip({"pModel", "pVer", "pChannel", "pExt"});
  request.Skip({"ext", "m", "pOPR", "pSID", "roleid", "rolename", "passport", "oprId", "platform", "channel",
                "cash", "money", "device", "mac", "model"});
  const auto number = [&](const char* name) {
    return static_cast<int>(YRUtils::ToNumber(request.Field(name)));
  };
  // Both numbers are read now and copied into the deed, which gets a Reply but no request when it
  // runs.
  request.deeds.push_back([product = number("item"), count = number("itemnum")](Reply& reply) {
    Recharge(reply, product, count);
  });
  return Success(R"("order-1")");
}

void TakeReceipt(Reply& reply, std::uint8_t /*kind*/, std::string_view /*product*/, std::int32_t /*quantity*/,
                 std::string_view transaction, std::string_view /*receipt*/, std::string_view /*device*/,
                 std::string_view /*MAC*/, std::string_view /*model*/, std::string_view /*channel*/,
                 std::string_view /*country*/) {
  // Only the transaction goes back. Nothing is credited here; that is done by the deed of the
  // order.
  reply.Add(Text(transaction));
}

void TakeFirstGift(Reply& reply) {
  reply.World<Player>().firstRecharge = -1;
  constexpr int firstRecharge = 1;
  const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
  reply.Add(Given(reply, rewards.GetItemByBigTypeAndSmallType(firstRecharge, 1).reward));
}

void BuyVipPack(Reply& reply, std::int16_t pack) {
  // When no level matches, the search ends at 16, and the check against vipLevel refuses that for
  // every level below 16.
  int level = 0;  // whose pack is offered, again and again, to who has all others
  while (level <= 15 && YRDefine::tb_vip_prop(level) != pack) ++level;
  auto& packs = reply.World<Recharges>().packs;
  if (level > 0 && packs.contains(level)) return reply.Refuse(alreadyHers);
  if (level > reply.World<Player>().vipLevel) return reply.Refuse(needsHigherVip);
  // Paying comes after both refusals and before the entry in packs, so a failed payment neither
  // costs her the pack nor marks it as bought.
  if (!Pay(reply, Coin::Yuanbao, ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[pack].rebate))
    return;
  if (level > 0) packs.insert(level);
  reply.PushState(3032);
  reply.Add(Given(reply, "D_" + std::to_string(pack) + "_1"));
}

const AwardKinds vipAwards{{'L', [](Reply& reply, std::int64_t exp) {
                              GiveVipExp(reply.World<Player>(), static_cast<int>(exp));
                              reply.PushState(3032);
                            }}};
const Pages storePages{{"*/proxy.do", CreateOrder}};

const States vipStates{StatesFor::Login,
                       {{3006, [](const Player& player) { return I32(player.firstRecharge); }},
                        {3032, [](const Player& player, const Recharges& recharges) {
                           return Bytes{U8(player.vipLevel), I32(player.vipExp), Joined(recharges.packs, ","),
                                        U8(0)};
                         }}}};
const States recharged{StatesFor::Request,
                       {{3081, [](const Recharges& recharges) { return Joined(recharges.products, "#"); }}}};

const Newcomer nothingBoughtYet{[](Services& world) {
  // The default holds pack 1 as bought already, which must go for a new role.
  world.Get<Recharges>().packs.clear();
  world.Get<Turnover>() = {.recharged = 0, .spent = 0};
}};

const Answers paymentAnswers{
    {1050, TakeFirstGift}, {1231, BuyVipPack}, {1232, [](Reply&) {}}, {1301, TakeReceipt}};

}  // namespace
}  // namespace Practice
