/*
 * Lists the goods of the two sales and sells them. Both kinds of purchase go the same way:
 * FindSold gets the item, the time, the limits and the VIP level are checked, PayPrice takes the
 * price, and only then do the counters rise and the goods go out. The flash sale also has hours
 * for each item and a stock that other buyers use up.
 */
#include <algorithm>

#include "common/Fields.h"
#include "practice/activity_hub/Sales.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

namespace Practice {
namespace {

std::int64_t NowOfSales() { return The<Clock>().DateSeconds(); }

// "E_80" twice costs 160 yuanbao; any letter but E is paid in silver. On false the callers stop
// before they count or give anything.
bool PayPrice(Reply& reply, std::string_view price, std::int64_t count) {
  const Fields parts{price, "_"};
  return Pay(reply, parts[0] == "E" ? Coin::Yuanbao : Coin::Silver, parts.Number(1) * count);
}

/// "D_1004_5" three times is "D_1004_15".
std::string GoodsTimes(std::string_view goods, std::int64_t count) {
  // Needs all three parts, so goods here must have the form of an item with a count.
  const Fields parts{goods, "_"};
  return std::string(parts[0]) + "_" + std::string(parts[1]) + "_" + std::to_string(parts.Number(2) * count);
}

// Points into the list in the world, so a purchase changes the kept item; the list must not grow
// or shrink meanwhile. When nothing is found the request is already refused, and the caller just
// returns.
template <class Items>
auto* FindSold(Reply& reply, Items& items, std::int32_t id) {
  const auto found = std::ranges::find(items, id, [](const auto& item) { return item.id; });
  if (found == items.end()) reply.Refuse(notAllowed);
  return found == items.end() ? nullptr : &*found;
}

void ListSale(Reply& reply, std::int32_t activity) {
  const auto& sales = reply.World<Sales>();
  std::vector<Bytes> rows;
  for (const SaleItem& item : sales.items)
    rows.push_back({I32(item.id), Text(item.goods), U8(item.isHot), Text(item.price), U8(item.vip),
                    I32(item.most), U8(item.id), I32(item.bought)});
  reply.Add(I32(activity), I32(NowOfSales()), I32(sales.end), List8(rows));
}

void BuyOfSale(Reply& reply, std::int32_t activity, std::int32_t id, std::int32_t count) {
  auto& sales = reply.World<Sales>();
  SaleItem* const item = FindSold(reply, sales.items, id);
  if (!item) return;
  // A limit of -1 means none. With a limit of 3 and 2 bought, 1 more passes and 2 are refused. The
  // result is used only after the time is checked, so a sale that has ended is told as such.
  const bool isTooMuch = count < 1 || (item->most != -1 && item->bought + count > item->most);
  if (NowOfSales() >= sales.end) return reply.Refuse(eventIsOver);
  if (isTooMuch) return reply.Refuse(noneLeft);
  if (reply.World<Player>().vipLevel < item->vip) return reply.Refuse(notFarEnough);
  if (!PayPrice(reply, item->price, count)) return;
  item->bought += count;
  reply.Add(I32(activity), I32(id), I32(item->bought), Given(reply, GoodsTimes(item->goods, count)));
}

void ListFlashSale(Reply& reply, std::int32_t activity) {
  const auto& sales = reply.World<Sales>();
  std::vector<Bytes> rows;
  // The hours are minutes after firstLook, told as seconds. From 3 to 90 means 180 to 5,400
  // seconds after it; as firstLook is set 60 seconds back, that item opens two minutes after the
  // sales are made.
  for (const FlashItem& item : sales.flashItems)
    rows.push_back({I32(item.id), Text(item.goods), U8(0), Text(item.price), Text(item.flashPrice),
                    U8(item.vip), I32(item.most), I32(item.stock), U8(item.id),
                    I32(sales.firstLook + item.fromMinute * 60), I32(sales.firstLook + item.toMinute * 60),
                    I32(item.bought), I32(item.boughtByAll)});
  reply.Add(I32(activity), I32(NowOfSales()), I32(sales.end), List8(rows));
}

/// Each time somebody asks, somebody else has bought.
void TellStock(Reply& reply, std::int32_t activity) {
  std::vector<Bytes> rows;
  for (FlashItem& item : reply.World<Sales>().flashItems) {
    const bool isOn = NowOfSales() >= reply.World<Sales>().firstLook + item.fromMinute * 60;
    // One more is sold at each request until the stock is gone: a stock of 12 is used up after
    // twelve requests if the player buys none. Items without a stock, at -1, stay as they are.
    if (isOn && item.stock != -1 && item.boughtByAll < item.stock) ++item.boughtByAll;
    rows.push_back({I32(item.id), I32(item.boughtByAll)});
  }
  reply.Add(I32(activity), List8(rows));
}

void BuyOfFlashSale(Reply& reply, std::int32_t activity, std::int32_t id, std::int32_t count) {
  auto& sales = reply.World<Sales>();
  FlashItem* const item = FindSold(reply, sales.flashItems, id);
  if (!item) return;
  const std::int64_t now = NowOfSales();
  // The first second belongs to the sale, the last does not.
  const bool isOn =
      now >= sales.firstLook + item->fromMinute * 60 && now < sales.firstLook + item->toMinute * 60;
  // Her own limit and the common stock must both allow it: with 39 of 40 sold, 2 are refused even
  // if she has bought none.
  const bool isTooMuch = count < 1 || (item->most != -1 && item->bought + count > item->most) ||
                         (item->stock != -1 && item->boughtByAll + count > item->stock);
  if (!isOn) return reply.Refuse(notThisHour);
  if (isTooMuch) return reply.Refuse(noneLeft);
  if (reply.World<Player>().vipLevel < item->vip) return reply.Refuse(notFarEnough);
  if (!PayPrice(reply, item->flashPrice, count)) return;
  item->bought += count;
  // Her purchase uses up the common stock, too.
  item->boughtByAll += count;
  reply.Add(I32(activity), I32(id), I32(item->boughtByAll), I32(item->bought),
            Given(reply, GoodsTimes(item->goods, count)));
}

const Answers saleAnswers{
    {1591, ListSale}, {1592, BuyOfSale}, {1593, ListFlashSale}, {1594, TellStock}, {1595, BuyOfFlashSale}};

}  // namespace
}  // namespace Practice
