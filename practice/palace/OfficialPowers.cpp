/*
 * Lets an official use powers on others, with a limited number of uses for each. `PowerUses` keeps
 * what is spent, while the row of each power says how many uses it has and what force or a reset
 * costs. A use is checked, paid for, and only then counted; each change of the counts is pushed as
 * state 3089. Uses come back with a new day, after a rest, or for Yuanbao.
 */
#include <fmt/format.h>

#include <algorithm>
#include <iterator>
#include <map>

#include "common/Fields.h"
#include "data/config/Powers.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/banquet/Banquet.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"
#include "practice/World.h"

/// What ranked officials do to others. Some powers rest when their uses are spent, and on one of the people
/// here they work only by force.
namespace Practice {
namespace {

constexpr std::int16_t unlessForced = 5848;  // an error code
constexpr std::string_view onlyByForce = "Lord Shen";
constexpr int conferment = 13, banquet = 14;

Bytes AsTarget(Reply& reply, const Person& one) {
  return {I32(one.id),
          Text(one.name),
          Text(one.head),
          U8(one.vip),
          U8(one.gender),
          U8(one.rank),
          I32(RenownOf(reply, one)),
          I32(0),
          I16(one.level)};
}

// `until` is 0 unless the power rests; then it is the second at which the rest is over.
struct PowerUses {
  struct Spent {
    int used = 0;
    std::int64_t until = 0;  // it rests
  };
  std::map<int, Spent> byPower;

  /// One that has rested is as good as new.
  Spent& Of(int power) {
    // Creates an unused entry on the first question about a power. An ended rest is cleared here,
    // on access, so read the counts through this method.
    Spent& spent = byPower[power];
    if (spent.until != 0 && The<Clock>().DateSeconds() >= spent.until) spent = {};
    return spent;
  }
};

const PowerRow& PowerOf(int id) { return ModelManager::GetJsonModel(YRDefine::JSON::dic_guanquan)[id]; }

Bytes TellUses(PowerUses& uses) {
  std::vector<Bytes> rows;
  for (const auto& [power, known] : uses.byPower) {
    // The key is known to exist, so `Of` adds nothing to the map during the loop; it only renews
    // entries whose rest is over.
    const PowerUses::Spent& spent = uses.Of(power);
    const std::string text =
        fmt::format("{}_{}_{}", PowerOf(power).salluse.substr(0, 1), spent.used, spent.until);
    rows.push_back({U8(power), Text(text), Text("0"), Text("0"), Text("0")});
  }
  return List32(rows);
}
const States powerStates{StatesFor::Login, {{3089, TellUses}}};

/// False when it was used too often.
bool HasUse(Reply& reply, int power) {
  // `salluse` is a letter and a number joined by "_"; the number is how many uses there are.
  return reply.World<PowerUses>().Of(power).used < Fields{PowerOf(power).salluse, "_"}.Number(1);
}
void CountUse(Reply& reply, int power) {
  constexpr std::int64_t rest = 6 * 3600;
  const Fields allowed{PowerOf(power).salluse, "_"};
  PowerUses::Spent& spent = reply.World<PowerUses>().Of(power);
  // Only the last use of a "B" power starts the rest. With "B_2" the first use leaves `until` at 0
  // and the second sets it 21,600 seconds ahead; until then `HasUse` compares 2 < 2 and says no.
  if (++spent.used == allowed.Number(1) && allowed[0] == "B") spent.until = The<Clock>().DateSeconds() + rest;
  reply.PushState(3089);
}

/// Each day begins with all uses, but for a power that rests for hours once it is spent.
const NewDay powersReturn{[](Reply& reply) {
  for (auto& [power, spent] : reply.World<PowerUses>().byPower)
    if (spent.until == 0) spent = {};
  reply.PushState(3089);
}};

/// The row of `system_message` in whose words the player reads how it went.
int WordsFor(int power) {
  // These two come first because the sum below would give them other rows, 5113 and 5114. Power 2
  // gets 5002, power 3 gets 5103.
  if (power == conferment) return 5003;
  if (power == banquet) return 5004;
  const bool isFavour = power <= 2;
  return (isFavour ? 5000 : 5100) + power;
}

// For a banquet, target and force play no part in the checks, and `extra` is the number handed to
// `HoldBanquet`. For a conferment `extra` goes into the text.
void UsePower(Reply& reply, std::uint8_t power, std::string_view target, std::uint8_t force,
              std::string_view extra) {
  if (!HasUse(reply, power)) return reply.Refuse(notReadyYet);
  if (power != banquet && target == onlyByForce && !force) return reply.Refuse(unlessForced);
  if (power != banquet && force && !Pay(reply, Coin::Yuanbao, YRUtils::ToNumber(PowerOf(power).nforceacc)))
    return;
  if (power == banquet && !HoldBanquet(reply, static_cast<int>(YRUtils::ToNumber(extra)))) return;
  // Counted only now, since a failed payment or banquet must not use anything up.
  CountUse(reply, power);

  constexpr std::string_view thanks = "A_500";
  Given(reply, thanks);
  // The parts are split by "#", and power 1 names the target twice: "Mei#Mei#A_500". The last part
  // is the very award given above, so the two cannot differ.
  const std::string told = power == 1            ? fmt::format("{0}#{0}#{1}", target, thanks)
                           : power == conferment ? fmt::format("{}#{}#{}", target, extra, thanks)
                                                 : fmt::format("{}#{}", target, thanks);
  reply.Add(I32(WordsFor(power)), U8(1), Text(told));
}

void ListTargets(Reply& reply, std::uint8_t /*power*/, std::uint8_t friendsOnly) {
  std::vector<Person> targets;
  if (friendsOnly)
    std::ranges::copy_if(reply.World<People>().all, std::back_inserter(targets),
                         [](const Person& one) { return one.tie == Tie::Friend; });
  else
    for (const std::string_view name : courtiers) targets.push_back(PersonOf(reply, name));
  std::vector<Bytes> rows;
  for (const Person& one : targets) rows.push_back({AsTarget(reply, one), I32(1)});
  reply.Add(List8(rows));
}
void FindTarget(Reply& reply, std::string_view name) {
  constexpr std::size_t most = 10;
  std::vector<Bytes> rows;
  for (const Person& one : reply.World<People>().all)
    if (rows.size() < most && one.name.find(name) != one.name.npos) rows.push_back(AsTarget(reply, one));
  reply.Add(List8(rows));
}

void BuyUsesBack(Reply& reply, std::uint8_t power) {
  if (HasUse(reply, power)) return reply.Refuse(alreadyDone);
  if (!Pay(reply, Coin::Yuanbao, YRUtils::ToNumber(PowerOf(power).nresetacc))) return;
  // Clears `until` as well, so buying also ends a rest early.
  reply.World<PowerUses>().byPower[power] = {};
  reply.PushState(3089);
}

const Answers powerAnswers{
    {1275, UsePower},
    {1276, ListTargets},
    {1277, FindTarget},
    {1278, [](Reply& reply) { reply.Add(I32(5001), U8(1), Text("Lady Thistle#Lady Thistle#A_500")); }},
    {1279, BuyUsesBack},
};

}  // namespace
}  // namespace Practice
