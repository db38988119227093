/*
 * Keeps the player's children and works out their strength from level, skills, clothes and liking.
 * Code that changes a child then calls ShowChild for values or ShowAttires for clothes; the latter
 * sends both messages, since clothes change attack and defence. The states 3208 and 3210 send the
 * same rows for all children at once. A piece that runs out stays marked as worn until
 * TakeOffWhatHasRunOut comes by, so EffectOf and Worn ask IsHis as well.
 */
#include "practice/princes/Children.h"

#include <algorithm>
#include <string_view>

#include "common/Fields.h"
#include "data/config/Princes.h"
#include "data/config/Titles.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/player/Newcomer.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"

namespace Practice {
namespace {

/// "A30,C45": A and B are for the attack, C and D for the defence.
std::int32_t EffectOf(const RoyalChild& child, std::string_view letters) {
  // A piece counts only if it is worn, has not run out and has a row for the child's sex. From
  // "A30,C45" the letters "AB" give 30 and "CD" give 45.
  const auto& fashion = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion);
  std::int64_t sum = 0;
  for (const RoyalChild::Attire& attire : child.attires) {
    const PrinceFashionRow* const row = fashion.GetItemInfoByIDAndSex(attire.id, child.sex);
    if (!row || !attire.isWorn || !attire.IsHis()) continue;
    for (const std::string_view effect : Fields{row->svalue, ","})
      if (letters.find(effect.front()) != letters.npos) sum += YRUtils::ToNumber(effect.substr(1));
  }
  return static_cast<std::int32_t>(sum);
}

/// A child that likes its parents fights better for them.
std::int32_t BonusOfFeeling(const RoyalChild& child) {
  constexpr int goodFeeling = 2;
  const std::int32_t liking = std::max(child.likesFather, child.likesMother);
  std::int64_t bonus = 0;
  // The last row within reach wins and nothing is added up, so the rows have to come in rising
  // order of a: with 10, 30 and 60, a liking of 40 ends on the second.
  for (const FlowerLevelRow* const level :
       ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetAllItemsByNType(goodFeeling))
    if (level->a <= liking) bonus = YRUtils::ToNumber(Fields{level->b, ","}[0].substr(1));
  return static_cast<std::int32_t>(bonus);
}

const Newcomer noChildYet{[](Services& world) { world.Get<Children>().all.clear(); }};

Bytes Values(const RoyalChild& child) {
  const std::int32_t attack = child.Attack(), defence = child.Defence();
  // The order and width of these fields are the message. Attack and defence each go with four
  // fifths of themselves, the fraction dropped, so 194 is followed by 155.
  Bytes fields{I64(child.id),          Text(child.name),       I32(attack),
               I32(attack * 4 / 5),    I32(defence),           I32(defence * 4 / 5),
               I16(child.level),       I32(child.exp),         U8(child.sex),
               I32(child.fullness),    I32(child.cleanliness), I32(child.health),
               I32(child.likesFather), I32(child.likesMother)};
  for (const std::int32_t skill : child.skills) fields.raw += I32(skill).raw;
  return fields;
}

Bytes Worn(const RoyalChild& child) {
  std::vector<Bytes> worn;
  for (const RoyalChild::Attire& attire : child.attires)
    if (attire.isWorn && attire.IsHis()) worn.push_back(I16(attire.id));
  return {I64(child.id), List32(worn)};
}

template <Bytes (*tell)(const RoyalChild&)>
Bytes OfAll(Children& children) {
  std::vector<Bytes> rows;
  for (RoyalChild& child : children.all) {
    // Done before the child is described, so that a piece put on here as a substitute already
    // counts.
    TakeOffWhatHasRunOut(child);
    rows.push_back(tell(child));
  }
  return List32(rows);
}

const NewDay changesClothes{[](Reply& reply) {
  for (RoyalChild& child : reply.World<Children>().all)
    if (TakeOffWhatHasRunOut(child)) ShowAttires(reply, child);
}};

const States childStates{StatesFor::Request, {{3208, OfAll<Values>}, {3210, OfAll<Worn>}}};

/// No value exceeds what the child's level allows.
void KeepWithinLevel(RoyalChild& child) {
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::TzarevichLvExp);
  // A surplus is carried over and can make several levels: with needs of 100 and 120, 250 gives
  // two levels and leaves 30. The last level has no next row, so there the experience stops at
  // nexp.
  while (levels.Find(child.level + 1) && child.exp >= levels[child.level].nexp) {
    child.exp -= levels[child.level].nexp;
    ++child.level;
  }
  // Read after the loop, because the limits are those of the level just reached.
  const PrinceLevelRow& most = levels[child.level];
  child.exp = std::min(child.exp, most.nexp);
  child.fullness = std::clamp(child.fullness, 0, most.nfullmax);
  child.cleanliness = std::clamp(child.cleanliness, 0, most.nclearmax);
  child.health = std::clamp(child.health, 0, most.nhealthmax);
}

}  // namespace

bool RoyalChild::Attire::IsHis() const { return until == 0 || until > The<Clock>().DateSeconds(); }

// Skills 0, 2 and 3 count here, 1 and 4 for the defence. The boy from the constructor has 50 * 3 +
// 20 + 2 * 12 = 194 before clothes and liking.
std::int32_t RoyalChild::Attack() const {
  return 50 * (level - 1) + 20 + 2 * (skills[0] + skills[2] + skills[3]) + EffectOf(*this, "AB") +
         BonusOfFeeling(*this);
}
std::int32_t RoyalChild::Defence() const {
  return 40 * (level - 1) + 10 + 2 * (skills[1] + skills[4]) + EffectOf(*this, "CD") + BonusOfFeeling(*this);
}
RoyalChild::Attire* RoyalChild::FindAttire(int attire) {
  const auto found = std::ranges::find(attires, attire, &Attire::id);
  return found == attires.end() ? nullptr : &*found;
}

Children::Children()
    : all{{.id = 501,
           .name = "Little Jun",
           .level = 4,
           .exp = 120,
           .skills = {12, 3, 0, 0, 0, 6},
           .attires = {{.id = 102, .isWorn = true}, {.id = 202, .isWorn = true}},
           .courses = {{1, {.level = 2, .lessons = 3}}}}} {}

RoyalChild* Children::Find(std::int64_t id) {
  const auto found = std::ranges::find(all, id, &RoyalChild::id);
  return found == all.end() ? nullptr : &*found;
}

RoyalChild* AddChild(Reply& reply, std::string name, std::uint8_t sex, std::int16_t level) {
  auto& all = reply.World<Children>().all;
  // The unborn one takes up a place: with two children 2 + 1 < 3 is false, so isOnTheWay has to be
  // cleared before its birth comes here.
  if (!reply.World<Children>().HasRoom()) return reply.Refuse(enoughChildren), nullptr;
  all.push_back({.id = all.empty() ? 501 : all.back().id + 1,
                 .name = std::move(name),
                 .sex = sex,
                 .level = level,
                 .attires = {{.id = 202, .isWorn = true}}});
  ShowAttires(reply, all.back());
  // Good until the next child is added, which may move them all.
  return &all.back();
}

RoyalChild* ChildOf(Reply& reply, std::int64_t id) {
  RoyalChild* const child = reply.World<Children>().Find(id);
  if (!child) reply.Refuse(notAllowed);
  return child;
}

void ShowChild(Reply& reply, RoyalChild& child) {
  KeepWithinLevel(child);
  reply.Push(3208, List32({Values(child)}));
}

void ShowAttires(Reply& reply, RoyalChild& child) {
  reply.Push(3210, List32({Worn(child)}));
  ShowChild(reply, child);
}

bool TakeOffWhatHasRunOut(RoyalChild& child) {
  const auto& fashion = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion);
  const auto placeOf = [&](const RoyalChild::Attire& attire) {
    const PrinceFashionRow* const row = fashion.GetItemInfoByID(attire.id);
    return row ? row->ntype : 0;
  };
  bool hasAny = false;
  for (RoyalChild::Attire& worn : child.attires) {
    if (!worn.isWorn || worn.IsHis()) continue;
    hasAny = true;
    worn.isWorn = false;
    // The piece itself can't be found, since IsHis is false for it. The first match in the list is
    // put on; without one the place stays bare, and the result is still true.
    const auto other = std::ranges::find_if(child.attires, [&](const RoyalChild::Attire& one) {
      return one.IsHis() && placeOf(one) == placeOf(worn);
    });
    if (other != child.attires.end()) other->isWorn = true;
  }
  return hasAny;
}

void KeepAttire(RoyalChild& child, std::int16_t attire, int days) {
  constexpr std::int64_t day = 24 * 3600;
  RoyalChild::Attire* owned = child.FindAttire(attire);
  // 1 is a moment long past, so the days below run from now; 0 would make it his for ever.
  if (!owned) owned = &child.attires.emplace_back(RoyalChild::Attire{.id = attire, .until = 1});
  if (owned->until == 0) return;
  // With two days left, seven more make nine; a piece that has run out starts from now. It isn't
  // put on here.
  owned->until = std::max(owned->until, The<Clock>().DateSeconds()) + days * day;
}

}  // namespace Practice
