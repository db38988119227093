/*
 * Fights a battle the moment it is asked for and keeps it under a number, so that it can be shown
 * later. Fight picks the number, FightOut weighs the two sides through MakeReport, counts the
 * battle and settles the awards, and the report rests in Battles. ReportBattle sends it from
 * there, or first fights one if the number is unknown, and notes it as the last one for
 * CompareSides. Awards are therefore handled when a battle is fought, not when it is shown.
 */
#include "practice/battle/Battles.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "practice/battle/BattleRecord.h"
#include "practice/battle/Sides.h"
#include "practice/family/Gains.h"
#include "practice/Goods.h"
#include "practice/States.h"

namespace Practice {
namespace {

struct Report {
  Battle battle;
  bool won;
  Side own, other;
  Bytes brought = {};
};
struct Battles {
  std::map<std::int64_t, Report> fought;
  std::int64_t last = 0;  // that was reported
};

// Her own side comes first because a story opponent is measured by it: with 1000 on her side, the
// opponent gets 1000 * 4 / 5 = 800. An opponent at court is built from that person's own team, on
// the opposite side of attack and defence.
Report MakeReport(Reply& reply, const Battle& battle) {
  const bool attacks = !battle.playerWasAttacked;
  Report report{
      .battle = battle, .won = false, .own = SideOf(reply, PersonOf(reply, ""), attacks), .other = {}};
  const std::int32_t own = report.own.Total();
  if (battle.card != 0 || battle.monster != 0) {
    const CardRow* card = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(battle.card);
    const std::string name = !battle.opponent.empty() ? battle.opponent : card ? card->cname : "Masked Guest";
    report.other = SideOfStory(name, battle.card, own * 4 / 5);
    report.other.leader.id = battle.monster;
  } else {
    report.other = SideOf(reply, PersonOf(reply, battle.opponent), !attacks);
  }
  if (battle.isFooled) report.other.Raise(-200);
  const std::int32_t other = report.other.Total();
  // The defender wins a draw: at 900 to 900 the player wins only if she was attacked.
  report.won = own > other || (own == other && !attacks);
  return report;
}

/// Her family and her meals also bring her more silver and experience.
std::string WithGains(Reply& reply, std::string_view awards) {
  // Only A and B awards can grow, by thousandths: "A_200" with a gain of 100 becomes 200 * 1100 /
  // 1000, "A_220". All others pass through as they are written.
  std::string raised;
  for (const std::string_view award : YRUtils::split(awards, ",")) {
    const Fields fields{award, "_"};
    const int gain = fields[0] == "A" ? GainOf(reply, 'K') : fields[0] == "B" ? GainOf(reply, 'L') : 0;
    if (!raised.empty()) raised += ',';
    raised += gain == 0 ? std::string(award)
                        : fmt::format("{}_{}", fields[0], fields.Number(1) * (1000 + gain) / 1000);
  }
  return raised;
}

/// The result of the battle. A lost one costs silver, and still gives experience.
Bytes Settle(Reply& reply, const Report& report) {
  if (report.won) return Given(reply, WithGains(reply, report.battle.ifWon));
  auto& player = reply.World<Player>();
  for (const std::string_view award : YRUtils::split(report.battle.ifLost, ","))
    if (award.starts_with('A'))
      player.silver -= std::min(player.silver, static_cast<std::int32_t>(Fields{award, "_"}.Number(1)));
    else
      Given(reply, award);
  reply.PushState(3014);
  return Text(report.battle.ifLost);
}

/// It is over at once, and what it brings is hers, whether or not she looks at it.
const Report& FightOut(Reply& reply, std::int64_t id, const Battle& battle) {
  Report report = MakeReport(reply, battle);
  CountBattle(reply, battle, report.won);
  // What was brought is kept in the report, so showing it again pays nothing twice. The reference
  // that is returned stays good while more battles are added, since a map doesn't move its
  // entries.
  report.brought = Settle(reply, report);
  return reply.World<Battles>().fought.emplace(id, std::move(report)).first->second;
}

void ReportBattle(Reply& reply, std::int64_t id) {
  auto& battles = reply.World<Battles>();
  const auto known = battles.fought.find(id);
  // Numbers up to 1 lead to the first courtier, and higher ones go round the list. The clamp keeps
  // the index from wrapping when the number is zero or negative.
  const auto number = static_cast<std::size_t>(std::max<std::int64_t>(id - 1, 0));
  const Report& report =
      known != battles.fought.end()
          ? known->second
          : FightOut(reply, id, {.opponent = std::string{courtiers[number % courtiers.size()]}});
  // CompareSides looks the battle up by this number, so it has to be set before state 3057 is
  // pushed.
  battles.last = id;
  const bool attacks = !report.battle.playerWasAttacked;
  const Side &attacker = attacks ? report.own : report.other, &defender = attacks ? report.other : report.own;
  reply.PushState(3057);
  // The flag tells whether the attacker won, not the player: if she was attacked and lost, both
  // values are false and it is 1.
  reply.Push(3025, I16(report.battle.type), U8(report.won == attacks), attacker.Write(true),
             defender.Write(false), report.brought);
}

/// Where the two sides of the last battle differ: seven numbers for the attacker, then seven for the other.
Bytes CompareSides(Battles& battles) {
  const auto last = battles.fought.find(battles.last);
  if (last == battles.fought.end()) return Raw(std::string(14 * sizeof(std::int32_t), '\0'));
  const auto numbers = [](const Side& side) {
    // The first number is what the others leave over, so the seven add up to the total. With a
    // total of 1000, a partner of 200, and 100, 50 and 30 from the cards, it is 620.
    const std::int32_t others = side.partner.value + side.byEquipment + side.byTreasure + side.byCombinations;
    return Bytes{I32(side.Total() - others),
                 I32(side.byEquipment),
                 I32(side.byTreasure),
                 I32(side.partner.value),
                 I32(0),
                 I32(side.byCombinations),
                 I32(0)};
  };
  const Report& report = last->second;
  const Bytes own = numbers(report.own), other = numbers(report.other);
  return report.battle.playerWasAttacked ? Bytes{other, own} : Bytes{own, other};
}
const States comparison{StatesFor::Login, {{3057, CompareSides}}};

/// Asked for with a number or without one, against nobody in particular.
void FightAnybody(Reply& reply, ZAVByteArray& request) {
  constexpr int kitchenGuard = 1003;
  if (request.GetAvailable() > 0) request.GetShort();
  reply.Add(I64(Fight(reply, {.opponent = "The Kitchen Guard", .card = kitchenGuard}).report));
}

const Answers battleAnswers{{1172, FightAnybody}, {1173, ReportBattle}};

}  // namespace

Fought Fight(Reply& reply, const Battle& battle) {
  constexpr std::int64_t firstId = 20'000;
  // The number has to be taken before the battle is stored. The first one gets 20000, the next
  // 20001; battles fought for an unknown report count too.
  const std::int64_t id = firstId + std::ssize(reply.World<Battles>().fought);
  return {FightOut(reply, id, battle).won, id};
}

}  // namespace Practice
