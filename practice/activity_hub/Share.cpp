#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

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
  std::string& steps = reply.World<Shared>().stepsRewarded;
  steps += (steps.empty() ? "" : ",") + std::to_string(step);
  TellShared(reply);
}

const Answers shareAnswers{{1150, CountShare}, {1151, RewardShare}, {1152, TellShared}};

}  // namespace
}  // namespace Practice
