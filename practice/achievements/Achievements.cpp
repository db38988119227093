#include "practice/Answers.h"

namespace Practice {
namespace {

void ListAchievements(Reply& reply, std::uint8_t category) {
  reply.Add(U8(category));
  if (category == 0) reply.Add(List8({{U8(1), I32(5)}, {U8(2), I32(3)}, {U8(3), I32(0)}, {U8(4), I32(12)}}));
}

const Answers achievementAnswers{
    {1221, ListAchievements},
    {1222, [](Reply& reply, std::int32_t points) { reply.Add(Text("A_1000"), I32(points)); }},
};

}  // namespace
}  // namespace Practice
