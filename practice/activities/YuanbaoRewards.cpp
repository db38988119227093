/*
 * Compares what the player has recharged or spent with the items of an activity, and counts in
 * ActivityUses what she has taken. LookAt judges a step for both ListSteps and TakeStep, so the
 * list and the taking follow one rule. Credits go by the recharged amount alone, and each can be
 * had once.
 */
#include "common/Fields.h"
#include "practice/activities/Operator.h"
#include "practice/Goods.h"

/// What yuanbao brings beside itself: rewards for recharging and spending, and phone credit.
namespace Practice {
namespace {

/// A step, "1_300": recharged (or spent, for 2) 300 yuanbao.
struct StepReached {
  std::int64_t amount;
  int times;
  bool canTake;
};
// Each taking needs the amount once more. For "1_300" with "n" at 3 and 700 recharged, the needs
// are 300, 600 and 900: two can be taken, and the third waits for 900. At "n" takings it ends,
// whatever the amount.
StepReached LookAt(Reply& reply, int activity, const ActivityItem& step) {
  const Fields condition{step['c'], "_"};
  // Only 2 selects what was spent; any other number goes by what was recharged.
  const bool isSpent = condition.Number(0) == 2;
  const auto& [recharged, spent] = reply.World<Turnover>();
  const std::int64_t amount = isSpent ? spent : recharged;
  const int times = reply.World<ActivityUses>().times[{activity, static_cast<int>(step.Number('a'))}];
  return {amount, times, times < step.Number('n') && amount >= condition.Number(1) * (times + 1)};
}

void ListSteps(Reply& reply, std::int32_t id) {
  const OperatorActivity* const activity = FindActivity(id);
  if (!activity) return reply.Refuse(notAllowed);
  std::vector<Bytes> rows;
  for (const ActivityItem& item : activity->items) {
    const StepReached step = LookAt(reply, id, item);
    rows.push_back({I32(item.Number('a')), U8(step.canTake), Text(""), I32(step.times), I32(step.amount)});
  }
  reply.Add(I32(id), List32(rows));
}

void TakeStep(Reply& reply, std::int32_t activity, std::int32_t step) {
  const AskedItem asked = FindItem(reply, activity, step);
  if (!asked) return;
  if (!LookAt(reply, activity, *asked.item).canTake) return reply.Refuse(notFarEnough);
  ++reply.World<ActivityUses>().times[{activity, step}];
  // Looked at again after the count has risen, so the answer tells whether the step can be taken
  // once more.
  const StepReached now = LookAt(reply, activity, *asked.item);
  reply.Add(I32(activity), I32(step), U8(now.canTake), Text(""), Given(reply, (*asked.item)['r']),
            I32(now.times));
}

void ListCredits(Reply& reply, std::int32_t id) {
  const OperatorActivity* const activity = FindActivity(id);
  if (!activity) return reply.Refuse(notAllowed);
  // Pairs of number and "_1", joined by "_": credits 3 and 5 give "3_1_5_1".
  std::string received;
  for (const ActivityItem& item : activity->items)
    if (reply.World<ActivityUses>().times[{id, static_cast<int>(item.Number('a'))}] > 0)
      received += (received.empty() ? "" : "_") + std::string(item['a']) + "_1";
  reply.Add(I32(id), I32(reply.World<Turnover>().recharged), Text(received));
}

void SendCredit(Reply& reply, std::int32_t activity, std::int32_t credit, std::string_view phone,
                std::string_view again) {
  const AskedItem asked = FindItem(reply, activity, credit);
  if (!asked) return;
  // The number must have 11 characters and be typed the same twice. It is checked here but not
  // kept.
  if (phone.size() != 11 || phone != again) return reply.Problem("no phone number");
  int& times = reply.World<ActivityUses>().times[{activity, credit}];
  if (times > 0) return reply.Refuse(alreadyHers);
  // "c" counts in tens: 30 needs 300 recharged.
  if (reply.World<Turnover>().recharged < asked.item->Number('c') * 10) return reply.Refuse(notFarEnough);
  // Counted after all the checks, so a refused request can be made again. Success adds no fields
  // to the answer.
  ++times;
}

const Answers yuanbaoRewardAnswers{
    {1112, ListSteps}, {1113, TakeStep}, {1155, SendCredit}, {1156, ListCredits}};

}  // namespace
}  // namespace Practice
