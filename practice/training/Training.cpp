#include "practice/training/Training.h"

#include <algorithm>
#include <array>

#include "data/config/Levels.h"
#include "data/config/Practice.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"
#include "practice/task/MainTask.h"
#include "practice/World.h"

/// Timed practice. Each minute that the client asks for brings its part of the whole, until time is up or the
/// player stops; then what has come together waits for her.
namespace Practice {
namespace {

constexpr int minute = 60;

struct Training {
  struct Kind {
    int timesToday = 0, exp = 0;
  };
  std::array<Kind, 4> kinds{};  // by their numbers, from 1
  int running = 0;              // 0 for none
  std::int64_t next = 0, end = 0;
  bool hasJustEnded = false;
};

std::int64_t Now() { return The<Clock>().DateSeconds(); }

const PracticeRow& RowOf(int kind) { return ModelManager::GetJsonModel(YRDefine::JSON::dic_practice)[kind]; }

/// What a whole practice brings; with the master it is a part of what the next level takes.
std::int64_t ExpOf(int kind, int level) {
  const LevelRow& row = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[level];
  return kind == 1 ? row.train1Exp : kind == 2 ? row.train2Exp : row.exp * row.train3Exp / 100;
}

/// Brings its part for each minute that is over, also for those while she was away: the next one is always to
/// come.
void CatchUp(Training& training, const Player& player) {
  while (training.running != 0 && Now() >= training.next) {
    const std::int64_t whole = ExpOf(training.running, player.level), minutes = RowOf(training.running).e;
    const auto until = [&](std::int64_t moment) {  // of the whole, so that its end brings all of it
      return whole * (minutes - (training.end - moment) / minute) / minutes;
    };
    training.kinds[static_cast<std::size_t>(training.running)].exp +=
        static_cast<int>(until(training.next) - until(training.next - minute));
    training.next += minute;
    training.hasJustEnded = training.next > training.end;
    if (training.hasJustEnded) training.running = 0;
  }
}

const Consequence lessonsCount{[](Reply& reply) {
  if (std::exchange(reply.World<Training>().hasJustEnded, false)) CountForTask(reply, "T");
}};

Bytes TellTraining(Training& training, const Player& player) {
  CatchUp(training, player);
  enum : std::uint8_t { Idle, Runs, Done };
  std::vector<Bytes> kinds;
  for (int number = 1; number <= 3; ++number) {
    const Training::Kind& kind = training.kinds[static_cast<std::size_t>(number)];
    const bool runs = number == training.running;
    kinds.push_back({U8(number),
                     U8(runs           ? Runs
                        : kind.exp > 0 ? Done
                                       : Idle),
                     I32(runs ? training.next : 0), I16(kind.timesToday), I32(runs ? training.end : 0),
                     I32(kind.exp)});
  }
  return List32(kinds);
}

bool PayFor(Reply& reply, int kind) {
  if (kind > 1) return TakeItem(reply, kind == 2 ? 1201 : 1200);
  auto& player = reply.World<Player>();
  const int honour = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[player.level].train1Honor;
  if (player.honour < honour) return reply.Refuse(somethingMissing), false;
  player.honour -= honour;
  reply.Push(3029, U8(5), Text(std::to_string(player.honour)));
  return true;
}

void Start(Reply& reply, std::uint8_t number) {
  auto& training = reply.World<Training>();
  if (number < 1 || number > 3) return reply.Problem("a practice that nobody offers");
  Training::Kind& kind = training.kinds[number];
  if (training.running != 0) return reply.Refuse(oneAtATime);
  if (number > 1 && kind.timesToday >= RowOf(number).f) return reply.Refuse(enoughForToday);
  if (!PayFor(reply, number)) return;
  ++kind.timesToday;
  training.running = number;
  training.next = Now() + minute;
  training.end = Now() + std::int64_t{minute} * RowOf(number).e;
  reply.Add(U8(number), I32(training.next));
}

void Stop(Reply& reply, std::uint8_t number) {
  CatchUp(reply.World<Training>(), reply.World<Player>());
  reply.World<Training>().running = 0;
  reply.Add(U8(number));
}

void GoOn(Reply& reply, std::int32_t /*due time*/) {
  auto& training = reply.World<Training>();
  const int number = training.running;
  CatchUp(training, reply.World<Player>());
  reply.Add(U8(number), I32(training.running != 0 ? training.next : 0));
}

void Collect(Reply& reply, std::uint8_t number) {
  auto& training = reply.World<Training>();
  if (number < 1 || number > 3) return reply.Problem("collects from a practice that nobody offers");
  const int exp = std::exchange(training.kinds[number].exp, 0);
  Given(reply, fmt::format("B_{}", exp));
  reply.Add(U8(number), I32(exp));
}

const Answers trainingAnswers{
    {1225, [](Reply& reply) { reply.PushState(3063); }},
    {1226, Start},
    {1227, Stop},
    {1228, GoOn},
    {1229, Collect},
};
const States trainingStates{StatesFor::Request, {{3063, TellTraining}}};
const NewDay practiceOfToday{[](Reply& reply) {
  for (Training::Kind& kind : reply.World<Training>().kinds) kind.timesToday = 0;
  reply.PushState(3063);
}};

}  // namespace

bool IsPractising(Reply& reply) { return reply.World<Training>().running != 0; }

}  // namespace Practice
