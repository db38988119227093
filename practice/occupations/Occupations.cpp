#include "practice/Answers.h"

/// What the player does between battles.
namespace Practice {
namespace {

const Answers occupationAnswers{
    {1227, [](Reply& reply, std::uint8_t practice) { reply.Add(U8(practice)); }},  // it has ended
};

}  // namespace
}  // namespace Practice
