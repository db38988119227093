#include "practice/Answers.h"

/// The game server's part in the operator's activities.
namespace Practice {
namespace {

const Answers activityAnswers{
    {1620, [](Reply&) {}},
};

}  // namespace
}  // namespace Practice
