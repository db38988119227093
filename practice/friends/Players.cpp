/*
 * Answers two requests about another player with fixed figures, whatever the name; only the name
 * itself is taken over. The fields go out in the order written, so moving one changes the answer's
 * layout.
 */
#include "practice/Answers.h"

/// The other players.
namespace Practice {
namespace {

void DescribePlayer(Reply& reply, std::string_view name) {
  reply.Add(Text(name), U8(0), I16(32), U8(4), Text("s_2001"), U8(2), U8(1), U8(1));  // up to: is online
  reply.Add(I32(12'000), I32(2), I32(900), I32(1400), U8(4), U8(0), Text(""));        // up to: the couple
  reply.Add(I32(10'002), Text("Tea first."), Text(""), I32(240), Text("1001_1002"), Text(""), I32(300),
            I32(280));
}

void ShowTeam(Reply& reply, std::string_view name) {
  // The first card carries this dress, the second an empty list.
  const Bytes dress{U8(3), I32(23'001), I16(5), I16(0)};
  const Bytes first{U8(1), U8(1), I32(4005), I16(30), I16(0), I16(0), I32(500), I32(800), List8({dress})};
  const Bytes second{U8(2), U8(1), I32(3002), I16(25), I16(0), I16(0), I32(400), I32(600), List8({})};
  reply.Add(Text(name), List8({first, second}));
}

const Answers playerAnswers{{1071, DescribePlayer}, {1072, ShowTeam}};

}  // namespace
}  // namespace Practice
