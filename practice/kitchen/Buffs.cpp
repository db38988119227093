/*
 * Keeps the player's timed buffs in one map of the world, where a buff counts only while its end
 * lies after the present second. Dishes add entries through GiveBuff, another item wipes the
 * penalties, and GainOf sums what is running for one effect. Ended entries stay in the map until
 * state 3076 is told or a wipe meets them, so code that reads the map has to compare the end with
 * the clock.
 */
#include "practice/kitchen/Buffs.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <string>

#include "data/config/Buffs.h"
#include "data/config/Effects.h"
#include "data/config/Items.h"
#include "data/config/Kitchen.h"
#include "practice/family/Gains.h"
#include "practice/Goods.h"
#include "practice/items/ItemEffects.h"
#include "practice/kitchen/Kitchen.h"
#include "practice/Now.h"
#include "practice/player/Limits.h"
#include "practice/player/Meters.h"
#include "practice/player/Newcomer.h"
#include "practice/States.h"

namespace Practice {
namespace {

constexpr std::int64_t hour = 3600;

constexpr int penalty = 2;  // on which page it stands

// A default Buff gives the value "0" and the end 0, which is how WipePenalties reports a buff that
// is gone.
Bytes FieldsOf(int id, const Buff& buff) {
  return {I16(id), Text(std::to_string(buff.value)), I32(buff.end)};
}

const States buffStates{StatesFor::Request, {{3076, [](Buffs& buffs) {
                                                std::erase_if(buffs.all, [](const auto& one) {
                                                  return one.second.end <= NowInSeconds();
                                                });
                                                std::vector<Bytes> rows;
                                                for (const auto& [id, buff] : buffs.all)
                                                  rows.push_back(FieldsOf(id, buff));
                                                return List32(rows);
                                              }}}};

/// A dish that makes her stronger, and the buff that it adds to.
struct Dish {
  // An item may stand in several rows, as 7806 does for attack and defence; Eat gives the buff of
  // each row.
  int item, buff, value;
};
constexpr Dish dishes[]{{7801, BuffId::attack, 2}, {7802, BuffId::defence, 2}, {7803, BuffId::silver, 5},
                        {7804, BuffId::attack, 5}, {7805, BuffId::defence, 5}, {7806, BuffId::attack, 8},
                        {7806, BuffId::defence, 8}};

/// Something better that she ate before would end for it.
bool IsWeaker(Reply& reply, int item) {
  // One stronger running buff is enough to turn down the whole dish. With attack at 5 from 7804,
  // the 2 of 7801 is weaker, while another 7804 passes, as equal values do not count as weaker.
  const auto& all = reply.World<Buffs>().all;
  return std::ranges::any_of(dishes, [&](const Dish& dish) {
    const auto now = all.find(dish.buff);
    return dish.item == item && now != all.end() && now->second.end > NowInSeconds() &&
           now->second.value > dish.value;
  });
}

/// A cook of her level may eat a limited amount of each kind a day.
std::string Eat(Reply& reply, const ItemUse& used) {
  constexpr int restoring = 50, strengthening = 51, restores = 14;
  const bool isStrengthening = used.item.stype != restores;
  const int count = isStrengthening ? strengthening : restoring;
  const CookLevelRow& cook =
      ModelManager::GetJsonModel(YRDefine::JSON::dic_cook_lv)[reply.World<Kitchen>().level];
  // The ways out all come before CountToday, so a refused dish takes nothing from the day's
  // amount. The comma runs Refuse first and then returns the empty award text.
  if (TimesToday(reply, count) >= (isStrengthening ? cook.e : cook.d)) return reply.Refuse(fullForToday), "";
  if (IsWeaker(reply, used.item.id)) return reply.Refuse(lesserTreat), "";
  if (!isStrengthening && !HasRoom(reply, Meter::Strength)) return "";
  CountToday(reply, count);
  for (const Dish& dish : dishes)
    if (dish.item == used.item.id) GiveBuff(reply, dish.buff, dish.value, hour);
  constexpr int strength[]{5, 10, 15, 30, 40, 80}, firstDish = 7701;
  // The id serves as the index: 7703 reads strength[2] and gives "P_15". A restoring dish must
  // therefore have an id from 7701 to 7706, or the read leaves the array.
  return isStrengthening ? "" : "P_" + std::to_string(strength[used.item.id - firstDish]);
}

std::string WipePenalties(Reply& reply, const ItemUse& /*used*/) {
  auto& all = reply.World<Buffs>().all;
  const bool isAnyThere = std::ranges::any_of(all, [](const auto& one) {
    return one.second.end > NowInSeconds() &&
           ModelManager::GetJsonModel(YRDefine::JSON::buffModel)[one.first].npage == penalty;
  });
  // Refusing here keeps the item from being used up for nothing. Penalties that have already ended
  // do not count as something to wipe.
  if (!isAnyThere) return reply.Refuse(noLongerThere), "";
  for (auto buff = all.begin(); buff != all.end();) {
    const bool stays = ModelManager::GetJsonModel(YRDefine::JSON::buffModel)[buff->first].npage != penalty;
    // The id must be read before erase makes the iterator invalid; erase then hands back the next
    // one for the loop.
    if (!stays) reply.Push(3076, List32({FieldsOf(buff->first, {})}));
    buff = stays ? std::next(buff) : all.erase(buff);
  }
  return "";
}

const ItemEffects dishEffects{{.id = 1109, .use = WipePenalties},
                              {.id = 7701, .use = Eat},
                              {.id = 7702, .use = Eat},
                              {.id = 7703, .use = Eat},
                              {.id = 7704, .use = Eat},
                              {.id = 7705, .use = Eat},
                              {.id = 7706, .use = Eat},
                              {.id = 7801, .use = Eat},
                              {.id = 7802, .use = Eat},
                              {.id = 7803, .use = Eat},
                              {.id = 7804, .use = Eat},
                              {.id = 7805, .use = Eat},
                              {.id = 7806, .use = Eat}};

// Takes away the two buffs that the constructor puts in.
const Newcomer hasEatenNothing{[](Services& world) { world.Get<Buffs>().all.clear(); }};

const Answers buffAnswers{{1515, [](Reply& reply) { reply.PushState(3076); }}};

}  // namespace

void GiveBuff(Reply& reply, int buff, int value, std::int64_t seconds) {
  Buff& given = reply.World<Buffs>().all[buff];
  given = {value, NowInSeconds() + seconds};
  reply.Push(3076, List32({FieldsOf(buff, given)}));
  // One second past the end, GainOf's comparison leaves this buff out, so the update no longer
  // counts it. For a dish that is 3601 seconds from now.
  reply.Later(static_cast<double>(seconds) + 1, UpdateGains);
}

Buffs::Buffs()  // something to look at from the start
    : all{{5, {20, NowInSeconds() + 2 * hour}}, {54, {5, NowInSeconds() + 3 * hour}}} {}

// The config tells only whether a buff touches the effect; the size comes from its value. Percent
// times ten makes thousandths, so a buff of 8 and a penalty of 5 on the same effect give 80 - 50 =
// 30.
int Buffs::GainOf(char effect) const {
  int gain = 0;
  for (const auto& [id, buff] : all) {
    const BuffRow& row = ModelManager::GetJsonModel(YRDefine::JSON::buffModel)[id];
    if (buff.end > NowInSeconds() && YRUtils::GetSkillEffect(row.seffect, effect) != 0)
      gain += (row.npage == penalty ? -10 : 10) * buff.value;
  }
  return gain;
}

}  // namespace Practice
