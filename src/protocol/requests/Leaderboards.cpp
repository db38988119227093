/*
 * Reads a leaderboard: its type, the player's own rank and value, then rows whose layout depends
 * on the type. Each layout ends up as `RankEntry`, so that users of the reply handle one kind of
 * list.
 */
#include "protocol/requests/Leaderboards.h"

#include <iterator>
#include <string>

namespace {

template <class Entry>
void ReadBoard(ZAVByteArray& body, std::vector<RankEntry>& entries) {
  auto rows = body.Get<Counted<std::int32_t, Entry>>();
  entries.assign(std::move_iterator(rows.begin()), std::move_iterator(rows.end()));
}

void ReadRanks(ZAVByteArray& body, YRBridge::RankInfoMessage_1321& reply) {
  constexpr int couples = 1, families = 7, palaceFights = 8, morePalaceFights = 9, servants = 10;
  reply.type = body.GetByte();
  const int type = reply.type;
  const bool countsInNumbers = type == couples || (type >= palaceFights && type <= servants);
  reply.myself.rank = body.GetShort();
  // The player's own value is a number for types 1, 8, 9 and 10, and text for the others. The
  // wrong choice would misplace the rows that follow.
  reply.myself.prop_val = countsInNumbers ? std::to_string(body.GetInt()) : body.GetUtf8();
  switch (type) {
    case couples:
      return ReadBoard<RankedCouple>(body, reply.playerlist);
    case families:
      return ReadBoard<RankedFamily>(body, reply.playerlist);
    case palaceFights:
    case morePalaceFights:
      return ReadBoard<RankedFighter>(body, reply.playerlist);
    case servants:
      return ReadBoard<RankedServant>(body, reply.playerlist);
    default:
      return ReadBoard<RankedPlayer>(body, reply.playerlist);
  }
}

}  // namespace

namespace YRBridge {

/// Long boards come compressed.
void Receive(ZAVByteArray& pack, RankInfoMessage_1321& reply) {
  // The unpacked body takes the pack's place, so `ReadRanks` needs no second path for it.
  if (pack.compress == 1) pack = pack.Uncompress();
  ReadRanks(pack, reply);
}

}  // namespace YRBridge
