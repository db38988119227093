#include "practice/Answers.h"
#include "practice/Goods.h"

namespace Practice {
namespace {

/// The levels whose rewards are taken, joined by ",".
struct RewardedLevels {
  std::string all = "5,10";
};

void TakeLevelReward(Reply& reply, std::int32_t activity, std::int16_t level) {
  reply.World<RewardedLevels>().all += "," + std::to_string(level);
  reply.Add(I32(activity), I16(level), Given(reply, "A_1000"));
}

const Answers levelRewardAnswers{
    {1129,
     [](Reply& reply, std::int32_t /*activity*/) { reply.Add(Text(reply.World<RewardedLevels>().all)); }},
    {1130, TakeLevelReward},
};

}  // namespace
}  // namespace Practice
