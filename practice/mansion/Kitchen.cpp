#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// The kitchen, where every dish succeeds, and the buffs that its dishes give.
namespace Practice {
namespace {

void PushRecipes(Reply& reply) { reply.Push(3075, List32({{I16(1), U8(1), I32(0), I32(4), Text("")}})); }

void PushBuffs(Reply& reply) {
  const auto until = I32(The<Clock>().DateSeconds() + 3600);
  reply.Push(3076, List32({{I16(1), Text("10"), until}, {I16(2), Text("5"), until}}));
}

const Answers kitchenAnswers{
    {1511, PushRecipes},
    {1512, [](Reply&, std::int16_t /*recipe*/) {}},
    {1513, [](Reply&, std::int16_t /*dish*/) {}},
    {1514, [](Reply&, std::int16_t /*dish*/) {}},
    {1515, PushBuffs},
    {1516, [](Reply&) {}},
};

}  // namespace
}  // namespace Practice
