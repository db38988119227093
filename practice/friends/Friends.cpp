#include "practice/Answers.h"

/// Friends and enemies: Lady Wen is one, the eunuch Gao the other.
namespace Practice {
namespace {

void ListPeople(Reply& reply) {
  const Bytes wen{
      Text("Lady Wen"), I16(32), U8(0),       I32(12'000), I32(900), I32(1400),          I32(700), I32(1100),
      Text("s_2001"),   U8(2),   I32(10'002), I32(240),    U8(1),    Text("Tea first."), U8(1),    U8(4),
      Text(""),         U8(0),   I32(3)};
  const Bytes gao{
      Text("Gao the Quiet"), I16(34), U8(1), I32(9000), I32(950), I32(1500), I32(2), I32(5), Text(""), U8(0),
      I32(10'003),           U8(2)};
  reply.Push(3027, List8({wen}));
  reply.Push(3028, List8({gao}));
}

void Name(Reply& reply, std::string_view name) { reply.Add(Text(name)); }

void Describe(Reply& reply, std::string_view name) {
  reply.Add(Text(name), Text("s_2001"), U8(2), I32(10'002), U8(1));
}

void ShowSignature(Reply& reply, std::string_view name) {
  reply.Add(Text(name), U8(2), Text("Tea first."), U8(0), I32(3), List8({Text("Lan Yue"), Text("Mei")}));
}

void Remove(Reply& reply, std::uint8_t list, std::string_view name) { reply.Add(U8(list), Text(name)); }

void SuggestStrangers(Reply& reply) {
  const auto stranger = [](std::string_view name, int id) {
    return Bytes{Text(name), U8(0), I16(28), U8(3), I32(700), I32(1000),
                 Text(""),   U8(1), I32(id), U8(1), Text("")};
  };
  reply.Add(List8({stranger("Mei", 10'004), stranger("Su of the West Wing", 10'005)}));
}

const Answers friendAnswers{
    {1074, Name},     {1075, Name},       {1076, ShowSignature}, {1077, Name},
    {1131, Describe}, {1132, Describe},   {1133, Remove},        {1134, SuggestStrangers},
    {1135, Name},     {1136, ListPeople}, {1137, Name},
};

}  // namespace
}  // namespace Practice
