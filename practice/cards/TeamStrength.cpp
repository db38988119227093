/*
 * Adds up what the cards of one team are worth in attack and defence. Team picks the cards by
 * PlaceIn, and Members works out each role with its equipment, treasure, combinations and awakened
 * skill; StrengthOfTeam sums these and adds costume and marriage. Totals sends the result as state
 * 3029. strengthIsTold keeps the last result in ToldStrength with the data it came from, and
 * pushes that state when the result differs.
 */
#include "practice/cards/TeamStrength.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Costumes.h"
#include "data/config/Effects.h"
#include "data/config/Levels.h"
#include "data/config/Marriage.h"
#include "practice/Answers.h"
#include "practice/marriage/Wedding.h"
#include "practice/States.h"
#include "practice/wardrobe/Costumes.h"

namespace Practice {
namespace {

constexpr int role = 1;

/// The letters of effects that raise one value: by a number, by a share, by a share of its low and high end.
struct Letters {
  char flat, share, lowShare, highShare;
};

struct Range {
  double low = 0, high = 0;

  Range& operator+=(const Range& other) {
    low += other.low;
    high += other.high;
    return *this;
  }
};

/// A card's attack or its defence.
struct Value {
  // The first is the role's own value with every bonus; the other three are bonuses alone.
  Range all, byEquipment, byTreasure, byCombinations;
};

// Holds pointers into the cards it was given, so it must not outlive them nor see their list
// change.
class Team {
 public:
  Team(int number, const Cards& cards) : number(number) {
    for (const Card& card : cards.all)
      if (PlaceIn(number, card) > 0) members.push_back(&card);
    // A role and what it wears share a place; the stable sort leaves them in the order of the card
    // list.
    std::ranges::stable_sort(members, {}, [number](const Card* card) { return PlaceIn(number, *card); });
  }

  std::vector<TeamMember> Members() const {
    std::vector<TeamMember> all;
    for (const Card* card : members) {
      const CardRow* row = YRUtils::FindCardRow(card->id, card->type);
      if (card->type != role || !row) continue;
      // Level 1 has the bare values: with 100 and a growth of 10, level 5 comes to 140.
      const int growths = card->level - 1;
      const Value attack = ValueOf(
          *card, *row, {row->minatk + row->minatkgrow * growths, row->maxatk + row->maxatkgrow * growths},
          {'A', 'M', 'C', 'D'});
      const Value defence = ValueOf(
          *card, *row, {row->mindfs + row->mindfsgrow * growths, row->maxdfs + row->maxdfsgrow * growths},
          {'B', 'N', 'E', 'F'});
      const auto both = [&](Range Value::* part) {
        // Each part loses its fraction by itself, while the whole was rounded as one sum. Bonuses
        // of 10.6 and 5.6 show as 10 and 5, yet add 16 to the strength.
        const auto whole = [](double value) { return static_cast<std::int32_t>(value); };
        return TeamStrength{whole((attack.*part).low), whole((attack.*part).high), whole((defence.*part).low),
                            whole((defence.*part).high)};
      };
      all.push_back({.card = card->id,
                     .level = card->level,
                     .skill = card->skill,
                     .strength = both(&Value::all),
                     .byEquipment = both(&Value::byEquipment),
                     .byTreasure = both(&Value::byTreasure),
                     .byCombinations = both(&Value::byCombinations)});
      for (const std::string_view skill : YRUtils::split(row->comb, ","))
        if (Holds(static_cast<int>(YRUtils::ToNumber(skill)), *card))
          all.back().combinations += (all.back().combinations.empty() ? "" : "#") + std::string(skill);
    }
    return all;
  }

 private:
  const int number;
  std::vector<const Card*> members;

  Value ValueOf(const Card& card, const CardRow& row, Range own, const Letters& letters) const {
    // Types 2 to 5 are looked for as worn, and the last of them is counted apart.
    constexpr int treasure = 5;
    Value value;
    // Shares are thousandths of the role's own value, not of other bonuses.
    const auto part = [](double whole, double share) { return whole * share * 0.001; };
    for (int type = 2; type <= treasure; ++type) {
      const Card* worn = At(PlaceIn(number, card), type);
      if (!worn) continue;
      const auto effect = [worn](char letter) { return EffectOf(*worn, letter); };
      // With an own low end of 200, a flat 15, a share of 50 and a low share of 20, the low end
      // gains 15 + 200 * 70 / 1000 = 29.
      const double flat = effect(letters.flat), share = effect(letters.share);
      (type == treasure ? value.byTreasure : value.byEquipment) +=
          {flat + part(own.low, share + effect(letters.lowShare)),
           flat + part(own.high, share + effect(letters.highShare))};
    }
    for (const std::string_view skill : YRUtils::split(row.comb, ","))
      if (const int id = static_cast<int>(YRUtils::ToNumber(skill)); Holds(id, card)) {
        // A combination gives a share only, the same for both ends.
        const double share = YRUtils::GetCombSkillEffect(id, letters.share);
        value.byCombinations += {part(own.low, share), part(own.high, share)};
      }
    // Goes into the whole alone, so the three parts need not explain all of the bonus.
    const double awakened = YRUtils::GetSkillEffect(
        ModelManager::GetJsonModel(YRDefine::JSON::card_skill)[card.awakenSkill].effect, letters.flat);
    Range bonus{awakened, awakened};
    for (const Range& each : {value.byEquipment, value.byTreasure, value.byCombinations}) bonus += each;
    value.all = {own.low + std::floor(bonus.low), own.high + std::floor(bonus.high)};
    return value;
  }

  static double EffectOf(const Card& worn, char letter) {
    const CardRow* row = YRUtils::FindCardRow(worn.id, worn.type);
    if (!row) return 0;
    // The base counts from level 1, the growth from level 2 on.
    return YRUtils::GetSkillEffect(row->base, letter) +
           YRUtils::GetSkillEffect(row->grow, letter) * (worn.level - 1);
  }

  const Card* At(int place, int type) const {
    const auto found = std::ranges::find_if(
        members, [&](const Card* card) { return card->type == type && PlaceIn(number, *card) == place; });
    return found == members.end() ? nullptr : *found;
  }

  /// Whether every card that the combination needs is in the team, or worn by this one.
  bool Holds(int combination, const Card& card) const {
    const CombSkillRow* skill = ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).Find(combination);
    if (!skill) return false;
    return std::ranges::all_of(YRUtils::split(skill->conf, ","), [&](std::string_view origin) {
      return std::ranges::any_of(members, [&](const Card* other) {
        // The needed cards are named by tid, so cards with different ids but the same tid serve
        // alike.
        const CardRow* row = YRUtils::FindCardRow(other->id, other->type);
        if (!row || row->tid != YRUtils::ToNumber(origin)) return false;
        // Type 1 asks for role cards anywhere in the team, the others for pieces worn in this
        // card's place.
        return skill->type == 1 ? other->type == role
                                : other->type != role && PlaceIn(number, *other) == PlaceIn(number, card);
      });
    });
  }
};

/// The role's own attack and defence, then the team's.
Bytes Totals(const Player& player, const Cards& cards, const Costumes& costumes, const Wedding& wedding) {
  const TeamStrength team = StrengthOfTeam(player, cards, costumes, wedding);
  const LevelRow& own = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[player.level];
  return {U8(14), Text(fmt::format("{}_{}_{}_{}_{}_{}", own.attack, own.defense, team.attackLow,
                                   team.attackHigh, team.defenceLow, team.defenceHigh))};
}

/// Her costume, and what was sewn on it.
CostumeBonus BonusOfDress(const Player& player, const Costumes& costumes) {
  const std::string dress = player.Dress();
  const std::int64_t id = Fields{dress, "_"}.Number(0);
  const CostumeBonus bonus = CostumeBonus::Read(ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth)[id].e);
  const auto worn = std::ranges::find(costumes.all, id, &Costume::id);
  // A costume that is not in the list, or is at level 0, gives its bare bonus.
  if (worn == costumes.all.end() || worn->level == 0) return bonus;
  const CostumeBonus sewn =
      ModelManager::GetJsonModel(YRDefine::JSON::dic_fashion).GetAtkValAndDefValByLv(worn->level);
  return {bonus.attack + sewn.attack, bonus.defence + sewn.defence};
}

/// As effects, none while she is single.
std::string_view BonusOfMarriage(const Wedding& wedding) {
  if (wedding.partner.empty()) return "";
  return ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy).GetProgressInfo(wedding.intimacy).buff;
}

const States strengthStates{StatesFor::Request, {{3029, Totals}}};

struct ToldStrength {
  std::optional<TeamStrength> last;  // nothing before the login, which tells it
  // What it follows from.
  int team = 0;
  CostumeBonus dress;
  std::string marriage;
  std::vector<Card> cards;
};

const Consequence strengthIsTold{[](Reply& reply) {
  const auto& player = reply.World<Player>();
  const auto& cards = reply.World<Cards>();
  auto& told = reply.World<ToldStrength>();
  const auto& costumes = reply.World<Costumes>();
  const CostumeBonus dress = BonusOfDress(player, costumes);
  const auto& wedding = reply.World<Wedding>();
  const std::string_view marriage = BonusOfMarriage(wedding);
  // The strength follows from these four alone, so while they are equal the sum need not be done
  // again.
  if (told.last && told.team == player.team && told.dress == dress && told.marriage == marriage &&
      told.cards == cards.all)
    return;
  const TeamStrength now = StrengthOfTeam(player, cards, costumes, wedding);
  // New data may still give the old result, as when a card outside the team changes; then nothing
  // is pushed.
  if (told.last && told.last != now) reply.PushState(3029);
  // Stored even when nothing was pushed, or the same sum would be repeated the next time.
  told = {now, player.team, dress, std::string(marriage), cards.all};
}};

}  // namespace

TeamStrength StrengthOfTeam(const Player& player, const Cards& cards, const Costumes& costumes,
                            const Wedding& wedding) {
  TeamStrength strength;
  for (const TeamMember& member : MembersOfTeam(player, cards)) strength += member.strength;
  // What the player herself wears counts for all of them, and so does her marriage.
  const std::string_view marriage = BonusOfMarriage(wedding);
  const double attackShare = YRUtils::GetSkillEffect(marriage, 'M') / 1000,
               defenceShare = YRUtils::GetSkillEffect(marriage, 'N') / 1000;
  const CostumeBonus worn = BonusOfDress(player, costumes);
  // Costume and marriage both build on the plain sum, not on each other: 1000 with a costume of 50
  // and a share of 0.125 grows by 175.
  for (std::int32_t* attack : {&strength.attackLow, &strength.attackHigh})
    *attack += static_cast<std::int32_t>(worn.attack + *attack * attackShare);
  for (std::int32_t* defence : {&strength.defenceLow, &strength.defenceHigh})
    *defence += static_cast<std::int32_t>(worn.defence + *defence * defenceShare);
  return strength;
}

std::vector<TeamMember> MembersOfTeam(const Player& player, const Cards& cards) {
  // The temporary Team ends here, which is no harm, as a TeamMember holds no pointer into it.
  return Team(player.team, cards).Members();
}

int PlaceIn(int team, const Card& card) {
  // Teams count from 1 and fields from 0: in "0,3,0" team 2 has place 3.
  return static_cast<int>(Fields{card.places, ","}.Number(static_cast<std::size_t>(team - 1)));
}

void SetPlace(int team, Card& card, int place) {
  // The old places are read before the text is replaced: "0,3,0" put in place 2 of team 1 becomes
  // "2,3,0". Another card in that place stays there, so the caller must free it first.
  std::array<int, 3> places{};
  for (int i = 0; i < 3; ++i)
    places[static_cast<std::size_t>(i)] = i + 1 == team ? place : PlaceIn(i + 1, card);
  card.places = fmt::format("{},{},{}", places[0], places[1], places[2]);
}

}  // namespace Practice
