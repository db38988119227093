#include "practice/Answers.h"

/// Flowers for the characters of the story.
namespace Practice {
namespace {

void PleaseCharacter(Reply& reply, std::int16_t character, std::int16_t /*flower*/, std::int32_t count) {
  reply.Add(I16(character), I32(20 + count), I16(count), U8(2));
}

const Answers favourAnswers{
    {1509, PleaseCharacter},
    {1510,
     [](Reply& reply) {
       reply.Add(List32({{I16(12), I32(20), I16(3), I32(2)}}));
     }},
};

}  // namespace
}  // namespace Practice
