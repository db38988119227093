/*
 * Keeps how far the player has come in each chapter, and lets her win gates one by one or sweep
 * them. A gate won either way goes through PassGate, which moves current and highest and opens the
 * next chapter. Reset puts current back to 0 but leaves highest and isCleared, and the gates
 * between the two are what GatesToSweep offers. So a chapter just cleared has to be reset before
 * it can be swept.
 */
#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/config/Exchanges.h"
#include "engine/base/Clock.h"
#include "practice/battle/Battles.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/player/Newcomer.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"
#include "practice/task/MainTask.h"

/// Raids: the first chapter is cleared, the second one begun. The player wins at every gate.
namespace Practice {
namespace {

constexpr int tooWeakToSweep = 3031;  // the error code
constexpr int bossGate = 5;

struct Chapter {
  int current = 0, highest = 0;  // gates, by their ids
  int resets = 0;
  bool isCleared = false;
};
struct Raids {
  // A gate's id is 100 times its chapter's id plus its place, so 100'105 is the fifth gate of
  // chapter 1001.
  std::map<int, Chapter> chapters{{1001, {100'105, 100'105, 0, true}}, {1002, {100'202, 100'202}}};
};

Bytes TellRaids(const Raids& raids) {
  std::vector<Bytes> rows;
  for (const auto& [id, chapter] : raids.chapters)
    rows.push_back(
        {I16(id), I32(chapter.current), I32(chapter.highest), U8(chapter.isCleared), I32(chapter.resets)});
  return List16(rows);
}

const Newcomer firstChapter{[](Services& world) { world.Get<Raids>().chapters = {{1001, {}}}; }};

// The gates.

int NextGateOf(int id, const Chapter& chapter) { return std::max(chapter.current, 100 * id) + 1; }

/// The chapter behind a beaten boss opens.
void PassGate(Reply& reply, int gate) {
  auto& chapters = reply.World<Raids>().chapters;
  const int id = YRRaidCacheModel::GetGateRaidID(gate);
  Chapter& chapter = chapters[id];
  chapter.current = gate;
  // Never falls, so winning an early gate again after a reset doesn't shorten the sweep.
  chapter.highest = std::max(chapter.highest, gate);
  if (YRRaidCacheModel::GetGateIndex(gate) == bossGate) {
    chapter.isCleared = true;
    // A chapter that is already open is left as it is, so beating the boss again doesn't wipe its
    // progress.
    if (YRRaidCacheModel::GetChapterInfoByChapterID(id + 1)) chapters.try_emplace(id + 1);
  }
  reply.PushState(3030);
}

std::string AwardOf(int gate) {
  const RaidGateRow& row = ModelManager::GetJsonModel(YRDefine::JSON::copy_level)[gate];
  // With 3 as the second part of the drop, the jewel is 20'001 + 3000 = 23'001.
  const Fields jewel{ModelManager::GetJsonModel(YRDefine::JSON::drop).GetDropItemById(row.drop).drop, "_"};
  return fmt::format("A_{},B_{}{},C_{}_2_1", row.vc, row.exp, row.f == 1 ? ",D_1004_1" : "",
                     20'001 + 1000 * jewel.Number(1));  // the first one with as many stars
}

void FightAtGate(Reply& reply, std::int16_t id) {
  const auto& chapters = reply.World<Raids>().chapters;
  const auto chapter = chapters.find(id);
  if (chapter == chapters.end() || YRRaidCacheModel::GetGateIndex(chapter->second.current) == bossGate)
    return reply.Refuse(notFarEnough);
  // Taken before PassGate moves current. After a reset current is 0, and chapter 1001 begins again
  // with max(0, 100'100) + 1 = 100'101.
  const int gate = NextGateOf(id, chapter->second);
  PassGate(reply, gate);
  CountForTask(reply, "H");
  const auto face =
      static_cast<int>(YRUtils::ToNumber(ModelManager::GetJsonModel(YRDefine::JSON::copy_level)[gate].icon));
  reply.Add(U8(1), I64(Fight(reply, {.card = face, .ifWon = AwardOf(gate)}).report));
}

void Reset(Reply& reply, std::int16_t id) {
  constexpr int dearerWithEachReset = 25;
  std::vector<Chapter*> chapters;
  int price = 0;
  for (auto& [known, chapter] : reply.World<Raids>().chapters) {
    if (id != 0 && id != known) continue;
    const RaidChapterRow* row = YRRaidCacheModel::GetChapterInfoByChapterID(known);
    // A chapter with a price of 50 and two resets behind it costs 50 + 2 * 25 = 100.
    price += (row ? row->money : 0) + chapter.resets * dearerWithEachReset;
    chapters.push_back(&chapter);
  }
  // Also true for an empty list, so the id of a chapter that isn't open is refused here too.
  if (std::ranges::all_of(chapters, [](const Chapter* chapter) { return chapter->current == 0; }))
    return reply.Refuse(alreadyDone);
  if (!Pay(reply, Coin::Yuanbao, price)) return;
  for (Chapter* chapter : chapters) {
    chapter->current = 0;
    ++chapter->resets;
  }
  reply.PushState(3030);
}

// Only the surcharge goes; current stays where it is.
const NewDay resetsCostLessAgain{[](Reply& reply) {
  for (auto& [id, chapter] : reply.World<Raids>().chapters) chapter.resets = 0;
  reply.PushState(3030);
}};

// The sweep.

constexpr int secondsOfGate = 30, strengthOfGate = 2;

struct Sweep {
  std::int64_t nextIsDue = 0;  // in server seconds
};
// Sets the time and encodes it in one go, so each call starts the 30 seconds anew.
Bytes WhenNextIsDue(Reply& reply) {
  return I32(reply.World<Sweep>().nextIsDue = The<Clock>().DateSeconds() + secondsOfGate);
}
/// By the time that she saves.
int PriceToFinish(Reply& reply, int gates) {
  // What is left of this gate, and 30 seconds for each further one. With 20 seconds left and 3
  // gates that is 80, which rounds to 3 times 30, and the price is 4. There has to be at least one
  // gate, which FinishSweep sees to.
  const std::int64_t left =
      std::max<std::int64_t>(reply.World<Sweep>().nextIsDue - The<Clock>().DateSeconds(), 0) +
      std::int64_t{secondsOfGate} * (gates - 1);
  return static_cast<int>((left + secondsOfGate / 2) / secondsOfGate) + 1;
}

std::vector<int> GatesToSweep(const Raids& raids) {
  std::vector<int> gates;
  // For chapter 1001 after a reset these are 100'101 to 100'105; right after the boss current
  // equals highest and there are none.
  for (const auto& [id, chapter] : raids.chapters)
    if (chapter.isCleared)
      for (int gate = NextGateOf(id, chapter); gate <= chapter.highest; ++gate) gates.push_back(gate);
  return gates;
}

void BeginSweep(Reply& reply) {
  reply.Add(WhenNextIsDue(reply));
  for (const int gate : GatesToSweep(reply.World<Raids>())) reply.Add(I32(gate));
}

void SweepGate(Reply& reply, std::int16_t /*chapter*/, std::int32_t gate) {
  const std::vector<int> gates = GatesToSweep(reply.World<Raids>());
  if (std::ranges::find(gates, gate) == gates.end()) return reply.Refuse(notFarEnough);
  if (!Spend(reply, Meter::Strength, strengthOfGate)) return reply.Refuse(tooWeakToSweep);
  PassGate(reply, gate);
  reply.Add(WhenNextIsDue(reply), I32(gate + 1), I32(gate), Given(reply, AwardOf(gate)));
}

void FinishSweep(Reply& reply) {
  const std::vector<int> gates = GatesToSweep(reply.World<Raids>());
  const auto count = static_cast<int>(gates.size());
  if (count == 0) return reply.Refuse(alreadyDone);
  // Checked before she pays, so that no yuanbao are taken from one who is too weak.
  if (PointsLeft(reply, Meter::Strength) < strengthOfGate * count) return reply.Refuse(tooWeakToSweep);
  if (!Pay(reply, Coin::Yuanbao, PriceToFinish(reply, count))) return;
  Spend(reply, Meter::Strength, strengthOfGate * count);
  std::vector<Bytes> swept;
  // Walks the list made before the first PassGate, which changes what GatesToSweep would give.
  for (const int gate : gates) {
    PassGate(reply, gate);
    swept.push_back({I32(gate), Given(reply, AwardOf(gate))});
  }
  reply.Add(List32(swept));
}

const Answers raidAnswers{
    {1191, [](Reply& reply) { reply.Add(TellRaids(reply.World<Raids>())); }},
    {1192, FightAtGate},
    {1193, Reset},
    {1194, BeginSweep},
    {1195, SweepGate},
    {1196, FinishSweep},
};
const States raidStates{StatesFor::Request, {{3030, TellRaids}}};

}  // namespace
}  // namespace Practice
