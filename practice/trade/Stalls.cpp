/*
 * Shows the goods of the market with their prices and lets the player buy or sell them. A price is
 * not stored but worked out from the good and the number of the current ten minutes, so showing
 * and trading agree as long as that number stays the same. Only the amounts traded are kept, and
 * each new day clears them.
 */
#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Market.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"

/// The trade market. Its prices change every ten minutes, from midnight on.
namespace Practice {
namespace {

constexpr std::int64_t tenMinutes = 600;
constexpr int bought = 1;                                  // else sold
constexpr int onlySells = 1, onlyBuys = 2, forSilver = 3;  // what the keeper does

struct Stalls {
  std::map<int, int> traded;  // today
};
const NewDay stallsOfToday{[](Reply& reply) { reply.World<Stalls>().traded.clear(); }};

/// Counted on from the day before, so that each has one before it.
std::int64_t Round() {
  // A multiple of the three moods, so their cycle runs on over midnight: round 143, the one before
  // midnight's 144, has the same mood as 287, the last of a full day.
  constexpr std::int64_t roundsOfADay = 144;
  return roundsOfADay + (The<Clock>().DateSeconds() - LastMidnight()) / tenMinutes;
}
std::int64_t NextRound() {
  const std::int64_t midnight = LastMidnight(), now = The<Clock>().DateSeconds();
  // At 00:25 this gives 00:30; exactly on a change it gives the one ten minutes later.
  return now + tenMinutes - (now - midnight) % tenMinutes;
}

/// Percent of the usual price: low, middling, high, and low again half an hour later. Goods that he only
/// sells have one price.
int MoodAbout(const MarketGoodRow& good, std::int64_t round) {
  constexpr int moods[]{70, 100, 140};
  return good.type == onlySells ? 100 : moods[(round + good.id) % std::ssize(moods)];
}

// Fractions are cut off: a good that he only buys, of quality 3, is usually 9 and costs 6, 9 or 12
// by mood.
int PriceOf(const MarketGoodRow& good, std::int64_t round) {
  constexpr int yuanbaoPerStar = 3;
  const auto item = Fields{good.reward, "_"}.Number(1);
  const auto& mall = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define);
  const ItemRow& row = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item];
  const std::int64_t usual = good.type == forSilver  ? row.bprice
                             : good.type == onlyBuys ? yuanbaoPerStar * row.quality
                                                     : std::max<std::int64_t>(mall[item].price, 10);
  return static_cast<int>(usual * MoodAbout(good, round) / 100);
}

void ShowStalls(Reply& reply) {
  auto& stalls = reply.World<Stalls>();
  std::vector<Bytes> rows;
  for (const MarketGoodRow& good : ModelManager::GetJsonModel(YRDefine::JSON::mansionMall)) {
    const int price = PriceOf(good, Round()), before = PriceOf(good, Round() - 1);
    rows.push_back({I16(good.id), I32(price),
                    U8(price > before   ? 1
                       : price < before ? 2
                                        : 0),
                    I32(stalls.traded[good.id])});
  }
  constexpr int firstRemark = 4101, remarks = 3;
  reply.Add(I16(firstRemark + Round() % remarks), I32(NextRound()), List8(rows));
}

void Trade(Reply& reply, std::int16_t id, std::uint8_t deed, std::int32_t price, std::int16_t count) {
  const MarketGoodRow& good = ModelManager::GetJsonModel(YRDefine::JSON::mansionMall)[id];
  if (good.id == 0 || count <= 0 || reply.peer != deed) return reply.Problem("a trade that nobody can make");
  int& traded = reply.World<Stalls>().traded[id];
  // Sales of goods that he also sells have no limit and leave the count alone.
  const bool isCounted = deed == bought || good.type == onlyBuys;
  // The client sends the price it was shown, and a trade at the price of an earlier round is
  // refused if the price is now different.
  if (price != PriceOf(good, Round())) return reply.Refuse(pricesHaveChanged);
  if (good.type == (deed == bought ? onlyBuys : onlySells) || (isCounted && traded + count > good.num))
    return reply.Refuse(enoughForToday);
  const auto item = static_cast<int>(Fields{good.reward, "_"}.Number(1));
  // Widened before multiplying, since price times count may not fit into 32 bits.
  const std::int64_t total = std::int64_t{price} * count;
  const char silver = 'A', yuanbao = 'E';
  // Payment or item is taken first; if that fails, nothing is given and nothing counted.
  if (deed == bought) {
    if (!Pay(reply, good.type == forSilver ? Coin::Silver : Coin::Yuanbao, total)) return;
    Given(reply, fmt::format("D_{}_{}", item, count));
  } else {
    if (!TakeItem(reply, item, count)) return;
    Given(reply, fmt::format("{}_{}", good.type == forSilver ? silver : yuanbao, total));
  }
  // Comes before ShowStalls, so that the list sent back already has the new amount.
  if (isCounted) traded += count;
  ShowStalls(reply);
}

const Answers stallAnswers{{1405, ShowStalls}, {1406, Trade}};

}  // namespace
}  // namespace Practice
