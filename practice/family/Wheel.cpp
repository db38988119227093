#include "practice/Answers.h"

/// The lucky wheel.
namespace Practice {
namespace {

void ListWinners(Reply& reply, std::int32_t /*family*/, std::uint8_t kind, std::uint8_t /*reserved*/) {
  if (kind == 0)
    reply.Add(List32({{Text("Lady Wen"), Text("A_5000")},
                      {Text("Lan Yue"), Text("D_1004_2,D_1005_1")},
                      {Text("Prince Consort Zhao"), Text("E_20")}}));
  else
    reply.Add(List32({{Text("Lady Wen"), Text("C_2001_1_1")}}));
}

const Answers wheelAnswers{{1411, ListWinners}};

}  // namespace
}  // namespace Practice
