#include "practice/Answers.h"
#include "practice/Goods.h"

/// What there is to take every day.
namespace Practice {
namespace {

const Answers dailyRewards{
    {1236, [](Reply& reply) { reply.Add(Given(reply, "A_500")); }},
};

}  // namespace
}  // namespace Practice
