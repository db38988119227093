/*
 * Keeps the totals behind state 3018, which is registered for the login and pushed again after a
 * battle is counted. Only battles of type A count, on the side of whoever began them. noBattleYet
 * puts zeros in place of the defaults of BattleRecord.
 */
#include "practice/battle/BattleRecord.h"

#include "common/Fields.h"
#include "practice/player/Newcomer.h"
#include "practice/States.h"

namespace Practice {
namespace {

Bytes TellRecord(const BattleRecord& record) {
  const auto told = [](const BattleRecord::Side& side) {
    return Bytes{I32(side.fought), I32(side.won), I32(side.silver)};
  };
  return {told(record.begun), I32(record.fragments), told(record.suffered)};
}

const States recordStates{StatesFor::Login, {{3018, TellRecord}}};
const Newcomer noBattleYet{
    [](Services& world) { world.Get<BattleRecord>() = {.begun = {}, .suffered = {}, .fragments = 0}; }};

}  // namespace

void CountBattle(Reply& reply, const Battle& battle, bool won) {
  if (battle.type != 'A') return;
  auto& record = reply.World<BattleRecord>();
  auto& side = battle.playerWasAttacked ? record.suffered : record.begun;
  ++side.fought;
  if (won) ++side.won;
  for (const std::string_view award : YRUtils::split(won ? battle.ifWon : battle.ifLost, ",")) {
    const Fields fields{award, "_"};
    // Silver counts only where the attacker won: she began the battle and won, or was attacked and
    // lost. Then A_300 adds 300 to that side.
    if (fields[0] == "A" && won != battle.playerWasAttacked)
      side.silver += static_cast<int>(fields.Number(1));
  }
  reply.PushState(3018);
}

}  // namespace Practice
