#include "practice/Answers.h"
#include "practice/World.h"

/// Battles that the server has fought: the player always wins against Lady Wen, two cards to one.
namespace Practice {
namespace {

Bytes FightingCard(int place, int id, int value) {
  return {I64(place), I32(0), U8(place),        I32(id),  I32(value), I16(50),  I16(20),
          U8(0),      U8(0),  I32(value - 100), Text(""), Text(""),   Text(""), Text("")};
}

Bytes Side(std::string_view name, std::int32_t role, std::int32_t total, const std::vector<Bytes>& cards) {
  const Bytes noPartner{Text(""), I32(0), U8(0), Text(""), U8(0), Text(""), I32(0)};
  return {I32(0),   U8(1),    Text(name), I32(role), U8(0),      Text(""),    U8(2),
          Text(""), Text(""), I32(300),   noPartner, I32(total), List8(cards)};
}

void ReportBattle(Reply& reply, std::int64_t /*battle*/) {
  const auto& player = reply.World<Player>();
  reply.Push(
      3025, I16('A'), U8(1),
      Side(player.name, player.roleId, 2100, {FightingCard(1, 5001, 1000), FightingCard(2, 4005, 800)}),
      Side("Lady Wen", 10'002, 1200, {FightingCard(1, 3002, 900)}), Text("A_200"));
}

/// Asked for with a number or without one.
void Fight(Reply& reply, ZAVByteArray& request) {
  if (request.GetAvailable() > 0) request.GetShort();
  reply.Add(I64(502));
}

const Answers battleReportAnswers{{1172, Fight}, {1173, ReportBattle}};

}  // namespace
}  // namespace Practice
