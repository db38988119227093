#include <optional>

#include "data/config/Guide.h"
#include "practice/Goods.h"
#include "practice/States.h"
#include "practice/World.h"

/// How far the guide has led the player. A new one begins at its first step.
namespace Practice {
namespace {

struct GuidedPlayer {
  struct Place {
    int step;
    bool isOver;
  };
  std::optional<Place> place;

  Place& Of(const Player& player) {
    if (!place) place = player.isNew ? Place{0, false} : Place{305, true};
    return *place;
  }
};

/// She goes on where the table says, should she leave the game now.
void KeepStep(Reply& reply, std::int16_t number, std::uint8_t hasLeft) {
  const GuideStepRow* const step = ModelManager::GetJsonModel(YRDefine::JSON::new_user_guide).Find(number);
  if (!step) return;
  const bool isLast = step->rollback == GuideStepRow::complete;
  reply.World<GuidedPlayer>().place = {isLast ? number : step->rollback, isLast || hasLeft == 1};
  // The rose that she was to give away on her first journey doesn't stay with her.
  constexpr int rose = 1025;
  if (hasLeft == 1 && number > 900 && number <= 910 && HeldItems(reply, rose) > 0) TakeItem(reply, rose);
}

const Answers guideAnswers{{1092, KeepStep}};

const States guideStates{StatesFor::Login, {{3035, [](GuidedPlayer& guided, const Player& player) {
                                               const auto& [step, isOver] = guided.Of(player);
                                               return Bytes{I16(step), U8(isOver ? 1 : 0)};
                                             }}}};

/// Her client asks for nothing before the guide is through, so she is told at once what it needs.
const Consequence toldAtOnce{[](Reply& reply) {
  constexpr int entry = 1003, firstBesideTheStart = 100;
  const auto& [step, isOver] = reply.World<GuidedPlayer>().Of(reply.World<Player>());
  if (reply.id != entry || isOver || step >= firstBesideTheStart) return;
  for (const int state : {3023, 3008, 3015, 3052, 3024}) reply.PushState(state);
}};

}  // namespace
}  // namespace Practice
