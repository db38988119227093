#include "practice/Answers.h"

/// What the client asks about the operator's activities as a whole.
namespace Practice {
namespace {

const Answers activityAnswers{
    {1111, [](Reply& reply) { reply.Add(List32({I32(100), I32(119)})); }},
    {1620, [](Reply&) {}},
};

}  // namespace
}  // namespace Practice
