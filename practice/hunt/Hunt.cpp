/*
 * Runs the daily hunt of a prince through a table of stages and ranks the children by the stages
 * they have cleared. A request finds the child and then brings its Hunt up to date with HuntOf.
 * Those that advance a hunt ask CanHunt first, then call SetOut, and count stages only after that.
 * The ranking joins the court's hunters with the player's own children, whose results come from
 * the same Hunts.
 */
#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <map>
#include <utility>

#include "data/config/Characters.h"
#include "data/config/Princes.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/marriage/Wedding.h"
#include "practice/player/NewDay.h"
#include "practice/princes/Children.h"
#include "practice/princes/CourtChildren.h"
#include "practice/World.h"

/// The princes go hunting: once a day, stage by stage, until a beast is stronger.
namespace Practice {
namespace {

struct Hunt {
  std::int16_t best = 0, now = 0;  // stages cleared, ever and on this hunt
  std::int32_t used = 0;           // hunts of this day
  bool isOn = false;
  std::int64_t day = 0;
};
// By the child's id. A std::map keeps references valid when entries are added, so a Hunt& may be
// held across further calls of HuntOf.
struct Hunts {
  std::map<std::int64_t, Hunt> ofPrince;
};

// Null once the last stage is cleared.
const HuntStageRow* StageAfter(const Hunt& hunt) {
  return ModelManager::GetJsonModel(YRDefine::JSON::TzarevichCopyMap).Find(hunt.now + 1);
}

/// A hunt goes on past midnight. The new day's own comes after it.
Hunt& HuntOf(Reply& reply, std::int64_t prince) {
  Hunt& hunt = reply.World<Hunts>().ofPrince[prince];
  const bool goesOn = hunt.isOn && StageAfter(hunt);
  // Only best outlives the day. A hunt that is on but has no stage left counts as finished and is
  // cleared too.
  if (hunt.day != Today() && !goesOn) hunt = {.best = hunt.best, .day = Today()};
  return hunt;
}

constexpr int meal = 50;

/// A hungry child does not set out, and none twice a day.
bool CanHunt(Reply& reply, const RoyalChild& child, const Hunt& hunt) {
  // The meal was taken when this hunt began, so neither hunger nor the day's count matters any
  // more.
  if (hunt.isOn) return true;
  if (hunt.used > 0) return reply.Refuse(huntIsOver), false;
  return child.fullness >= meal || (reply.Refuse(childNeedsCare), false);
}
void SetOut(Reply& reply, RoyalChild& child, Hunt& hunt) {
  if (std::exchange(hunt.isOn, true)) return;
  child.fullness -= meal;
  ShowChild(reply, child);
  ++hunt.used;
}
// Stage 5 gives D_6159_15,A_2500,D_4203_1, as 5 % 3 = 2 is added to 4201.
std::string AwardOf(int stage) {
  const int meat = 4201 + stage % 3;
  return fmt::format("D_6159_{},A_{},D_{}_1", 10 + stage, 500 * stage, meat);
}

void TellHunt(Reply& reply, std::int64_t prince) {
  if (!ChildOf(reply, prince)) return;
  const Hunt& hunt = HuntOf(reply, prince);
  reply.Add(I16(hunt.best), I16(hunt.now), I32(hunt.used), U8(hunt.isOn));
}

/// The stronger one wins, and a lost fight ends the hunt.
void FightNextStage(Reply& reply, std::int64_t prince) {
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  Hunt& hunt = HuntOf(reply, prince);
  const HuntStageRow* const stage = StageAfter(hunt);
  if (!stage) return reply.Refuse(huntIsOver);
  if (!CanHunt(reply, *child, hunt)) return;
  SetOut(reply, *child, hunt);
  const MonsterRow& beast = ModelManager::GetJsonModel(YRDefine::JSON::monster)[stage->nmid];
  // A beast of type 1 is met with the child's defence against its attack, any other with attack
  // against its defence. Equal strength wins.
  const bool attacks = beast.type == 1;
  const std::int32_t strength = attacks ? child->Defence() : child->Attack();
  std::string award;
  if (strength >= (attacks ? beast.attack : beast.defense)) {
    ++hunt.now;
    hunt.best = std::max(hunt.best, hunt.now);
    award = AwardOf(stage->nlid);
  } else {
    hunt.isOn = false;
    // Once isOn is false, a hunt begun yesterday no longer goes on, so this call clears now and
    // used and leaves today's hunt open. The answer below shows that already, through the same
    // reference.
    HuntOf(reply, prince);  // it may have been yesterday's
  }
  reply.Add(I16(hunt.best), I16(hunt.now), I32(strength), award.empty() ? Text("") : Given(reply, award),
            I32(hunt.used), U8(hunt.isOn));
}

/// A yuanbao for each stage, which the better VIP levels keep.
void Sweep(Reply& reply, std::int64_t prince, std::int16_t stages) {
  constexpr int freeFromVipLevel = 6;
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  Hunt& hunt = HuntOf(reply, prince);
  const int from = hunt.isOn ? hunt.now : 0;
  if (stages <= 0 || from + stages > hunt.best) return reply.Refuse(notFarEnough);
  if (!CanHunt(reply, *child, hunt)) return;
  // Payment stands between the check and SetOut, so a sweep that isn't paid for costs neither the
  // meal nor the day's hunt.
  if (reply.World<Player>().vipLevel < freeFromVipLevel && !Pay(reply, Coin::Yuanbao, stages)) return;
  SetOut(reply, *child, hunt);
  int honour = 0;
  // Each stage brings 10 plus its number: after stage 2, three more give 13 + 14 + 15 = 42. The
  // hunt stays on, so a fight may follow at stage 6.
  for (int i = 0; i < stages; ++i) honour += 10 + ++hunt.now;
  const std::string awards =
      fmt::format("D_6159_{},D_4201_{},D_4211_{},D_4221_{},D_4301_1", honour, stages, stages, stages);
  reply.Add(I16(hunt.best), I16(hunt.now), Given(reply, awards), I32(hunt.used), U8(hunt.isOn));
}

/// The children of the court and her own, the best first.
std::vector<CourtChild> Ranking(Reply& reply) {
  std::vector<CourtChild> all = Hunters();
  std::vector<std::string> parents{reply.World<Player>().name};
  // The player stands first if her gender is 1, otherwise the partner does.
  if (const std::string& partner = reply.World<Wedding>().partner; !partner.empty())
    parents.insert(reply.World<Player>().gender == 1 ? parents.end() : parents.begin(), partner);
  for (const RoyalChild& own : reply.World<Children>().all)
    if (const int best = reply.World<Hunts>().ofPrince[own.id].best; best > 0)
      all.push_back({own.id, own.name, own.sex, own.level, best, parents});
  // Stable, so the court's children stay ahead of her own with equal results.
  std::ranges::stable_sort(all, std::greater(), &CourtChild::kills);
  return all;
}

void Rank(Reply& reply) {
  int place = 0, best = 0;
  std::vector<Bytes> rows;
  for (const CourtChild& one : Ranking(reply)) {
    rows.push_back({I32(std::ssize(rows) + 1), I64(one.id), Text(one.name), U8(one.sex), I16(one.level),
                    I16(one.kills)});
    // The rows are sorted, so the first child of hers is her best. Without one, place and best
    // stay 0.
    if (place > 0 || !reply.World<Children>().Find(one.id)) continue;
    place = static_cast<int>(std::ssize(rows));
    best = one.kills;
  }
  reply.Add(I32(place), I16(best), List32(rows));
}

void TellHunter(Reply& reply, std::int64_t prince) {
  const std::vector<CourtChild> all = Ranking(reply);
  const auto hunter = std::ranges::find(all, prince, &CourtChild::id);
  if (hunter == all.end()) return reply.Refuse(notAllowed);
  std::vector<Bytes> parents;
  for (const std::string& name : hunter->parents) {
    const Person one = PersonOf(reply, name);
    const TeamStrength team = StrengthOf(reply, one);
    parents.push_back({I32(one.id), U8(one.gender), Text(one.name), Text(one.head), U8(one.vip),
                       I16(one.level), U8(one.camp), I32(team.attackHigh), I32(team.attackLow)});
  }
  const RoyalChild* const own = reply.World<Children>().Find(prince);
  // For a child that isn't hers the level stands in: level 20 gives 1100 attack and 1000 defence.
  const int attack = own ? own->Attack() : hunter->level * 55,
            defence = own ? own->Defence() : hunter->level * 50;
  reply.Add(Text(hunter->name), U8(hunter->sex), I16(hunter->level), I32(attack), I32(attack * 4 / 5),
            I32(defence), I32(defence * 4 / 5), I16(hunter->kills), List8(parents));
}

const Answers huntAnswers{
    {1667, TellHunt}, {1668, FightNextStage}, {1669, Sweep}, {1670, Rank}, {1671, TellHunter}};

}  // namespace
}  // namespace Practice
