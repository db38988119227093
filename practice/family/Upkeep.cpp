#include <fmt/format.h>

#include <algorithm>
#include <set>

#include "common/Fields.h"
#include "data/config/Family.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/family/News.h"
#include "practice/family/Study.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// What the members do for their family: gifts, blessings, skills, assignments and sweeping.
namespace Practice {
namespace {

using ModelManager::GetJsonModel;

constexpr int sweeping = 40, sweptToday = 57, wateredToday = 54;  // the protocol's types

std::int64_t NowInSeconds() { return The<Clock>().DateSeconds(); }

void GiveToFamily(Reply& reply, std::int16_t item, std::int32_t count) {
  constexpr std::int16_t jewel = 1115, treasure = 1116;
  if ((item != jewel && item != treasure) || count <= 0) reply.Problem("a gift that no family takes");
  if (!TakeItem(reply, item, count)) return;
  auto& house = reply.World<House>();
  house.funds += count * 200;
  ShowFamily(reply);
  GiveContribution(reply, count * (item == treasure ? 10 : 5));
  Remember(reply, 10, "");
  TellNews(reply, NewsOf::Treasury, 2003, fmt::format("D_{}_{}", item, count));
  reply.Add(I32(house.contributionLeft), I32(house.contribution));
}

void CallBlessing(Reply& reply, std::uint8_t building) {
  auto& house = reply.World<House>();
  const auto* level = GetJsonModel(YRDefine::JSON::league_building_level).Find(building, house.level);
  if (!level) return reply.Problem("a blessing of an unknown building");
  House::Blessing& blessing = house.blessings[building];
  if (blessing.times >= level->active || blessing.until > NowInSeconds())
    return reply.Refuse(blessing.until > NowInSeconds() ? blessingLasts : enoughForToday);
  if (!Pay(reply, Coin::Silver, level->vc)) return;
  ++blessing.times;
  blessing.until = NowInSeconds() + level->time;
  reply.Add(U8(building), U8(blessing.times), I32(blessing.until));
}

const NewDay blessingsOfToday{[](Reply& reply) {
  for (auto& [building, blessing] : reply.World<House>().blessings) blessing.times = 0;
  reply.PushState(3043);
}};

void LearnSkill(Reply& reply, std::uint8_t skill) {
  auto& house = reply.World<House>();
  int& level = house.skills[skill];
  const auto& levels = GetJsonModel(YRDefine::JSON::league_practicelevel);
  const auto* now = levels.Find(skill, std::max(level, 1));
  const auto* next = levels.Find(skill, level + 1);
  if (!now || !next || next->nunionlv > house.level) return reply.Refuse(next ? familyTooYoung : noneLeft);
  if (!PayContribution(reply, static_cast<std::int32_t>(now->consume))) return;
  reply.Add(U8(skill), U8(++level));
}

// Assignments.

struct Assignments {
  std::set<int> done;
};

/// The progress of an assignment that the server counts. Where nothing is counted, she has begun.
std::int64_t DoneFor(Reply& reply, const Fields& need) {
  if (need[0] == "w") return TimesToday(reply, wateredToday);
  if (need[0] == "q") return reply.World<Study>().RightAnswers();
  return need[0] == "K" ? 3 : 1;
}
std::int64_t MissingFor(Reply& reply, const FamilyAssignmentRow& task) {
  const Fields need{task.b, "_"};
  const bool isCounted = need[0] != "k" && need[0] != "i" && need[0] != "j";
  if (!isCounted) return 0;
  return std::max<std::int64_t>(need.Number(need.size() - 1) - DoneFor(reply, need), 0);
}

void ListAssignments(Reply& reply) {
  std::vector<Bytes> rows;
  for (const FamilyAssignmentRow& task : GetJsonModel(YRDefine::JSON::league_assignment)) {
    const std::int64_t missing = MissingFor(reply, task);
    const bool isDone = reply.World<Assignments>().done.contains(task.a);
    rows.push_back(
        {I32(task.a), Text(missing > 0 ? fmt::format("{}_{}", task.b[0], missing) : ""), U8(isDone ? 2 : 0)});
  }
  reply.Add(List32(rows));
}

/// Cards that stand in a team are not given away.
bool TakeCardsFor(Reply& reply, const Fields& need, std::string_view uuids) {
  std::vector<std::int64_t> given;
  for (const std::string_view uuid : Fields{uuids, "_"}) {
    const Card* card = FindCard(reply, YRUtils::ToNumber(uuid));
    if (!card || card->type != need.Number(1) || card->id != need.Number(2) || card->places != "0,0,0")
      return reply.Problem("a card that is not meant to be given away"), false;
    given.push_back(card->uuid);
  }
  if (std::ssize(given) != need.Number(3)) return reply.Refuse(somethingMissing), false;
  TakeCards(reply, given);
  return true;
}

bool TakeWhatIsAsked(Reply& reply, const FamilyAssignmentRow& task, std::string_view cards) {
  const Fields need{task.b, "_"};
  if (need[0] == "k") return TakeCardsFor(reply, need, cards);
  if (!cards.empty()) reply.Problem("cards for an assignment that asks for none");
  if (need[0] == "i") return Pay(reply, Coin::Silver, need.Number(1));
  if (need[0] == "j") return Pay(reply, Coin::Yuanbao, need.Number(1));
  if (MissingFor(reply, task) > 0) return reply.Refuse(somethingMissing), false;
  return true;
}

void FinishAssignment(Reply& reply, std::int32_t id, std::string_view cards) {
  const FamilyAssignmentRow* task = GetJsonModel(YRDefine::JSON::league_assignment).Find(id);
  if (!task) return reply.Problem("an unknown assignment");
  auto& done = reply.World<Assignments>().done;
  if (done.contains(id)) return reply.Refuse(alreadyDone);
  if (!TakeWhatIsAsked(reply, *task, cards)) return;
  done.insert(id);
  GiveContribution(reply, task->d);
  Remember(reply, 11, "");
  reply.Add(I32(id));
}

// Sweeping.

struct Broom {
  bool isAwardWaiting = false;
};
constexpr std::int32_t influence = 20, funds = 500, contribution = 30;  // for one yard

void Sweep(Reply& reply) {
  constexpr int most = 10;
  constexpr std::int64_t seconds = 30;
  auto& broom = reply.World<Broom>();
  if (broom.isAwardWaiting || TimesToday(reply, sweptToday) >= most)
    return reply.Refuse(broom.isAwardWaiting ? oneAtATime : enoughForToday);
  broom.isAwardWaiting = true;
  CountToday(reply, sweptToday);
  Rest(reply, sweeping, seconds, fmt::format("{}_{}_{}", influence, funds, contribution));
}

void CollectSweeping(Reply& reply) {
  auto& broom = reply.World<Broom>();
  if (!broom.isAwardWaiting || RestLeft(reply, sweeping) > 0)
    return reply.Refuse(broom.isAwardWaiting ? notReadyYet : alreadyDone);
  broom.isAwardWaiting = false;
  Rest(reply, sweeping, 0);
  auto& house = reply.World<House>();
  house.power += influence;
  house.funds += funds;
  ShowFamily(reply);
  GiveContribution(reply, contribution);
  TellNews(reply, NewsOf::Sweeping, 2008);
  reply.Add(I32(house.power), I32(house.funds), I32(house.contributionLeft), I32(house.contribution));
}

const Answers familyUpkeepAnswers{
    {1360, GiveToFamily},     {1372, CallBlessing}, {1373, LearnSkill},      {1374, ListAssignments},
    {1376, FinishAssignment}, {1381, Sweep},        {1382, CollectSweeping},
};

}  // namespace
}  // namespace Practice
