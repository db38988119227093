/*
 * Answers the player's requests about the market: a page of offers, a purchase, a look at another
 * trader and the list of records. The handlers keep nothing themselves, but read and change the
 * Trade, Player and People of the reply's world. A purchase makes its checks, takes the silver,
 * plans the former owner's return and only then calls ChangeOwner, which overwrites the price and
 * owner that the earlier steps read. Offers are the ranking of ByPrice, filtered and turned round.
 */
#include "practice/servants/Market.h"

#include <algorithm>

#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/Paging.h"
#include "practice/servants/Trade.h"
#include "practice/World.h"

/// The market of servants, what the player can find out about others, and the records of her trade.
namespace Practice {
namespace {

constexpr std::int16_t fullHousehold = 1080;  // the error code

/// Players whom she may have seen on her own way through the palace, the cheapest first.
std::vector<std::string> Offers(Reply& reply) {
  auto& trade = reply.World<Trade>();
  const std::string& player = reply.World<Player>().name;
  // Twice her own price is the limit: at 3000 she sees offers up to 6000. If she has no entry yet,
  // operator[] makes one with the default price.
  const std::int32_t most = 2 * trade[player].price;
  std::vector<std::string> names = ByPrice(reply);
  std::erase_if(names, [&](const std::string& name) {
    const Trader& one = trade[name];
    return name == player || one.owner == player || one.job > 0 || one.price > most;
  });
  // ByPrice puts the dearest first, so the list is turned round after the filter. Equal prices
  // then stand in reverse order of their names.
  std::ranges::reverse(names);
  return names;
}

void ShowMarket(Reply& reply, std::int32_t page, std::int16_t size) {
  if (page < 1 || size < 1) return reply.Problem("a page of the market that cannot be");
  reply.Add(I32(reply.World<Player>().AllSilver()));
  std::vector<Bytes> rows;
  for (const std::string& name : TurnTo(reply, Offers(reply), page, size)) {
    const Person& one = reply.World<People>()[name];
    const Trader& trader = reply.World<Trade>()[name];
    rows.push_back({Text(name), I32(one.id), Text(one.head), U8(one.vip), I16(one.level), U8(one.camp),
                    U8(one.rank), I32(600), Text(trader.owner), I32(trader.price)});
  }
  reply.Add(List16(rows));
}

/// The former owner buys a servant back who has no job.
void BuyBack(Reply& reply, const std::string& name, const std::string& formerOwner) {
  const Trader& one = reply.World<Trade>()[name];
  // Time has passed since the purchase, so both conditions are checked anew: a servant who has
  // been released or has a job by then is left as she is.
  if (one.owner != reply.World<Player>().name || one.job > 0) return;
  ChangeOwner(reply, name, formerOwner);
  PushTrade(reply);
}

void Buy(Reply& reply, std::string_view name) {
  auto& trade = reply.World<Trade>();
  const std::string& player = reply.World<Player>().name;
  if (!trade.all.contains(name)) return reply.Problem("buys somebody whom nobody knows");
  const Trader& one = trade[name];
  if (one.owner == player) return reply.Refuse(alreadyHers);
  if (name == player || one.job > 0) return reply.Refuse(noLongerThere);
  if (trade.ServantsOf(player).size() >= Trade::mostServants) return reply.Refuse(fullHousehold);
  // The silver is taken before ChangeOwner raises the price by a tenth: she pays 2400, and 2640 is
  // the price from then on.
  if (!Pay(reply, Coin::Silver, one.price)) return;
  // The callback runs after this request is over, and ChangeOwner replaces one.owner below, so
  // both names are copied into it now.
  if (!one.owner.empty())
    reply.Later(180, [name = std::string(name), formerOwner = one.owner](Reply& later) {
      BuyBack(later, name, formerOwner);
    });
  ChangeOwner(reply, name, player);
  PushTrade(reply);
  reply.Add(Text(name));
}

void ShowTradeOf(Reply& reply, std::string_view name) {
  auto& trade = reply.World<Trade>();
  if (!trade.all.contains(name)) return reply.Refuse(notAllowed);
  std::vector<Bytes> servants;
  for (const std::string& servant : trade.ServantsOf(name)) {
    const Person& one = reply.World<People>()[servant];
    servants.push_back({Text(servant), I32(one.id), Text(one.head), U8(one.gender), U8(one.vip),
                        I16(one.level), U8(one.camp), U8(one.rank), I32(trade[servant].price),
                        U8(trade[servant].job > 0)});
  }
  const Trader& one = trade[name];
  reply.Add(Text(one.owner), U8(one.job > 0), I32(one.price), List8(servants));
}

void ShowRecords(Reply& reply) {
  std::vector<Bytes> lines;
  for (const std::string& line : reply.World<Trade>().records) lines.push_back(Text(line));
  reply.Add(List8(lines));
}

const Answers marketAnswers{{1079, ShowMarket}, {1080, Buy}, {1084, ShowRecords}, {1085, ShowTradeOf}};

}  // namespace

std::vector<std::string> ByPrice(Reply& reply) {
  const auto& trade = reply.World<Trade>();
  std::vector<std::string> names;
  for (const auto& [name, trader] : trade.all) names.push_back(name);
  // A stable sort keeps equal prices in the map's order of names, so the pages do not shuffle
  // between two requests. The trade is const here, hence find and not operator[], which may
  // insert.
  std::ranges::stable_sort(names, std::greater(),
                           [&](const std::string& name) { return trade.all.find(name)->second.price; });
  return names;
}

}  // namespace Practice
