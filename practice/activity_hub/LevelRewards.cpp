/*
 * Gives the reward for a level once the player has reached it, and notes the level in a text that
 * the client can ask for.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/config/Rewards.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/Newcomer.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// The levels whose rewards are taken, joined by ",".
struct RewardedLevels {
  std::string all = "5,10";
};

// A newcomer starts with nothing taken, in place of the levels 5 and 10 above.
const Newcomer hasTakenNone{[](Services& world) { world.Get<RewardedLevels>().all.clear(); }};

void TakeLevelReward(Reply& reply, std::int32_t activity, std::int16_t level) {
  constexpr int levelRewards = 11;
  // The small type of the row is the level itself, so each level has its own reward.
  const RewardRow& reward = ModelManager::GetJsonModel(YRDefine::JSON::reward_template)
                                .GetItemByBigTypeAndSmallType(levelRewards, level);
  std::string& taken = reply.World<RewardedLevels>().all;
  const std::string name = std::to_string(level);
  const Fields levels{taken, ","};
  // Tested first, so a level still ahead is told as not reached, even when the table has no reward
  // for it. A level that is reached but has no reward is refused like one already taken.
  if (level > reply.World<Player>().level) return reply.Refuse(notFarEnough);
  if (reward.reward.empty() || std::ranges::find(levels, std::string_view(name)) != levels.end())
    return reply.Refuse(alreadyHers);
  taken += "," + name;
  reply.Add(I32(activity), I16(level), Given(reply, reward.reward));
}

const Answers levelRewardAnswers{
    {1129,
     [](Reply& reply, std::int32_t /*activity*/) { reply.Add(Text(reply.World<RewardedLevels>().all)); }},
    {1130, TakeLevelReward},
};

}  // namespace
}  // namespace Practice
