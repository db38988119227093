#include "practice/Answers.h"

namespace Practice {
namespace {

void Buy(Reply& reply, std::int16_t good, std::int32_t count) {
  reply.Add(Text("D_" + std::to_string(good) + "_" + std::to_string(count)));
}

const Answers mallAnswers{
    {1161, Buy},
    {1162, Buy},
    {1164,
     [](Reply& reply) {
       reply.Add(List32({{I16(2023), I16(1), I32(0)}}));
     }},  // bought, and when
    {1165,
     [](Reply& reply) {
       reply.Add(List32({{Text("2015_1"), I32(240)}}));
     }},
};

}  // namespace
}  // namespace Practice
