#include "practice/Answers.h"
#include "practice/Goods.h"

namespace Practice {
namespace {

/// The first achievement of each category is finished, and the second is not.
void ListAchievements(Reply& reply, std::uint8_t category) {
  reply.Add(U8(category));
  if (category == 0)
    return reply.Add(List8({{U8(1), I32(1)}, {U8(2), I32(1)}, {U8(3), I32(1)}, {U8(4), I32(1)}}));
  const int first = category * 1000 + 1;
  reply.Push(3031, U8(category), List16({{I32(first), Text("")}, {I32(first + 1), Text("1_5")}}));
}

const Answers achievementAnswers{
    {1221, ListAchievements},
    {1222, [](Reply& reply, std::int32_t points) { reply.Add(Given(reply, "A_1000"), I32(points)); }},
};

}  // namespace
}  // namespace Practice
