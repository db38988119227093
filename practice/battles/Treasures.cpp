#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// Treasures that the player snatches from others.
namespace Practice {
namespace {

/// One is ready, one rests for an hour.
void ListTreasures(Reply& reply, std::uint8_t cardType) {
  if (cardType != 5) reply.Problem("only treasures are snatched");
  reply.Add(U8(5), List8({{I32(6001), I32(0)}, {I32(6002), I32(The<Clock>().DateSeconds() + 3600)}}));
}

const Answers treasureAnswers{{1185, ListTreasures}};

}  // namespace
}  // namespace Practice
