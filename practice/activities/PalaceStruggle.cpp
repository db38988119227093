/*
 * Answers requests about two contests that work alike, and keeps one address for prizes. Both
 * contests lie in Struggles, and the pointer to member given to the templates picks one, so the
 * same two functions serve both without mixing their points or rewards. The address is replaced as
 * a whole and read back as it was last kept.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/config/Rewards.h"
#include "practice/Answers.h"
#include "practice/Goods.h"

/// The two contests for points in the palace, and where the prizes of a holiday go.
namespace Practice {
namespace {

/// How she stands in one of the two.
struct Struggle {
  // Until the world holds other values, the first contest stands at these; Struggles sets its own
  // for the second.
  std::int16_t rank = 3;
  std::int32_t points = 120;
  std::string rewarded;  // joined by ","
};
struct Struggles {
  Struggle first, second{.rank = 27, .points = 45};
};

template <Struggle Struggles::* which>
void ShowStruggle(Reply& reply) {
  // An address must have no part in this: the answer holds just the rank, the points and the
  // rewards taken.
  const Struggle& struggle = reply.World<Struggles>().*which;
  reply.Add(I16(struggle.rank), I32(struggle.points), Text(struggle.rewarded));
}

/// The reward of a step, or of the rank for -1.
template <Struggle Struggles::* which>
void RewardStruggle(Reply& reply, std::int32_t step) {
  // A reference, so that the reward noted below stays in the world.
  Struggle& struggle = reply.World<Struggles>().*which;
  const auto& table = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
  // Steps of both contests come from the same rows, big type 17; only the rewards for the rank
  // have a table for each contest.
  const RewardRow& reward = step != -1                   ? table.GetItemByBigTypeAndSmallType(17, step)
                            : which == &Struggles::first ? table.GetGongdouPaimingRewardInfo(struggle.rank)
                                                         : table.GetGongdou2PaimingRewardInfo(struggle.rank);
  const Fields rewarded{struggle.rewarded, ","};
  const std::string name = std::to_string(step);
  // A step is named by the points it needs: with 120 points, step 100 passes and 150 is refused.
  // The -1 for the rank passes with any points from 0 up.
  if (step > struggle.points) return reply.Refuse(notFarEnough);
  // A step without a reward in the table gets the same refusal as one already taken.
  if (reward.reward.empty() || std::ranges::find(rewarded, name) != rewarded.end())
    return reply.Refuse(alreadyHers);
  // The rank's reward is noted, too, so it comes once: after step 50 and then the rank, the text
  // is "50,-1".
  struggle.rewarded += (struggle.rewarded.empty() ? "" : ",") + name;
  reply.Add(Given(reply, reward.reward), Text(struggle.rewarded));
}

const Answers struggleAnswers{{1520, ShowStruggle<&Struggles::first>},
                              {1521, RewardStruggle<&Struggles::first>},
                              {1522, ShowStruggle<&Struggles::second>},
                              {1523, RewardStruggle<&Struggles::second>}};

struct PrizeAddress {
  std::string name = "Lan Yue", address = "Third courtyard", phone = "13800000000", messenger = "10001";
};

void KeepPrizeAddress(Reply& reply, std::int32_t activity, std::string_view name, std::string_view address,
                      std::string_view phone, std::string_view messenger) {
  // The parameters are views, so each is copied into a string of its own before it is kept.
  reply.World<PrizeAddress>() = {std::string(name), std::string(address), std::string(phone),
                                 std::string(messenger)};
  reply.Add(I32(activity));
}

// Before an address has been kept, this shows the defaults of PrizeAddress.
void ShowPrizeAddress(Reply& reply, std::int32_t activity) {
  const auto& kept = reply.World<PrizeAddress>();
  reply.Add(I32(activity), Text(kept.name), Text(kept.address), Text(kept.phone), Text(kept.messenger));
}

const Answers prizeAddressAnswers{{1700, KeepPrizeAddress}, {1704, ShowPrizeAddress}};

}  // namespace
}  // namespace Practice
