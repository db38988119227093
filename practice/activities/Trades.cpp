/*
 * Lists the trades of an activity and carries them out. In an item, "a" is the number of the
 * trade, "c" the goods to hand over, "b" what comes back and "n" how often it may be done. Trade
 * makes all its checks before it takes the first good, so a refusal there leaves the player's
 * things as they were.
 */
#include "common/Fields.h"
#include "practice/activities/Operator.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// The swap table: things for other things.
namespace Practice {
namespace {

/// "A_500", "D_1004_2" or "E_20".
bool HasGood(Reply& reply, std::string_view good) {
  const Fields fields{good, "_"};
  const auto& player = reply.World<Player>();
  switch (good.front()) {
    case 'A':
      return player.AllSilver() >= fields.Number(1);
    case 'E':
      return player.yuanbao >= fields.Number(1);
    default:
      return HeldItems(reply, static_cast<int>(fields.Number(1))) >= fields.Number(2);
  }
}
// The letter must be A, D or E: HasGood takes any other for an item, but here it would be paid in
// yuanbao.
void TakeGood(Reply& reply, std::string_view good) {
  const Fields fields{good, "_"};
  if (good.front() == 'D')
    TakeItem(reply, static_cast<int>(fields.Number(1)), static_cast<int>(fields.Number(2)));
  else
    Pay(reply, good.front() == 'A' ? Coin::Silver : Coin::Yuanbao, fields.Number(1));
}

void ListTrades(Reply& reply, std::int32_t id) {
  const OperatorActivity* const activity = FindActivity(id);
  if (!activity) return reply.Refuse(notAllowed);
  std::vector<Bytes> rows;
  for (const ActivityItem& item : activity->items) {
    const auto trade = static_cast<int>(item.Number('a'));
    // A trade not yet made gets an entry of 0 by this lookup.
    rows.push_back({I32(trade), I32(item.Number('n')), I32(reply.World<ActivityUses>().times[{id, trade}])});
  }
  reply.Add(I32(id), List32(rows));
}

void Trade(Reply& reply, std::int32_t activity, std::int32_t trade) {
  const AskedItem asked = FindItem(reply, activity, trade);
  if (!asked) return;
  int& times = reply.World<ActivityUses>().times[{activity, trade}];
  const std::int64_t total = asked.item->Number('n');
  const Fields goods{(*asked.item)['c'], ","};
  for (const std::string_view good : goods)
    if (!HasGood(reply, good)) return reply.Refuse(somethingMissing);
  if (HasEnded(reply.World<RunStart>(), *asked.activity)) return reply.Refuse(eventIsOver);
  // With -1 there is no limit. With 2, the third request finds times at 2 and is refused.
  if (total != -1 && times >= total) return reply.Refuse(noneLeft);
  for (const std::string_view good : goods) TakeGood(reply, good);
  reply.Add(I32(activity), I32(trade), I32(total), I32(++times), Given(reply, (*asked.item)['b']));
}

const Answers tradeAnswers{{1114, Trade}, {1119, ListTrades}};

}  // namespace
}  // namespace Practice
