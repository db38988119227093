#include "practice/Answers.h"

/// Timed practice.
namespace Practice {
namespace {

const Answers trainingAnswers{
    {1227, [](Reply& reply, std::uint8_t kind) { reply.Add(U8(kind)); }},
};

}  // namespace
}  // namespace Practice
