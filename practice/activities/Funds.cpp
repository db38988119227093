/*
 * Sells funds that pay a reward once per calendar day until they run out. `BuyFund` takes the
 * price and writes the end of the term into `HeldFunds`; `TakeFromFund` checks that end and the
 * day of the last payment, and `ListFunds` tells the client what is recorded. Times are kept in
 * seconds.
 */
#include <map>

#include "common/Calendar.h"
#include "common/ServerTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/activities/Operator.h"
#include "practice/Goods.h"

/// The funds that bring something every day.
namespace Practice {
namespace {

std::string DateOf(std::int64_t time) { return YRUtils::FormatDate(time, "%Y-%m-%d"); }

/// The last second of the last day, so that it pays once for each of them.
std::int64_t EndAfter(std::int64_t days) {
  // The day of purchase is the first one: 7 days bought on the 10th end on the 16th at 23:59:59,
  // hence the minus one.
  const std::int64_t lastDay = YRUtils::DaysLater(The<Clock>().Date(), static_cast<int>(days) - 1) / 1000;
  return YRUtils::GetTimeByDate(DateOf(lastDay) + " 23:59:59") / 1000;
}

struct HeldFund {
  int daysTaken = 0;
  std::int64_t lastTaken = 0, end = 0;
};
struct HeldFunds {
  std::map<std::pair<int, int>, HeldFund> all;  // by activity and fund
};

void ListFunds(Reply& reply, std::int32_t activity) {
  std::vector<Bytes> rows;
  for (const auto& [key, fund] : reply.World<HeldFunds>().all)
    if (key.first == activity)
      rows.push_back({I32(key.second), U8(fund.daysTaken), I32(fund.lastTaken), I32(fund.end)});
  reply.Push(3056, I32(activity), List32(rows));
}

void BuyFund(Reply& reply, std::int32_t activity, std::int32_t fund) {
  const AskedItem asked = FindItem(reply, activity, fund);
  if (!asked) return;
  const std::int64_t now = The<Clock>().DateSeconds();
  HeldFund& held = reply.World<HeldFunds>().all[{activity, fund}];
  // A fund not yet bought has `end` 0 and passes. One that has run out can be bought again while
  // the activity lasts.
  if (held.end >= now) return reply.Refuse(alreadyHers);
  if (HasEnded(reply.World<RunStart>(), *asked.activity)) return reply.Refuse(eventIsOver);
  // The term is written only when `Pay` succeeds. `lastTaken` starts again at 0, so the first day
  // can be collected at once.
  if (Pay(reply, Coin::Yuanbao, asked.item->Number('b'))) held = {.end = EndAfter(asked.item->Number('t'))};
}

void TakeFromFund(Reply& reply, std::int32_t activity, std::int32_t fund) {
  const AskedItem asked = FindItem(reply, activity, fund);
  if (!asked) return;
  const std::int64_t now = The<Clock>().DateSeconds();
  HeldFund& held = reply.World<HeldFunds>().all[{activity, fund}];
  // The fund's own end counts here, not the activity's, so a share outlives its sale.
  if (held.end < now) return reply.Refuse(eventIsOver);
  // Dates are compared, not spans of 24 hours: taken at 23:50, it pays again from midnight. A
  // missed day is not made up.
  if (DateOf(held.lastTaken) == DateOf(now)) return reply.Refuse(enoughForToday);
  held.lastTaken = now;
  ++held.daysTaken;
  reply.Add(I32(activity), I32(fund), Given(reply, (*asked.item)['r']));
}

const Answers fundAnswers{{1126, ListFunds}, {1127, BuyFund}, {1128, TakeFromFund}};

}  // namespace
}  // namespace Practice
