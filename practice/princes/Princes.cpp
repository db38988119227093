#include "practice/Answers.h"

/// Princes to be born and at their lessons. The state itself comes as pushes.
namespace Practice {
namespace {

const Answers princeAnswers{
    {1651, [](Reply&) {}},
    {1658, [](Reply&, std::int64_t /*prince, 0 for all*/) {}},
};

}  // namespace
}  // namespace Practice
