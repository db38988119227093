#include "practice/family/War.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <ctime>
#include <map>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/family/Members.h"
#include "practice/Goods.h"

/// The families fight for three strongholds every Saturday at eight in the evening. The player's family holds
/// the first one, others the rest. Every family that signs up wins, since it is practice.
namespace Practice {
namespace {

constexpr int saturday = 6, battleHour = 20;
constexpr std::array prices{100, 200, 300};  // of a plunder, by stronghold

struct WarLine {
  std::int16_t message;
  std::string values;  // joined by "#"
};

struct FamilyWar {
  std::map<int, std::int32_t> holders{{1, 71}, {2, 102}, {3, 104}};  // stronghold and family
  int stronghold = 0;                             // for which the player's family has signed up, 0 for none
  std::int64_t familyChose = 0, playerChose = 0;  // when; a choice holds until the window closes
  std::int32_t awardsTaken = 0;
  std::vector<std::int32_t> order;  // role ids, once it was saved
  std::map<int, std::vector<WarLine>> reports{{1, {{2102, "Plum Court#1#Crane"}}},
                                              {2, {{2101, "Crane#2#Lotus"}, {2102, "Crane#2#Salt Road"}}},
                                              {3, {{2103, "3"}}}};
};

/// When members can sign up or change the order: until the battle on its day, else the whole day.
struct WarWindow {
  bool isWarDay;
  std::int64_t start, end;

  WarWindow() {
    const std::time_t now = The<Clock>().DateSeconds();
    std::tm day{};
    localtime_r(&now, &day);
    isWarDay = day.tm_wday == saturday;
    day.tm_hour = day.tm_min = day.tm_sec = 0;
    start = std::mktime(&day);
    end = start + 3600 * (isWarDay ? battleHour : 24);
  }
  bool Covers(std::int64_t moment) const { return start <= moment && moment < end; }
  bool IsOpen() const { return Covers(The<Clock>().DateSeconds()); }
};

int HeldStronghold(Reply& reply) {
  for (const auto& [stronghold, family] : reply.World<FamilyWar>().holders)
    if (family == reply.World<Player>().family) return stronghold;
  return 0;
}

/// The battle may have been fought since somebody last asked.
FamilyWar& WarAsItStands(Reply& reply) {
  auto& war = reply.World<FamilyWar>();
  if (war.stronghold == 0 || WarWindow().Covers(war.familyChose)) return war;
  const int won = std::exchange(war.stronghold, 0), left = HeldStronghold(reply);
  const std::string own = reply.World<House>().name, before = FamilyName(reply, war.holders[won]);
  war.reports[won] = {{static_cast<std::int16_t>(left == won ? 2102 : 2101),
                       fmt::format("{}#{}#{}", own, won, left == won ? "Lotus" : before)}};
  if (left != won) war.holders[left] = war.holders[won];
  war.holders.erase(0);
  war.holders[won] = reply.World<Player>().family;
  war.awardsTaken = 0;
  return war;
}

void ShowWarState(Reply& reply) {
  const WarWindow window;
  const FamilyWar& war = WarAsItStands(reply);
  reply.Add(U8(window.Covers(war.playerChose)), U8(window.Covers(war.familyChose)), U8(HeldStronghold(reply)),
            I32(war.awardsTaken), U8(saturday), I32(window.start), I32(window.end));
}

void ListHolders(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [stronghold, family] : WarAsItStands(reply).holders)
    rows.push_back({U8(stronghold), I32(family), Text(FamilyName(reply, family))});
  reply.Add(List32(rows));
}

void ListSignedUp(Reply& reply, std::uint8_t stronghold) {
  if (stronghold > 3) reply.Problem("an unknown stronghold");
  std::string names = stronghold < 2 ? "" : stronghold == 2 ? "Crane,Lotus,Salt Road" : "Warm Stove";
  if (stronghold > 0 && WarAsItStands(reply).stronghold == stronghold)
    names += (names.empty() ? "" : ",") + reply.World<House>().name;
  reply.Add(Text(names));
}

/// An attack on one of the strongholds, or the player's own plan.
void ChoosePlan(Reply& reply, std::uint8_t stronghold, std::uint8_t attack, std::uint8_t recovery) {
  if (stronghold > 3 || attack < 1 || attack > 3 || recovery < 1 || recovery > 3)
    reply.Problem("an unknown plan for the war");
  const WarWindow window;
  FamilyWar& war = WarAsItStands(reply);
  if (!window.IsOpen()) return reply.Refuse(notThisHour);
  if (window.Covers(war.playerChose)) return reply.Refuse(alreadyDone);
  if (stronghold > 0 && window.isWarDay) war.stronghold = stronghold;
  if (stronghold > 0 && !window.isWarDay) {  // a plunder
    if (!Pay(reply, Coin::Yuanbao, prices[stronghold - 1U])) return;
    Given(reply, "e_60");
  }
  war.familyChose = war.playerChose = The<Clock>().DateSeconds();
}

void TakeHoldersAward(Reply& reply) {
  FamilyWar& war = WarAsItStands(reply);
  if (war.awardsTaken > 0) return reply.Refuse(alreadyHers);
  if (HeldStronghold(reply) == 0) return reply.Refuse(notFarEnough);
  reply.Add(Given(reply, "e_80,A_20000,D_1004_3"), I32(++war.awardsTaken));
}

/// The strongest hit first until the family has decided otherwise.
void ShowOrderOfBattle(Reply& reply) {
  struct Fighter {
    Person person;
    std::uint8_t post;
  };
  std::vector<Fighter> fighters;
  for (const Member& member : reply.World<House>().members)
    fighters.push_back({PersonOf(reply, member.name), member.post});
  const auto& order = reply.World<FamilyWar>().order;
  std::ranges::stable_sort(fighters, {}, [&](const Fighter& fighter) {
    return std::pair(std::ranges::find(order, fighter.person.id) - order.begin(), -fighter.person.level);
  });
  std::vector<Bytes> rows;
  for (const auto& [person, post] : fighters) {
    const TeamStrength team = StrengthOf(reply, person);
    rows.push_back({I16(person.level), Text(person.head), Text(person.name), I32(person.id),
                    U8(person.gender), U8(person.vip), I32(team.attackHigh), I32(team.attackLow),
                    I32(team.defenceHigh), I32(team.defenceLow), U8(post)});
  }
  reply.Add(List32(rows));
}

void SaveOrderOfBattle(Reply& reply, ZAVByteArray& request) {
  std::vector<std::int32_t> order = request.Get<Counted<std::int32_t, std::int32_t>>();
  if (!WarWindow().IsOpen()) return reply.Refuse(notThisHour);
  const bool isWhole = order.size() == reply.World<House>().members.size();
  if (isWhole) reply.World<FamilyWar>().order = std::move(order);
  reply.Add(U8(!isWhole));
}

void ReportWar(Reply& reply) {
  const FamilyWar& war = WarAsItStands(reply);
  std::vector<Bytes> holders, battles;
  for (const auto& [stronghold, family] : war.holders)
    holders.push_back({U8(stronghold), Text(FamilyName(reply, family))});
  for (const auto& [stronghold, lines] : war.reports) {
    std::vector<Bytes> told;
    for (const auto& [message, values] : lines) told.push_back({I16(message), Text(values)});
    battles.push_back({U8(stronghold), List32(told)});
  }
  reply.Add(List32(holders), List32(battles));
}

const Answers familyWarAnswers{
    {1421, ReportWar},  {1422, ListSignedUp},     {1423, SaveOrderOfBattle}, {1424, ShowOrderOfBattle},
    {1425, ChoosePlan}, {1426, TakeHoldersAward}, {1427, ListHolders},       {1428, ShowWarState},
};

}  // namespace

bool PayWarValue(Reply& reply, std::int64_t amount) {
  auto& house = reply.World<House>();
  if (house.warValue < amount) return reply.Refuse(needsWarValue), false;
  house.warValue -= static_cast<std::int32_t>(amount);
  reply.PushState(3213);
  return true;
}

}  // namespace Practice
