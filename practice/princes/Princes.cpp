#include "practice/princes/Children.h"
#include "practice/princes/CourtChildren.h"
#include "practice/World.h"

/// The children among others: in battle, and visited at a friend's.
namespace Practice {
namespace {

void ToBattle(Reply& reply, std::int64_t prince, std::uint8_t deed) {
  constexpr int goes = 1;
  if (!ChildOf(reply, prince)) return;
  auto& inBattle = reply.World<Player>().prince;
  inBattle = deed == goes ? prince : 0;
  reply.Push(3029, U8(19), Text(std::to_string(inBattle)));
}

/// A friend's child, at home.
void VisitPrince(Reply& reply, std::string_view friendsName) {
  const CourtChild child = ChildOfHouse(reply, friendsName);
  reply.Add(Text(child.name), I16(child.level), U8(child.sex),
            List32({I16(101 + child.level % 2), I16(201 + child.level % 3)}));
}

const Answers princeAnswers{
    {1656, [](Reply&, std::int64_t, std::int16_t, std::int32_t) {}},
    {1661, [](Reply& reply, std::int64_t /*0 for all*/) { reply.PushState(3210); }},
    {1663, [](Reply& reply, std::int64_t /*0 for all*/) { reply.PushState(3208); }},
    {1664, ToBattle},
    {1666, VisitPrince},
};

}  // namespace
}  // namespace Practice
