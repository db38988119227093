#include "practice/Answers.h"
#include "practice/World.h"

/// What becomes of the items of the bag and of the mall.
namespace Practice {
namespace {

/// The text is the prince who gets the items, "nil" for none.
void UseItem(Reply& reply, std::int16_t index, std::int16_t /*count*/, std::string_view /*prince*/) {
  std::int16_t id = 0;
  for (const Item& item : reply.World<Items>().all)
    if (item.bagIndex == index) id = item.id;
  reply.Add(I16(index), I16(id), Text("A_100"));
}
/// The prince is told only where one can be meant.
void BuyAndUse(Reply&, std::int16_t /*item*/, std::int32_t /*count*/, ZAVByteArray& rest) {
  if (rest.GetAvailable() > 0) wire::Read<std::string>(rest);
}

void Sell(Reply& reply, std::int16_t item, std::int32_t count) {
  if (item <= 0 || count <= 0) reply.Problem("nothing sold");
  reply.Add(Text("A_" + std::to_string(50 * count)));
}

void RedeemCode(Reply& reply, std::string_view /*code*/) { reply.Add(Text("D_1004_1")); }

const Answers itemAnswers{{1011, [](Reply&, std::int16_t /*slots*/) {}},
                          {1031, UseItem},
                          {1051, RedeemCode},
                          {1166, BuyAndUse},
                          {1167, BuyAndUse},
                          {1177, Sell}};

}  // namespace
}  // namespace Practice
