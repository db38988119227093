#include "practice/Answers.h"

/// Skills that cards have won by their rebirth.
namespace Practice {
namespace {

void ResetRebornSkill(Reply& reply, std::int64_t card, std::int16_t /*book*/) {
  reply.Add(I64(card), I16(31));
}
void RaiseRebornSkill(Reply& reply, std::int64_t card) { reply.Add(I64(card), I16(32)); }

const Answers rebornSkillAnswers{
    {1138, ResetRebornSkill}, {1139, RaiseRebornSkill}, {1169, ResetRebornSkill}, {1170, RaiseRebornSkill}};

}  // namespace
}  // namespace Practice
