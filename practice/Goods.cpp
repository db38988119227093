/*
 * Gives goods to the practice player and takes them away, changing the world kept behind the Reply
 * and pushing the new state to the client. Awards come as text: Given cuts it at commas, GiveOne
 * cuts each award at underscores, and the first letter decides what is given. Payments and items
 * taken run the other way: a check that refuses the request if too little is held, then the
 * deduction, then the push.
 */
#include "practice/Goods.h"

#include <algorithm>
#include <map>
#include <utility>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "practice/player/Meters.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr int tooPoor = 101;  // the error code

void GiveItem(Reply& reply, int id, int count) {
  auto& items = reply.World<Items>().all;
  auto held = std::ranges::find(items, id, &Item::id);
  if (held == items.end()) {
    // A new item gets the highest index in use plus one: after 1, 2 and 4 comes 5, and an empty
    // bag starts at 1. Gaps are not filled.
    std::int16_t index = 0;
    for (const Item& item : items) index = std::max(index, item.bagIndex);
    // Inserting may invalidate the iterator, so it is taken anew; the count starts at 0 and is
    // raised below like that of an item already held.
    held =
        items.insert(items.end(), {static_cast<std::int16_t>(index + 1), static_cast<std::int16_t>(id), 0});
  }
  held->count = static_cast<std::int16_t>(held->count + count);
  // Sends the new total, not the gain.
  reply.Push(3010, I16(held->bagIndex), I16(held->id), I16(held->count));
}

void GiveExp(Reply& reply, std::int64_t amount) {
  auto& player = reply.World<Player>();
  const int before = player.level;
  std::int64_t exp = player.exp + amount;
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::level_exp);
  while (const LevelRow* level = levels.Find(player.level)) {
    // Each row holds what it costs to leave that level. If level 1 costs 100 and level 2 costs
    // 200, a player of level 1 with 50 who gains 300 pays both and has 50 left at level 3. Without
    // the second condition the level would run past the end of the table; at the top, experience
    // just piles up.
    if (exp < level->exp || !levels.Find(player.level + 1)) break;
    exp -= level->exp;
    ++player.level;
  }
  player.exp = static_cast<std::int32_t>(exp);
  reply.PushState(player.level > before ? 3012 : 3013);
  if (player.level == before) return;
  reply.PushState(3003);
  Refill(reply, Meter::Strength);
}

std::map<char, void (*)(Reply&, std::int64_t)>& FurtherKinds() {  // filled before the program starts
  static std::map<char, void (*)(Reply&, std::int64_t)> kinds;
  return kinds;
}

/// Values that only count up, each with its letter and its number in the push of a single value.
struct Value {
  char letter;
  // A pointer to the member lets one function serve all these values.
  std::int32_t Player::* amount;
  int push;
};
constexpr Value values[]{{'G', &Player::renown, 1},
                         {'H', &Player::honour, 5},
                         {'J', &Player::achievement, 6},
                         {'M', &Player::arenaTokens, 9},
                         {'N', &Player::charm, 11}};

bool ChangeValue(Reply& reply, char letter, std::int64_t amount) {
  const auto* const value = std::ranges::find(values, letter, &Value::letter);
  // An unknown letter changes nothing, and the caller may try elsewhere. The amount may be
  // negative: Pay spends arena tokens this way.
  if (value == std::end(values)) return false;
  std::int32_t& held = reply.World<Player>().*value->amount;
  held += static_cast<std::int32_t>(amount);
  reply.Push(3029, U8(value->push), Text(std::to_string(held)));
  return true;
}

void GiveOne(Reply& reply, const Fields& award) {
  // An empty award is skipped; the switch below needs a first letter.
  if (award[0].empty()) return;
  auto& player = reply.World<Player>();
  // The amount may stand in either field: A_100_0 and A_0_100 both give 100 silver.
  const auto amount = static_cast<std::int32_t>(award.Number(1) + award.Number(2));
  // A card's second field is its type, so its count comes third: C_1001_2_3 gives three cards 1001
  // of type 2. Elsewhere the count is second, and D_5_0 still gives one item.
  const auto count = static_cast<int>(std::max<std::int64_t>(award.Number(award[0] == "C" ? 3 : 2), 1));
  switch (award[0][0]) {
    case 'A':
      player.silver += amount;
      return reply.PushState(3014);
    case 'B':
      return GiveExp(reply, amount);
    case 'C':
      for (int i = 0; i < count; ++i)
        GiveCard(reply, static_cast<int>(award.Number(1)), static_cast<int>(award.Number(2)));
      return;
    case 'D':
      return GiveItem(reply, static_cast<int>(award.Number(1)), count);
    case 'E':
      player.yuanbao += amount;
      return reply.PushState(3001);
    default:
      if (ChangeValue(reply, award[0][0], amount)) return;
      if (const auto kind = FurtherKinds().find(award[0][0]); kind != FurtherKinds().end())
        kind->second(reply, amount);
  }
}

}  // namespace

AwardKinds::AwardKinds(std::initializer_list<AwardKind> list) {
  // The first kind registered for a letter stays. Letters that GiveOne or `values` handle
  // themselves never get as far as this map.
  for (const AwardKind& kind : list) FurtherKinds().emplace(kind.letter, kind.give);
}

Bytes Given(Reply& reply, std::string_view awards) {
  // Every award is carried out at once through pushes, which go out before the reply; the returned
  // text is for the caller to put into its own body.
  for (const std::string_view award : YRUtils::split(awards, ",")) GiveOne(reply, Fields{award, "_"});
  return Text(awards);
}

bool CanPay(Reply& reply, Coin coin, std::int64_t amount) {
  const auto& player = reply.World<Player>();
  const std::int32_t held = coin == Coin::Yuanbao  ? player.yuanbao
                            : coin == Coin::Silver ? player.AllSilver()
                                                   : player.arenaTokens;
  // The comma refuses the request and then yields false, so callers need only return.
  return held >= amount || (reply.Refuse(tooPoor), false);
}

bool Pay(Reply& reply, Coin coin, std::int64_t amount) {
  if (!CanPay(reply, coin, amount)) return false;
  auto& player = reply.World<Player>();
  std::int32_t& purse = coin == Coin::Yuanbao  ? player.yuanbao
                        : coin == Coin::Silver ? player.silver
                                               : player.arenaTokens;
  // The player's own silver goes first. If it falls short, all the bound silver is moved over: 30
  // own and 100 bound with a price of 50 leave 80 own and 0 bound.
  if (coin == Coin::Silver && purse < amount) purse += std::exchange(player.boundSilver, 0);
  // ChangeValue both deducts and pushes, so this must return before the deduction below.
  if (coin == Coin::ArenaTokens) return ChangeValue(reply, 'M', -amount);
  purse -= static_cast<std::int32_t>(amount);
  if (coin == Coin::Yuanbao) reply.World<Turnover>().spent += amount;
  reply.PushState(coin == Coin::Yuanbao ? 3001 : 3014);
  return true;
}

int HeldItems(Reply& reply, int item) {
  const auto& items = reply.World<Items>().all;
  const auto held = std::ranges::find(items, item, &Item::id);
  return held == items.end() ? 0 : held->count;
}

bool HasItem(Reply& reply, int item, int count) {
  // Asking for 0 still requires one to be held.
  return HeldItems(reply, item) >= std::max(count, 1) || (reply.Refuse(somethingMissing), false);
}

bool TakeItem(Reply& reply, int item, int count) {
  if (!HasItem(reply, item, count)) return false;
  auto& items = reply.World<Items>().all;
  const auto held = std::ranges::find(items, item, &Item::id);
  // HasItem has made sure that the item is there, so `held` is not the end.
  held->count = static_cast<std::int16_t>(held->count - count);
  // Pushed before the row is erased, as `held` is invalid afterwards; the client learns of a
  // used-up item by its count of 0.
  reply.Push(3011, I16(held->bagIndex), I16(held->count));
  if (held->count == 0) items.erase(held);
  return true;
}

// Cards.

Card* FindCard(Reply& reply, std::int64_t uuid) {
  auto& cards = reply.World<Cards>().all;
  const auto found = std::ranges::find(cards, uuid, &Card::uuid);
  // Points into the list itself, so it may not be kept across giving or taking cards.
  return found == cards.end() ? nullptr : &*found;
}

std::int64_t GiveCard(Reply& reply, int id, int type) {
  auto& cards = reply.World<Cards>().all;
  std::int64_t uuid = 0;
  for (const Card& card : cards) uuid = std::max(uuid, card.uuid);
  cards.push_back({.uuid = uuid + 1, .id = id, .type = static_cast<std::uint8_t>(std::max(type, 1))});
  // ShowCards looks the card up by uuid and skips those it cannot find, so the card has to be in
  // the list first.
  ShowCards(reply, {uuid + 1});
  reply.PushState(3079);
  reply.PushState(3024);
  return uuid + 1;
}

void ShowCards(Reply& reply, const std::vector<std::int64_t>& uuids) {
  std::vector<Bytes> rows;
  for (const std::int64_t uuid : uuids)
    if (const Card* card = FindCard(reply, uuid)) rows.push_back(CardFields(*card));
  reply.Push(3023, List16(rows));
}

void TakeCards(Reply& reply, const std::vector<std::int64_t>& uuids) {
  std::vector<Bytes> rows;
  // Lists every uuid asked for, even one the player does not hold.
  for (const std::int64_t uuid : uuids) rows.push_back(I64(uuid));
  std::erase_if(reply.World<Cards>().all,
                [&](const Card& card) { return std::ranges::count(uuids, card.uuid) > 0; });
  reply.Push(3048, List32(rows));
  reply.PushState(3079);
}

}  // namespace Practice
