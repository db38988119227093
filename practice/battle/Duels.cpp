#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/Goods.h"

/// Battles against other players; `BattleReports.cpp` tells how they go.
namespace Practice {
namespace {

Bytes Opponent(const Bytes& vipLevel) {
  return {Text("Lady Wen"), I16(28), U8(0),          I32(12'000), I32(900),    I32(1200),
          I32(4),           I32(7),  Text("s_3002"), vipLevel,    I32(10'002), U8(2)};
}

const Answers duelAnswers{
    {1171,
     [](Reply& reply, std::string_view opponent) {
       reply.Add(I64(NewBattle(reply, {.opponent = std::string(opponent)})));
     }},
    {1174, [](Reply& reply) { reply.Add(List8({Opponent({}), Opponent({})})); }},
    {1175, [](Reply& reply) { reply.Add(List8({Opponent({})})); }},
    {1176, [](Reply& reply, std::string_view /*name*/) { reply.Add(List8({Opponent(U8(2))})); }},
    {1219, [](Reply& reply) { reply.Add(I64(505), Given(reply, "A_200")); }},
};

}  // namespace
}  // namespace Practice
