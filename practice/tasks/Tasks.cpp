#include "practice/Answers.h"

namespace Practice {
namespace {

const Answers taskAnswers{
    {1094, [](Reply& reply, std::int32_t /*task*/) { reply.Withhold(); }},
};

}  // namespace
}  // namespace Practice
