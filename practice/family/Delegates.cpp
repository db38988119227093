#include "practice/Answers.h"

/// Who acts for a family, and what the families hold in their war.
namespace Practice {
namespace {

void ListDelegateApplicants(Reply& reply) {
  reply.Add(I16(1), List32({{I32(10'004), Text("Mei"), I16(28), U8(0), Text(""), U8(0), U8(9), I32(900),
                             I32(400), I32(100), I32(0), U8(1)}}));
}

void JudgeDelegate(Reply& reply, std::uint8_t verdict, std::string_view name) {
  if (verdict != 1 && verdict != 2) reply.Problem("neither passed nor rejected");
  reply.Add(U8(verdict), Text(name), I16(0));
}

const Answers delegateAnswers{
    {1418, [](Reply&) {}},
    {1419, ListDelegateApplicants},
    {1420, JudgeDelegate},
    {1427,
     [](Reply& reply) {
       reply.Add(List32({{U8(1), I32(71), Text("Plum Court")}, {U8(2), I32(0), Text("")}}));
     }},
};

}  // namespace
}  // namespace Practice
