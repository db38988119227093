/*
 * Stores battles whose outcome is already decided and makes up a report that fits it. NewBattle
 * files a battle under an id; ReportBattle finds it again, chooses a Cast, and builds a
 * TeamOnField for each side. The strengths are derived from the outcome, not the outcome from the
 * strengths. Awards are given or taken by Settle when the report is asked for, not when the battle
 * is stored.
 */
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <map>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "practice/battle/BattleRecord.h"
#include "practice/battle/Battles.h"
#include "practice/family/Gains.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/kitchen/Buffs.h"
#include "practice/marriage/Wedding.h"
#include "practice/princes/Children.h"
#include "practice/World.h"

/// Reports of battles. Who fights whom changes from one to the next; the values are made to fit the outcome:
/// a duel takes the same from both sides, so the higher total wins.
namespace Practice {
namespace {

struct Warrior {
  std::string name;
  std::int32_t id = 0;
  std::uint8_t gender = 0;
  std::string dress;
  bool isPlayer = true;
  std::string head;
};

/// What is seen in a battle.
struct Cast {
  Warrior opponent;
  std::vector<int> cards;  // the opponent's
  int ownCards = 4;        // at most
  // Partners and skills go to both sides, the prince to the player's side only.
  bool withPartners = false, withPrince = false, withSkills = false;
};
const std::array<Cast, 6> casts{{
    {.opponent = {"Lady Wen", 10'002, 0, "1404"}, .cards = {3002, 4005}},
    {.opponent = {"Lord Shen", 10'003, 1, "1403"}, .cards = {3005, 2001, 4003}, .withPartners = true},
    {.opponent = {"Lady Hua", 10'004, 0, "1406"}, .cards = {5003, 3001, 2004}, .withPrince = true},
    {.opponent = {"Lord Bai", 10'005, 1, "1405"}, .cards = {4007, 3002, 2005}, .withSkills = true},
    {.opponent = {"Lady Mo", 10'006, 0, "1402"},
     .cards = {1001, 1002, 1003, 2001, 2003, 2005, 3004, 3005},
     .ownCards = 1},
    {.opponent = {"The Kitchen Guard", 1003, 1, "", false, "1003"},
     .cards = {1003, 2006},
     .withSkills = true},
}};

/// Battles to look at, from id 1 on: each cast won, then those that end in another way.
struct Sample {
  // An index into casts, so it must stay below their number.
  std::size_t cast;
  Battle battle;
};
const std::array<Sample, 11> samples{{{0, {}},
                                      {1, {}},
                                      {2, {.awards = "A_300,C_3002_1"}},
                                      {3, {.awards = "A_300,B_40,D_1004_2"}},
                                      {4, {}},
                                      {5, {}},
                                      {3, {.won = false}},
                                      {1, {.won = true, .type = 'N'}},
                                      {2, {.won = false, .type = 'N'}},
                                      {5, {.won = true, .type = 'M'}},
                                      {1, {.won = false, .playerWasAttacked = true}}}};

struct Battles {
  std::map<std::int64_t, Battle> fought;
  // How many reports were made for ids outside the samples. It only serves to move on to the next
  // cast.
  std::size_t reported = 0;
};

struct TeamCard {
  int id;
  // A share, not a value: a card of weight 6 gets twice as much as the leader with 3.
  int weight;  // its part of the side's strength
  // Empty for an ordinary card. Otherwise name, sex and clothes in the form of AsFighter, and the
  // id is 0.
  std::string prince;
};

constexpr int leaderWeight = 3, partnerWeight = 4;

/// One side's block. Its strength is spread over all who fight.
struct TeamOnField {
  Warrior leader, partner;
  std::vector<TeamCard> cards;
  bool withSkills = false;

  // Divides the strength into equal units and gives each fighter as many as its weight. A strength
  // of 980 for a leader and cards of weight 5 and 6 makes 14 weights and units of 70: 210, 350 and
  // 420. The leader always counts, so the divisor is never 0.
  Bytes Write(int strength) const {
    int weights = leaderWeight + (partner.name.empty() ? 0 : partnerWeight);
    for (const TeamCard& card : cards) weights += card.weight;
    const int unit = strength / weights;
    // Built up from the rounded unit and not from strength, so that the total is the sum of the
    // parts shown. The division can lose a few points: 1000 over 14 weights gives 71 each and a
    // total of 994.
    int total = unit * (weights);
    std::vector<Bytes> blocks;
    for (const TeamCard& card : cards) {
      const int base = unit * card.weight, place = static_cast<int>(blocks.size()) + 1;
      const int value = base + Change(place, base);
      // What skills add to a card goes into the total too, or the parts would no longer add up to
      // it.
      total += value - base;
      blocks.push_back(WriteCard(card, place, base, value));
    }
    return {I32(0),
            U8(leader.isPlayer ? 1 : 0),
            Text(leader.name),
            I32(leader.id),
            U8(leader.gender),
            Text(leader.head),
            U8(2),
            Text(leader.dress),
            Text(withSkills ? "1041" : ""),
            I32(unit * leaderWeight),
            Text(partner.name),
            I32(partner.id),
            U8(partner.gender),
            Text(""),
            U8(4),
            Text(partner.dress),
            I32(unit * partnerWeight),
            I32(total),
            List8(blocks)};
  }

 private:
  // What skills change: a sixth by combinations, a tenth by the card's own, and an opponent's every second
  // one.
  static int ByCombo(int base) { return base / 6; }
  static int ByOwn(int base) { return base / 10; }
  static int ByOthers(int place, int base) { return place % 2 == 0 ? base / 12 : 0; }
  // The net effect of the three. At place 2 a base of 420 gains 70 and 42 and loses 35, so the
  // card ends at 497; at an odd place it would lose nothing and reach 532.
  int Change(int place, int base) const {
    return withSkills ? ByCombo(base) + ByOwn(base) - ByOthers(place, base) : 0;
  }

  // Writes the same amounts as texts that Change has already put into value, so both must go on
  // using the same three functions. Base and value are both sent.
  Bytes WriteCard(const TeamCard& card, int place, int base, int value) const {
    constexpr std::array ownSkills{1011, 1021, 1111, 1031};
    std::string combo, own, others;
    if (withSkills && card.prince.empty()) {
      const std::string& known = ModelManager::GetJsonModel(YRDefine::JSON::card_define)[card.id].comb;
      const Fields ids{known, ","};
      // The amount, then one or two numbers from the card's comb, with a # between two. A base of
      // 420 begins with 70_.
      combo = fmt::format("{}_{}{}{}", ByCombo(base), ids[0], ids.size() > 1 ? "#" : "", ids[1]);
    } else if (withSkills) {
      // A prince has no row among the cards to take numbers from, so only the amount is written.
      combo = std::to_string(ByCombo(base));
    }
    if (withSkills) {
      own = fmt::format("{}_{}", ByOwn(base), ownSkills[static_cast<std::size_t>(place) % ownSkills.size()]);
      // Left empty where nothing is taken, which is at odd places and for a base under 12.
      if (const int taken = ByOthers(place, base)) others = fmt::format("{}_1091", taken);
    }
    return {I64(card.prince.empty() ? 700 + place : 0),
            I32(0),
            U8(place),
            I32(card.id),
            I32(value),
            I16(50),
            I16(20),
            U8(place % 3 == 0),
            U8(place % 3 == 1),
            I32(base),
            Text(combo),
            Text(own),
            Text(others),
            Text(card.prince)};
  }
};

Warrior AsWarrior(const Person& one) {
  // Only the part of the dress before the underscore is kept, so 1404_2 would become 1404. Without
  // an underscore the whole text stays.
  return {one.name, one.id, one.gender, one.dress.substr(0, one.dress.find('_')), true, one.head};
}

/// His name, his sex and what he wears.
std::string AsFighter(const RoyalChild& child) {
  std::string worn;
  for (const RoyalChild::Attire& attire : child.attires)
    if (attire.isWorn && attire.IsHis()) worn += fmt::format("{}{}", worn.empty() ? "" : ",", attire.id);
  return fmt::format("{}#{}#{}", child.name, child.sex, worn);
}

/// Her team as it stands.
TeamOnField SideOfPlayer(Reply& reply, const Cast& cast) {
  const auto& player = reply.World<Player>();
  const std::string dress = player.gender == 1 ? "1400" : "1401";
  TeamOnField side{.leader = {player.name, player.roleId, player.gender, dress},
                   .withSkills = cast.withSkills};
  if (cast.withPartners)
    side.partner =
        player.gender == 1 ? Warrior{"Lady Lin", 10'008, 0, "1404"} : Warrior{"Lord Lin", 10'008, 1, "1405"};
  // Comes after the partner of the cast, so a real partner takes that one's place, and also joins
  // when the cast has none.
  if (const std::string& partner = reply.World<Wedding>().partner; !partner.empty())
    side.partner = AsWarrior(reply.World<People>()[partner]);
  for (const Card& card : reply.World<Cards>().all)
    if (card.type == 1 && !card.places.starts_with('0') && std::ssize(side.cards) < cast.ownCards)
      side.cards.push_back({card.id, 2 + card.id / 1000, {}});
  if (cast.withPrince) side.cards.insert(side.cards.begin(), {0, 6, "Little Jun#1#102,202,501"});
  // Put in front, so the child stands at place 1 and the cards move back by one. This happens
  // after the cards are counted, so the child takes none of their places. A prince of the cast
  // goes before her own child.
  if (const RoyalChild* child = reply.World<Children>().Find(player.prince); child && !cast.withPrince)
    side.cards.insert(side.cards.begin(), {0, 6, AsFighter(*child)});
  return side;
}

TeamOnField SideOfOpponent(const Cast& cast) {
  TeamOnField side{.leader = cast.opponent, .withSkills = cast.withSkills};
  if (cast.withPartners) side.partner = {"Lady Qiu", 10'009, 0, "1402"};
  for (const int card : cast.cards) side.cards.push_back({card, 2 + card / 1000, {}});
  return side;
}

Sample FindBattle(Reply& reply, std::int64_t id) {
  // These are references into the stored Battles, so the count below lasts from one report to the
  // next.
  auto& [fought, reported] = reply.World<Battles>();
  if (id >= 1 && id <= std::ssize(samples)) return samples[static_cast<std::size_t>(id - 1)];
  const auto known = fought.find(id);
  // The cast follows the count and not the id, so asking twice for the same battle shows other
  // people unless the battle names its opponent. An unknown id gets a default Battle.
  return {reported++ % casts.size(), known == fought.end() ? Battle{} : known->second};
}

/// The player's meals and her family raise her values; the outcome is settled all the same.
int StrengthOfPlayer(Reply& reply, bool wasAttacked, int own) {
  // In thousandths, so a buff's value is taken times ten while the family's gain is used as it is.
  // With own 1400, 100 points, a buff of 5 and a gain of 20, the share is 70 and the result 1500 *
  // 1070 / 1000 = 1605. The points count only when she attacks.
  const int share = 10 * BuffValue(reply, wasAttacked ? BuffId::defence : BuffId::attack) +
                    GainFromFamily(reply, wasAttacked ? 'N' : 'M');
  const int points = wasAttacked ? 0 : GainFromFamily(reply, 'A');
  return (own + points) * (1000 + share) / 1000;
}

/// Her family also brings her more silver and experience.
std::string WithGains(Reply& reply, std::string_view awards) {
  std::string raised;
  for (const std::string_view award : YRUtils::split(awards, ",")) {
    const Fields fields{award, "_"};
    const int gain = fields[0] == "A"   ? GainFromFamily(reply, 'K')
                     : fields[0] == "B" ? GainFromFamily(reply, 'L')
                                        : 0;
    if (!raised.empty()) raised += ',';
    // The gain is in thousandths and rounded down: A_300 with a gain of 50 becomes A_315. Awards
    // other than A and B have no gain and pass unchanged.
    raised += gain == 0 ? std::string(award)
                        : fmt::format("{}_{}", fields[0], fields.Number(1) * (1000 + gain) / 1000);
  }
  return raised;
}

/// The result of the battle. A lost one costs silver, and still gives experience.
Bytes Settle(Reply& reply, const Battle& battle) {
  if (battle.won) return Given(reply, WithGains(reply, battle.awards));
  auto& player = reply.World<Player>();
  for (const std::string_view award : YRUtils::split(battle.awards, ","))
    if (award.starts_with('A'))
      player.silver -= std::min(player.silver, static_cast<std::int32_t>(Fields{award, "_"}.Number(1)));
    else
      Given(reply, award);
  reply.PushState(3014);
  return Text(battle.awards);
}

Cast CastOf(Reply& reply, const Sample& fought, bool isSample) {
  Cast cast = casts[fought.cast];
  if (isSample) return cast;
  // For a battle that was really begun only the cards and skills of the cast remain. With the
  // prince switched off, SideOfPlayer can bring her own child.
  cast.withPartners = cast.withPrince = false;
  constexpr int noMonster = 0;
  const Battle& battle = fought.battle;
  // A card number means a monster: id 0, no player, and the number as its head. Otherwise a named
  // opponent is looked up in People, and without a name the one of the cast stays.
  if (battle.card != 0)
    cast.opponent = {battle.opponent, noMonster, 0, "", false, std::to_string(battle.card)};
  else if (!battle.opponent.empty())
    cast.opponent = AsWarrior(reply.World<People>()[battle.opponent]);
  return cast;
}

void ReportBattle(Reply& reply, std::int64_t id) {
  const Sample fought = FindBattle(reply, id);
  const Battle& battle = fought.battle;
  const Cast cast = CastOf(reply, fought, id <= std::ssize(samples));
  const int own = 600 + 80 * reply.World<Player>().level,
            strength = StrengthOfPlayer(reply, battle.playerWasAttacked, own);
  // A beaten opponent gets seven tenths of her plain strength, a victorious one thirteen tenths of
  // her raised one, so that meals and family can't turn a defeat around. At level 10 own is 1400;
  // raised to 1540, she loses to 2002 or wins against 980. Both blocks are written before Settle
  // changes anything she owns.
  const Bytes player = SideOfPlayer(reply, cast).Write(strength),
              opponent = SideOfOpponent(cast).Write(battle.won ? own * 7 / 10 : strength * 13 / 10);
  // The client is told about the attacker, not the player. When she was attacked and lost, this is
  // true, and the opponent's block goes first below.
  const bool attackerWon = battle.won != battle.playerWasAttacked;
  CountBattle(reply, battle);
  reply.Push(3025, I16(battle.type), U8(attackerWon), battle.playerWasAttacked ? opponent : player,
             battle.playerWasAttacked ? player : opponent, Settle(reply, battle));
}

/// Asked for with a number or without one. Every third is lost.
void Fight(Reply& reply, ZAVByteArray& request) {
  if (request.GetAvailable() > 0) request.GetShort();
  // Two wins, then a defeat, by the number of battles stored so far. Battles that others add
  // through NewBattle move the count on as well.
  reply.Add(I64(NewBattle(reply, {.won = reply.World<Battles>().fought.size() % 3 != 2})));
}

const Answers battleReportAnswers{{1172, Fight}, {1173, ReportBattle}};

}  // namespace

std::int64_t NewBattle(Reply& reply, const Battle& battle) {
  constexpr std::int64_t firstId = 20'000;
  auto& fought = reply.World<Battles>().fought;
  // Ids follow the number of stored battles and start far above the samples, so the two can't be
  // mixed up. This relies on nothing being erased: after a removal an id could come up again, and
  // emplace would keep the older battle.
  const std::int64_t id = firstId + std::ssize(fought);
  fought.emplace(id, battle);
  return id;
}

}  // namespace Practice
