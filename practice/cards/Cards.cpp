#include "practice/Answers.h"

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

void ChangeEquipment(Reply& reply, std::int64_t wearer, std::int64_t equipment, std::uint8_t puts) {
  reply.Add(I64(wearer), I64(equipment), U8(puts), I64(0));
}

const Answers cardAnswers{
    {1143, Strengthen},
    {1144, Rebirth},
    {1149, Rebirth},
    {1145, ChangeEquipment},
    {1146, [](Reply& reply, std::int64_t /*in*/, std::int64_t out) { reply.Add(I64(out)); }},
    {1147, [](Reply& reply, std::string_view cards) { reply.Add(Text(cards), Text("D_1004_2")); }},
};

}  // namespace
}  // namespace Practice
