#include "practice/Answers.h"

/// Whom the player might marry.
namespace Practice {
namespace {

void RecommendPartners(Reply& reply) {
  reply.Add(List8({{Text("Lord Bai"), U8(1), Text("s_3001"), U8(1), I32(10'005), I32(70), U8(1), I16(33)},
                   {Text("Lord He"), U8(1), Text(""), U8(0), I32(10'006), I32(40), U8(1), I16(29)}}));
}

const Answers partnerAnswers{{1272, RecommendPartners}};

}  // namespace
}  // namespace Practice
