#include "practice/Answers.h"

/// Raids: the first chapter is cleared, the second one begun.
namespace Practice {
namespace {

void ListProgress(Reply& reply) {
  reply.Add(List16({{I16(1001), I32(100'105), I32(100'105), U8(1), I32(0)},
                    {I16(1002), I32(100'202), I32(100'202), U8(0), I32(0)}}));
}

void SweepGate(Reply& reply, std::int16_t /*chapter*/, std::int32_t gate) {
  reply.Add(I32(30), I32(gate + 1), I32(gate), Text("A_300"));
}

const Answers raidAnswers{
    {1191, ListProgress},
    {1192, [](Reply& reply, std::int16_t /*chapter*/) { reply.Add(U8(1), I64(501)); }},
    {1193, [](Reply&, std::int16_t /*chapter, 0 for all*/) {}},
    {1194, [](Reply& reply) { reply.Add(I32(60), I32(100'203), I32(100'204)); }},
    {1195, SweepGate},
    {1196,
     [](Reply& reply) {
       reply.Add(List32({{I32(100'203), Text("A_300")}, {I32(100'204), Text("D_1004_1")}}));
     }},
};

}  // namespace
}  // namespace Practice
