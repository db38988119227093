#include "practice/Answers.h"
#include "practice/Goods.h"

namespace Practice {
namespace {

const Answers exchangeAnswers{
    {1235, [](Reply& reply, std::int16_t row, std::uint8_t /*type*/,
              std::int32_t count) { reply.Add(I16(row), Given(reply, "D_1004_" + std::to_string(count))); }},
};

}  // namespace
}  // namespace Practice
