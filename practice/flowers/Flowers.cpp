#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// The records of flowers sent and received.
namespace Practice {
namespace {

void ListFlowers(Reply& reply, std::uint8_t /*sent or received*/, std::int32_t page, std::int16_t rows) {
  reply.Add(I32(page), I16(rows), I32(1),
            List8({{I64(1), I16(1301), I32(9), Text("Lady Wen"), I32(The<Clock>().DateSeconds() - 3600),
                    Text("For the tea.")}}));
}

const Answers flowerAnswers{
    {1249, ListFlowers},
    {1250, [](Reply&, std::uint8_t /*sent or received*/, std::string_view /*ids*/) {}},
};

}  // namespace
}  // namespace Practice
