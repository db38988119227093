#include "practice/Answers.h"

namespace Practice {
namespace {

const Answers mailAnswers{
    {1026, [](Reply& reply) { reply.Add(I32(2)); }},  // unread mails
};

}  // namespace
}  // namespace Practice
