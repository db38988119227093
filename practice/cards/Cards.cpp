#include "common/Fields.h"
#include "practice/Answers.h"
#include "practice/Goods.h"

/// What becomes of the player's cards.
namespace Practice {
namespace {

void Strengthen(Reply& reply, std::uint8_t /*type*/, std::int64_t card, std::string_view material) {
  reply.Add(I32(350), U8(1), I16(13), I64(card), Text(material));
}

void Rebirth(Reply& reply, std::uint8_t payment, std::int64_t card, std::int16_t /*keeps the level*/) {
  constexpr int duplicates = 1;
  reply.Add(U8(payment), I64(card), I32(4005), Text(payment == duplicates ? "7_8" : ""), I16(0), I16(1));
}

void TakeApart(Reply& reply, std::string_view cards) {
  std::vector<std::int64_t> uuids;
  for (const std::string_view uuid : YRUtils::split(cards, ",")) uuids.push_back(YRUtils::ToNumber(uuid));
  TakeCards(reply, uuids);
  reply.Add(Text(cards), Given(reply, "D_1004_2"));
}

const Answers cardAnswers{
    {1143, Strengthen},
    {1144, Rebirth},
    {1149, Rebirth},
    {1147, TakeApart},
};

}  // namespace
}  // namespace Practice
