#include "practice/Answers.h"

/// What ranked officials do to others.
namespace Practice {
namespace {

Bytes TargetOfPower() {
  return {I32(10'002), Text("Lady Wen"), Text("s_3002"), U8(2), U8(0), U8(6), I32(1800), I32(0), I16(28)};
}

const Answers powerAnswers{
    {1275, [](Reply& reply, std::uint8_t power, std::string_view target, std::uint8_t /*by force*/,
              std::string_view /*what the power needs*/) { reply.Add(I32(1), U8(power), Text(target)); }},
    {1276,
     [](Reply& reply, std::uint8_t /*power*/, std::uint8_t /*friends only*/) {
       reply.Add(List8({{TargetOfPower(), I32(1)}}));
     }},
    {1277, [](Reply& reply, std::string_view /*name*/) { reply.Add(List8({TargetOfPower()})); }},
    {1278, [](Reply& reply) { reply.Add(I32(1), U8(1), Text("Lady Wen")); }},
    {1279, [](Reply&, std::uint8_t /*power*/) {}},
};

}  // namespace
}  // namespace Practice
