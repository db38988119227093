#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// Timed practice: while it runs, a minute gives 10 experience.
namespace Practice {
namespace {

struct RunningPractice {
  int kind = 0;  // 0 for none
};

Bytes InAMinute() { return I32(The<Clock>().DateSeconds() + 60); }

void PushPractices(Reply& reply) {
  const int running = reply.World<RunningPractice>().kind;
  std::vector<Bytes> kinds;
  for (const int kind : {1, 2, 3}) {
    const bool runs = kind == running;
    kinds.push_back({U8(kind), U8(runs), runs ? InAMinute() : I32(0), I16(0), I32(0), I32(0)});
  }
  reply.Push(3063, List32(kinds));
}

void StartPractice(Reply& reply, std::uint8_t kind) {
  reply.World<RunningPractice>().kind = kind;
  reply.Add(U8(kind), InAMinute());
}

void StopPractice(Reply& reply, std::uint8_t kind) {
  reply.World<RunningPractice>().kind = 0;
  reply.Add(U8(kind));
}

void GoOnPractising(Reply& reply, std::int32_t /*due time*/) {
  const int kind = reply.World<RunningPractice>().kind;
  reply.Add(U8(kind), kind > 0 ? InAMinute() : I32(0));
}

const Answers trainingAnswers{
    {1225, PushPractices},
    {1226, StartPractice},
    {1227, StopPractice},
    {1228, GoOnPractising},
    {1229, [](Reply& reply, std::uint8_t kind) { reply.Add(U8(kind), I32(10)); }},
};

}  // namespace
}  // namespace Practice
