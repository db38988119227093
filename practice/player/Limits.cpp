/*
 * Keeps two tables by type, the end of each rest and the number of times something was done, and
 * sends a whole table again after each change. Nothing is removed when time passes: a rest that is
 * over or a count from another day is recognised when it is read.
 */
#include "practice/player/Limits.h"

#include <algorithm>
#include <map>
#include <string>

#include "practice/Now.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"

namespace Practice {
namespace {

struct Limits {
  struct End {
    std::int64_t time = 0;  // in server seconds
    std::string ext;
  };
  std::map<int, End> rests;

  struct Count {
    std::int32_t times = 0;
    std::int64_t day = 0;  // 0 counts for good
    std::string ext;
  };
  std::map<int, Count> counts;
};

Bytes TellRests(const Limits& limits) {
  std::vector<Bytes> rows;
  for (const auto& [type, end] : limits.rests)
    rows.push_back({I16(type), I32(end.time), U8(1), Text(end.ext)});
  return List8(rows);
}

Bytes TellCounts(const Limits& limits) {
  std::vector<Bytes> rows;
  // A count of 3 from yesterday goes out as 0, though the entry still holds 3. Day 0 is exempt
  // from this.
  for (const auto& [type, count] : limits.counts)
    rows.push_back(
        {I16(type), I32(count.day == 0 || count.day == Today() ? count.times : 0), Text(count.ext)});
  return List8(rows);
}

const States limitStates{StatesFor::Login, {{3019, TellRests}, {3022, TellCounts}}};

}  // namespace

void Rest(Reply& reply, int type, std::int64_t seconds, std::string_view ext) {
  reply.World<Limits>().rests[type] = {NowInSeconds() + seconds, std::string(ext)};
  reply.PushState(3019);
}

std::int64_t RestLeft(Reply& reply, int type) {
  const auto& rests = reply.World<Limits>().rests;
  const auto rest = rests.find(type);
  return rest == rests.end() ? 0 : std::max<std::int64_t>(rest->second.time - NowInSeconds(), 0);
}

int CountToday(Reply& reply, int type) {
  Limits::Count& count = reply.World<Limits>().counts[type];
  // A fresh entry has day 0, which is not today, so TimesToday gives 0 and the first count is 1.
  // The assignment replaces the whole entry and empties ext, so a Note for the same type has to
  // come after it.
  count = {TimesToday(reply, type) + 1, Today()};
  reply.PushState(3022);
  return count.times;
}

int TimesToday(Reply& reply, int type) {
  const auto& counts = reply.World<Limits>().counts;
  const auto count = counts.find(type);
  return count == counts.end() || count->second.day != Today() ? 0 : count->second.times;
}

void CountForever(Reply& reply, int type) {
  // The day is left alone, so a new entry keeps 0 and stays valid. TimesToday gives 0 for such an
  // entry.
  ++reply.World<Limits>().counts[type].times;
  reply.PushState(3022);
}

void Note(Reply& reply, int type, std::string_view ext) {
  reply.World<Limits>().counts[type].ext = ext;
  reply.PushState(3022);
}

}  // namespace Practice
