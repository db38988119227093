#include "common/Fields.h"
#include "data/config/Characters.h"
#include "data/config/Travel.h"
#include "practice/battle/Battles.h"
#include "practice/player/Meters.h"
#include "practice/travel/Journey.h"

/// The battles at the gates of the travel levels. The player wins them all.
namespace Practice {
namespace {

void FightAtGate(Reply& reply, std::uint8_t kind, std::int32_t map, std::int32_t level) {
  CheckKind(reply, kind, map);
  const TravelGateRow* const gate = FindNextGate(reply, level);
  if (!gate) return reply.Refuse(notFarEnough);
  if (!Spend(reply, Meter::Jingli, 1)) return reply.Refuse(tooTiredToTravel);
  PassGate(reply, *gate);
  reply.Add(U8(kind), U8(1), I64(Fight(reply, {.monster = gate->bid, .ifWon = FindsAt(*gate)}).report));
}

const Answers gateAnswers{{1188, FightAtGate}, {1190, FightAtGate}};

}  // namespace
}  // namespace Practice
