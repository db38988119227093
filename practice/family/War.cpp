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
/// the first one, others the rest. Hers wins whenever it signs up, since it is practice.
namespace Practice {
namespace {

constexpr int saturday = 6, battleHour = 20;
constexpr std::array prices{100, 200, 300};  // of a plunder, by stronghold

struct WarLine {
  std::int16_t message;
  std::string values;  // joined by "#"
};

/// When the last battle began, in server seconds.
std::int64_t LastBattle() {
  constexpr int week = 7;
  const std::time_t now = The<Clock>().DateSeconds();
  std::tm day{};
  localtime_r(&now, &day);
  const int since = (day.tm_wday - saturday + week) % week;
  day.tm_mday -= since == 0 && day.tm_hour < battleHour ? week : since;
  day.tm_hour = battleHour;
  day.tm_min = day.tm_sec = 0;
  day.tm_isdst = -1;
  return std::mktime(&day);
}

/// What the player's family has to do with the war.
struct Campaign {
  int stronghold = 0;                             // that it attacks in the next battle, 0 for none
  int plundered = 0;                              // today
  std::int64_t familyChose = 0, playerChose = 0;  // when; a choice holds until the window closes
  std::int32_t awardsTaken = 0;                   // since the last battle
  std::vector<std::int32_t> order;                // role ids, once it was saved
};
Campaign& CampaignOf(Reply& reply) { return reply.World<House>().Get<Campaign>(); }

struct FamilyWar {
  std::int64_t lastBattle = LastBattle();
  std::map<int, std::int32_t> holders{{1, 71}, {2, 102}, {3, 104}};  // stronghold and family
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
  if (std::exchange(war.lastBattle, LastBattle()) == LastBattle()) return war;
  Campaign& campaign = CampaignOf(reply);
  campaign.awardsTaken = 0;
  const int won = std::exchange(campaign.stronghold, 0), left = HeldStronghold(reply);
  if (won == 0) return war;
  const std::string own = reply.World<House>().name, before = FamilyName(reply, war.holders[won]);
  war.reports[won] = {{static_cast<std::int16_t>(left == won ? 2102 : 2101),
                       fmt::format("{}#{}#{}", own, won, left == won ? "Lotus" : before)}};
  if (left != won && left != 0) {  // whom they have beaten takes the one that they leave
    war.holders[left] = war.holders[won];
    war.reports[left] = {{2101, fmt::format("{}#{}#{}", before, left, own)}};
  }
  war.holders[won] = reply.World<Player>().family;
  return war;
}

void ShowWarState(Reply& reply) {
  const WarWindow window;
  WarAsItStands(reply);
  const Campaign& campaign = CampaignOf(reply);
  reply.Add(U8(window.Covers(campaign.playerChose)), U8(window.Covers(campaign.familyChose)),
            U8(HeldStronghold(reply)), I32(campaign.awardsTaken), U8(saturday), I32(window.start),
            I32(window.end));
}

void ListHolders(Reply& reply) {
  std::vector<Bytes> rows;
  for (const auto& [stronghold, family] : WarAsItStands(reply).holders)
    rows.push_back({U8(stronghold), I32(family), Text(FamilyName(reply, family))});
  reply.Add(List32(rows));
}

/// Others who want it. Who holds it is at home.
void ListSignedUp(Reply& reply, std::uint8_t stronghold) {
  if (stronghold > 3) return reply.Problem("an unknown stronghold");
  if (stronghold == 0) return reply.Add(Text(""));
  constexpr std::int32_t saltRoad = FamilyId::lotus + 8, quietGeese = FamilyId::lotus + 9;
  std::vector<std::int32_t> families;
  if (stronghold == 2) families = {FamilyId::lotus, saltRoad};
  if (stronghold == 3) families = {quietGeese};
  std::erase(families, WarAsItStands(reply).holders[stronghold]);
  const std::int32_t own = reply.World<Player>().family;
  std::erase(families, own);
  const Campaign& campaign = CampaignOf(reply);
  const bool isPlundered = campaign.plundered == stronghold && WarWindow().Covers(campaign.familyChose);
  if (campaign.stronghold == stronghold || isPlundered) families.push_back(own);
  std::string names;
  for (const std::int32_t family : families) names += (names.empty() ? "" : ",") + FamilyName(reply, family);
  reply.Add(Text(names));
}

/// The spoils are for the family, and the reports tell of it.
void Plunder(Reply& reply, int stronghold) {
  if (!Pay(reply, Coin::Yuanbao, prices[static_cast<std::size_t>(stronghold - 1)])) return;
  Given(reply, "e_60");
  CampaignOf(reply).plundered = stronghold;
  auto& war = reply.World<FamilyWar>();
  auto& report = war.reports[stronghold];
  report.insert(report.begin(), {2104, fmt::format("{}#{}#{}", reply.World<House>().name, stronghold,
                                                   FamilyName(reply, war.holders[stronghold]))});
}

/// An attack on one of the strongholds, or the player's own plan.
void ChoosePlan(Reply& reply, std::uint8_t stronghold, std::uint8_t attack, std::uint8_t recovery) {
  if (stronghold > 3 || attack < 1 || attack > 3 || recovery < 1 || recovery > 3)
    reply.Problem("an unknown plan for the war");
  const WarWindow window;
  WarAsItStands(reply);
  Campaign& campaign = CampaignOf(reply);
  if (!window.IsOpen()) return reply.Refuse(notThisHour);
  if (window.Covers(campaign.playerChose)) return reply.Refuse(alreadyDone);
  if (stronghold > 0 && window.isWarDay) campaign.stronghold = stronghold;
  if (stronghold > 0 && !window.isWarDay) Plunder(reply, stronghold);
  if (reply.errorCode == 0) campaign.familyChose = campaign.playerChose = The<Clock>().DateSeconds();
}

void TakeHoldersAward(Reply& reply) {
  WarAsItStands(reply);
  Campaign& campaign = CampaignOf(reply);
  if (campaign.awardsTaken > 0) return reply.Refuse(alreadyHers);
  if (HeldStronghold(reply) == 0) return reply.Refuse(notFarEnough);
  reply.Add(Given(reply, "e_80,A_20000,D_1004_3"), I32(++campaign.awardsTaken));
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
  const auto& order = CampaignOf(reply).order;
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
  if (isWhole) CampaignOf(reply).order = std::move(order);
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
