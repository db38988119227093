/*
 * Counts how often the player has shared and rewards steps of that count once each. All three
 * requests end in TellShared, so the client gets the same fields from each of them.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/config/Rewards.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"

namespace Practice {
namespace {

struct Shared {
  int times = 0;
  std::int64_t lastTime = 0;
  std::string stepsRewarded;  // joined by ","
};

void TellShared(Reply& reply) {
  const auto& shared = reply.World<Shared>();
  reply.Add(U8(shared.times), I32(shared.lastTime), Text(shared.stepsRewarded));
}

void CountShare(Reply& reply) {
  auto& shared = reply.World<Shared>();
  ++shared.times;
  shared.lastTime = The<Clock>().DateSeconds();
  TellShared(reply);
}

void RewardShare(Reply& reply, std::uint8_t step) {
  constexpr int sharing = 13;
  auto& shared = reply.World<Shared>();
  const std::string name = std::to_string(step);
  const Fields taken{shared.stepsRewarded, ","};
  // A step is the number of shares it needs: after 3 shares, step 3 passes and step 5 is refused.
  if (shared.times < step) return reply.Refuse(notFarEnough);
  if (std::ranges::find(taken, std::string_view(name)) != taken.end()) return reply.Refuse(alreadyHers);
  // Noted before TellShared runs, so the answer already names this step.
  shared.stepsRewarded += (shared.stepsRewarded.empty() ? "" : ",") + name;
  // Called for what it gives; its result is dropped, because the answer has the fields of
  // TellShared alone.
  Given(reply, ModelManager::GetJsonModel(YRDefine::JSON::reward_template)
                   .GetItemByBigTypeAndSmallType(sharing, step)
                   .reward);
  TellShared(reply);
}

const Answers shareAnswers{{1150, CountShare}, {1151, RewardShare}, {1152, TellShared}};

}  // namespace
}  // namespace Practice
