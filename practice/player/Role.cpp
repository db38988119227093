#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// What the player decides about herself.
namespace Practice {
namespace {

/// A card by its id, or a picture of her own.
void ChangeHead(Reply& reply, std::uint8_t kind, ZAVByteArray& request) {
  constexpr std::uint8_t card = 1;
  if (kind == card) return reply.Add(U8(kind), Text("s_" + std::to_string(request.GetInt())));
  if (request.ReadBuf(request.GetAvailable()).empty()) reply.Problem("a head picture without data");
  reply.Add(U8(kind), Text("u_1"));
}

/// Chance always leads to the west palace.
Bytes ChangeCamp(Reply& reply, int wish) {
  auto& camp = reply.World<Player>().camp;
  camp = wish == 1 ? 1 : 2;
  return U8(camp);
}

const Answers roleAnswers{
    {1007,
     [](Reply& reply, std::uint8_t camp) { reply.Add(ChangeCamp(reply, camp), Given(reply, "A_1000")); }},
    {1008,
     [](Reply& reply, std::uint8_t camp, std::int16_t item) {
       if (TakeItem(reply, item)) reply.Add(ChangeCamp(reply, camp));
     }},
    {1009, ChangeHead},
};

}  // namespace
}  // namespace Practice
