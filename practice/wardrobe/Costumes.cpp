/*
 * Sells costumes for a time and improves them. Each request finds its costume with Held, checks
 * and takes the price, changes the costume and ends in TellOf, which sends her clothes and that
 * one costume to the client. The whole wardrobe goes out at login. Costumes holds the list, while
 * the one worn is a text in Player made of id and end time.
 */
#include "practice/wardrobe/Costumes.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Costumes.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/mall/Shop.h"
#include "practice/States.h"
#include "practice/World.h"

/// The wardrobe: what is bought is worn at once.
namespace Practice {
namespace {

Bytes Describe(const Costume& costume) {
  return {I16(costume.id),   I32(costume.until), I16(costume.skill),
          U8(costume.level), I16(costume.luck),  I16(costume.washes)};
}

// An id that isn't in the list gets a new entry, which is how a first purchase enters the
// wardrobe.
Costume& Held(Reply& reply, std::int16_t id) {
  auto& all = reply.World<Costumes>().all;
  const auto held = std::ranges::find(all, id, &Costume::id);
  return held == all.end() ? all.emplace_back(Costume{.id = id}) : *held;
}

/// Nobody works on a costume that has run out; refused.
bool Lasts(Reply& reply, const Costume& costume) {
  // An end time of 0 stands for a costume without an end.
  if (costume.until == 0 || costume.until > The<Clock>().DateSeconds()) return true;
  return reply.Refuse(noLongerThere), false;
}

// Sends the costume as it is at the call, so it has to come after the last change. The list of one
// has the same form as the list sent at login.
void TellOf(Reply& reply, const Costume& costume) {
  reply.Push(3029, U8(12), Text(reply.World<Player>().clothes));
  reply.PushState(3029);  // what she is worth in it
  reply.Push(3064, List32({Describe(costume)}));
}

void PutOn(Reply& reply, std::int16_t id) {
  const Costume& costume = Held(reply, id);
  // The end time is part of the text, as in "12_1700000000", so a renewed costume has to be put on
  // again for the text to be right.
  reply.World<Player>().clothes = fmt::format("{}_{}", id, costume.until);
  TellOf(reply, costume);
}

void Order(Reply& reply, std::int16_t id, std::int32_t days, std::uint8_t order) {
  if (order != 1 && order != 2) reply.Problem("a costume neither bought nor renewed");
  const std::string& offers = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth)[id].i;
  // An offer reads "days#price#price", and the second price counts when HasOfferFor says so. With
  // "7#100#80,30#300#240", 7 days cost 100 or 80.
  const std::size_t column = HasOfferFor(reply, id) ? 2 : 1;
  std::int64_t price = 0;
  for (const std::string_view text : YRUtils::split(offers, ","))
    if (const Fields offer{text, "#"}; offer.Number(0) == days) price = offer.Number(column);
  if (price == 0) return reply.Problem("a costume for a time that nobody offers");
  const auto& all = reply.World<Costumes>().all;
  // Looked up without Held, which would leave an entry behind even when the payment fails.
  const auto owned = std::ranges::find(all, id, &Costume::id);
  if (owned != all.end() && owned->until == 0) return reply.Refuse(alreadyHers);
  if (!Pay(reply, Coin::Yuanbao, price)) return;
  constexpr int secondsOfDay = 86'400, firstSkill = 3011;
  const auto now = static_cast<std::int32_t>(The<Clock>().DateSeconds());
  Costume& costume = Held(reply, id);
  // A costume still running gets the days on top of its end, one that has run out counts from now:
  // two days left and 7 bought make nine.
  costume.until = std::max(costume.until, now) + days * secondsOfDay;
  // Only a costume without a skill gets the first one, so a renewal keeps what was refined.
  if (costume.skill == 0) costume.skill = firstSkill;
  PutOn(reply, id);
  reply.Add(I16(id), I32(days));
}

/// Takes the material out of her bag; false, and the request is refused, when she has too little.
bool Use(Reply& reply, const NeededItem& need) { return TakeItem(reply, need.id, need.count); }

/// Every other attempt works.
void Upgrade(Reply& reply, std::int16_t id) {
  Costume& costume = Held(reply, id);
  if (!Lasts(reply, costume)) return;
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::dic_fashion);
  // The material is that of the level above, and it is gone whether the attempt works or not.
  if (!Use(reply, levels.GetItemCountWithLv(costume.level + 1))) return;
  constexpr std::int16_t luckOfFailure = 30;
  // Luck remembers the failure. At level 2 with luck 0 the first attempt leaves level 2 and luck
  // 30; the second makes it level 3 and sets luck back to 0.
  const bool works = costume.luck > 0;
  costume.luck = works ? 0 : luckOfFailure;
  if (works) ++costume.level;
  TellOf(reply, costume);
  reply.Add(U8(works), I16(works ? 0 : luckOfFailure));
}

int LevelOf(int skill) { return ModelManager::GetJsonModel(YRDefine::JSON::card_skill)[skill].level; }

/// Skills of one line have consecutive ids.
void RaiseSkill(Reply& reply, std::int16_t id, std::uint8_t way) {
  if (way > 2) reply.Problem("a costume refined in an unknown way");
  Costume& costume = Held(reply, id);
  if (!Lasts(reply, costume)) return;
  const auto& prices = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth_skill);
  const int next = LevelOf(costume.skill) + 1;
  // Way 0 needs this material alone; ways 1 and 2 each add one more. The way changes the cost, not
  // the result.
  std::vector<NeededItem> needed{prices.GetUpgradeCountWithLv(next)};
  if (way == 1) needed.push_back(prices.GetUpgradeProtectCountPercentWithLv(next));
  if (way == 2) needed.push_back(prices.GetSabsoluteCountWithLv(next));
  // Everything is checked before anything is taken, so a missing second material doesn't cost her
  // the first.
  for (const NeededItem& need : needed)
    if (!HasItem(reply, need.id, need.count)) return;
  for (const NeededItem& need : needed) Use(reply, need);
  ++costume.skill;
  TellOf(reply, costume);
  reply.Add(U8(1));
}

/// The next line of skills, from its first level.
void WashSkill(Reply& reply, std::int16_t id) {
  Costume& costume = Held(reply, id);
  if (!Lasts(reply, costume)) return;
  const auto& prices = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth_skill);
  // Paid by the level of the skill she gives up, and at least by that of level 1, so it must be
  // read before the skill changes.
  if (!Use(reply, prices.GetWashCountWithLv(std::max(LevelOf(costume.skill), 1)))) return;
  constexpr int firstLine = 301, lines = 6;
  const int line = costume.skill / 10 - firstLine;
  costume.skill = static_cast<std::int16_t>((firstLine + (line + 1) % lines) * 10 + 1);
  ++costume.washes;
  TellOf(reply, costume);
  reply.Add(U8(1));
}

const Answers costumeAnswers{
    {1502, Order}, {1503, PutOn}, {1504, Upgrade}, {1505, RaiseSkill}, {1506, WashSkill},
};

const States costumeStates{StatesFor::Login, {{3064, [](const Costumes& costumes) {
                                                 std::vector<Bytes> rows;
                                                 for (const Costume& costume : costumes.all)
                                                   rows.push_back(Describe(costume));
                                                 return List32(rows);
                                               }}}};

}  // namespace

}  // namespace Practice
