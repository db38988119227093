#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// Flowers for Lady Wen, who is everybody in the practice world.
namespace Practice {
namespace {

struct CharmOfReceiver {
  int charm = 90;
};

void GiveFlowers(Reply& reply, std::string_view /*to*/, std::int16_t /*flower*/, std::int32_t count,
                 std::string_view /*words*/) {
  reply.Add(I32(10'002), I32(reply.World<CharmOfReceiver>().charm += count));
}

void ListFlowers(Reply& reply, std::uint8_t /*sent or received*/, std::int32_t page, std::int16_t rows) {
  reply.Add(I32(page), I16(rows), I32(1),
            List8({{I64(1), I16(1301), I32(9), Text("Lady Wen"), I32(The<Clock>().DateSeconds() - 3600),
                    Text("For the tea.")}}));
}

const Answers flowerAnswers{
    {1247, GiveFlowers},
    {1248, GiveFlowers},
    {1249, ListFlowers},
    {1250, [](Reply&, std::uint8_t /*sent or received*/, std::string_view /*ids*/) {}},
};

}  // namespace
}  // namespace Practice
