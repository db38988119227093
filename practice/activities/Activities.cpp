#include "practice/Answers.h"

/// The operator's activities. There are none.
namespace Practice {
namespace {

const Answers activityAnswers{
    {1620, [](Reply&) {}},
};

}  // namespace
}  // namespace Practice
