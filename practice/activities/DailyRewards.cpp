#include "practice/Answers.h"
#include "practice/Goods.h"

/// What there is to take every day.
namespace Practice {
namespace {

const Answers dailyRewards{
    {1052,
     [](Reply& reply, std::int32_t day) { reply.Add(I32(day), Given(reply, "A_1000"), Text("1_1_2_0")); }},
    {1236, [](Reply& reply) { reply.Add(Given(reply, "A_500")); }},
};

}  // namespace
}  // namespace Practice
