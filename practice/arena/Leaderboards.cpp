#include "practice/Answers.h"

/// The leaderboards, each with two entries. Those of single players come compressed.
namespace Practice {
namespace {

Bytes RankedLady(std::string_view name, int value) {
  return {Text(name), I16(40),          U8(0), Text("s_3002"), U8(2),   I32(10'002), U8(1),
          I32(value), I32(value + 100), U8(6), Text(""),       Text("")};
}

Bytes RankedPair(std::string_view husband, std::string_view wife) {
  return {Text(husband), U8(1),          Text("s_3001"), U8(1),       I32(10'005), Text(wife),
          U8(0),         Text("s_3002"), U8(2),          I32(10'002), I32(880)};
}

Bytes RankedHouse(std::string_view name, int rank) {
  return {I32(70 + rank), I16(rank),      Text(name), U8(4), Text("Lady Shu"), I16(25), I32(10'003), U8(0),
          I16(42),        Text("s_3002"), U8(5),      U8(1)};
}

Bytes RankedRival(std::string_view name, const Bytes& rest) {
  return {Text(name), U8(0), Text("s_3002"), U8(2), I32(10'002), U8(6), I16(40), rest};
}

void ShowBoard(Reply& reply, std::uint8_t board) {
  const auto show = [&](const Bytes& value, const std::vector<Bytes>& rows) {
    reply.Add(U8(board), I16(12), value, List32(rows));
  };
  const Bytes employment{U8(1), I32(5000), Text(""), I32(0), I32(2)};
  switch (board) {
    case 1:
      return show(I32(120), {RankedPair("Lord Bai", "Lady Wen"), RankedPair("Lord He", "Lady Shu")});
    case 7:
      return show(Text("3"), {RankedHouse("Lotus", 1), RankedHouse("Plum", 2)});
    case 8:
    case 9:
      return show(I32(300), {RankedRival("Lady Shu", I32(900)), RankedRival("Lady Wen", I32(700))});
    case 10:
      return show(I32(4000), {RankedRival("Lady Shu", employment), RankedRival("Lady Wen", employment)});
    default:
      reply.Compress();
      return show(Text("30"), {RankedLady("Lady Shu", 45), RankedLady("Lady Wen", 40)});
  }
}

const Answers leaderboardAnswers{{1321, ShowBoard}};

}  // namespace
}  // namespace Practice
