/*
 * Adds up what meals, family skills and blessings bring the player for one effect, and tells the
 * client when the sums change. GainOf does the adding, TellGains turns four of the effects into
 * the bytes of state 3026, and UpdateGains compares those bytes with the ones it kept last time.
 */
#include "practice/family/Gains.h"

#include <string>
#include <utility>

#include "data/config/Buffs.h"
#include "data/config/Effects.h"
#include "data/config/Family.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/family/House.h"
#include "practice/kitchen/Buffs.h"
#include "practice/States.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr int familySkill = 10;  // it grows with the family

struct SkillGain {
  int skill;
  char effect;
  int perLevel;
};
// An effect may lack a row, as 'J' does, and then gains nothing from skills. At family level 5 'A'
// gets 5 * 20 = 100; skill 11 at level 3 gives 'I' 15.
constexpr SkillGain skillGains[]{{familySkill, 'A', 20}, {11, 'I', 5}, {12, 'M', 5},
                                 {13, 'N', 5},           {14, 'K', 5}, {15, 'L', 5}};

int LevelOf(const House& house, int skill) {
  // The skills map may hold an entry for this skill too, but the family's level decides.
  if (skill == familySkill) return house.level;
  const auto learned = house.skills.find(skill);
  return learned == house.skills.end() ? 0 : learned->second;
}

int GainOfBuilding(int building, const House& house, char effect) {
  // The strength of a blessing depends on the family's present level, so an upgrade also changes
  // blessings that already run. No row for the level means no gain.
  const auto* level =
      ModelManager::GetJsonModel(YRDefine::JSON::league_building_level).Find(building, house.level);
  if (!level) return 0;
  const std::string& effects = ModelManager::GetJsonModel(YRDefine::JSON::buffModel)[level->nbuff].seffect;
  return static_cast<int>(YRUtils::GetSkillEffect(effects, effect));
}

Bytes TellGains(const Player& player, const House& house, const Buffs& buffs) {
  std::vector<Bytes> rows;
  // UpdateGains compares only these four, so a change of 'A', 'M' or 'N' alone pushes nothing.
  for (const char effect : {'I', 'J', 'K', 'L'})
    rows.push_back({U8(effect), I16(GainOf(player, house, buffs, effect))});
  return List32(rows);
}

const States gainStates{StatesFor::Login, {{3026, TellGains}}};

struct ToldGains {
  std::string last;  // "" before the login, which tells them
};

const Consequence gainsAreTold{UpdateGains};

}  // namespace

int GainOf(const Player& player, const House& house, const Buffs& buffs, char effect) {
  int gain = buffs.GainOf(effect);
  // LeaveFamily leaves the House with its skills and blessings in place; without this line they
  // would still count.
  if (player.family == 0) return gain;
  for (const SkillGain& one : skillGains)
    if (one.effect == effect) gain += one.perLevel * LevelOf(house, one.skill);
  for (const auto& [building, blessing] : house.blessings)
    if (blessing.until > The<Clock>().DateSeconds()) gain += GainOfBuilding(building, house, effect);
  return gain;
}
int GainOf(Reply& reply, char effect) {
  return GainOf(reply.World<Player>(), reply.World<House>(), reply.World<Buffs>(), effect);
}

void UpdateGains(Reply& reply) {
  const std::string now = TellGains(reply.World<Player>(), reply.World<House>(), reply.World<Buffs>()).raw;
  // Stored before the comparison, so the first call merely records the gains. Later ones also
  // notice a blessing that has run out by time alone.
  const std::string before = std::exchange(reply.World<ToldGains>().last, now);
  if (before.empty() || before == now) return;
  reply.PushState(3026);
  reply.PushState(3020);  // the meters recover at another pace
}

}  // namespace Practice
