#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"

/// What the members do for their family: gifts, blessings, skills, assignments and the wish tree.
namespace Practice {
namespace {

Bytes Tomorrow() { return I32(The<Clock>().DateSeconds() + 24 * 3600); }

void GiveToFamily(Reply& reply, std::int16_t /*item*/, std::int32_t count) {
  reply.Add(I32(count), I32(500 + count));
}

void ListAssignments(Reply& reply) {
  reply.Add(List32({{I32(1), Text("2"), U8(0)}, {I32(2), Text(""), U8(2)}}));
}

const Answers familyUpkeepAnswers{
    {1360, GiveToFamily},
    {1372, [](Reply& reply, std::uint8_t building) { reply.Add(U8(building), U8(1), Tomorrow()); }},
    {1373, [](Reply& reply, std::uint8_t skill) { reply.Add(U8(skill), U8(2)); }},
    {1374, ListAssignments},
    {1376,
     [](Reply& reply, std::int32_t assignment, std::string_view /*cards*/) { reply.Add(I32(assignment)); }},
};

void CareForTree(Reply& reply, std::uint8_t care) {
  if (care < 53 || care > 55) reply.Problem("an unknown care for the wish tree");
  reply.Add(U8(care), I32(1), U8(2), I32(350));
}

void MakeWish(Reply& reply, std::uint8_t slot, std::string_view /*awards*/) {
  reply.Add(U8(slot), I32(0), I32(1));
}

const Answers wishTreeAnswers{
    {1412, [](Reply& reply) { reply.Add(U8(2), I32(340), Text("A_100#2#3#0,D_1004_1#3#3#1")); }},
    {1413, CareForTree},
    {1414, MakeWish},
    {1415, [](Reply& reply, std::uint8_t slot) { reply.Add(U8(slot), Given(reply, "A_100")); }},
};

}  // namespace
}  // namespace Practice
