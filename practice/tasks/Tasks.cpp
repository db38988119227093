/*
 * Keeps the one main task that a player has at a time. CountForTask raises its progress until the
 * target is reached, ClaimAward then gives the award and puts the next task in its place, and both
 * push state 3052, which TellMainTask writes.
 */
#include <fmt/format.h>

#include "common/Fields.h"
#include "data/config/Tasks.h"
#include "practice/Goods.h"
#include "practice/States.h"
#include "practice/tasks/MainTask.h"

/// The main line of tasks.
namespace Practice {
namespace {

enum TaskState : std::uint8_t { Runs = 1, Reached, Over };

struct MainTask {
  int id = 1001;
  // The first task starts with one done, so a target of 10 takes nine more; later tasks start at
  // 0.
  int progress = 1;  // how much is done
  TaskState state = Runs;
};

const YRTaskDefineJsonModel& MainTasks() { return ModelManager::GetJsonModel(YRDefine::JSON::taskdefine); }

std::string_view ConditionOf(const MainTask& task) { return MainTasks()[task.id].donecondition; }

Bytes TellMainTask(const MainTask& task) {
  if (task.state == Over) return List32({});
  // What is still missing; all of it for a goal that is reached, and 0 while nothing is done.
  const Fields condition(ConditionOf(task), "_");
  const auto target = static_cast<int>(condition.Number(condition.size() - 1));
  // For a target of 10, progress 0 tells 0, progress 3 tells 7, and a reached goal tells 10.
  const int told = task.state == Reached ? target : task.progress == 0 ? 0 : target - task.progress;
  const std::string progress = fmt::format("{}_{}", condition[0], told);
  return List32({{I32(task.id), Text(progress), U8(task.state)}});
}

void ClaimAward(Reply& reply, std::int32_t id) {
  auto& task = reply.World<MainTask>();
  if (id != task.id || task.state != Reached) return reply.Refuse(101);
  const auto& rows = MainTasks().Rows();
  // The next task is the following row of the table, whatever its id.
  const auto next = std::ranges::find(rows, id, &TaskDefineRow::id) + 1;
  task = next == rows.end() ? MainTask{0, 0, Over} : MainTask{next->id, 0, Runs};
  reply.PushState(3052);
  reply.Add(I32(id), Given(reply, MainTasks()[id].award), I32(task.id));
}

const Answers taskAnswers{
    {1093, ClaimAward},
    {1094, [](Reply& reply, std::int32_t /*task*/) { reply.Withhold(); }},
};

const States taskStates{StatesFor::Request, {{3052, TellMainTask}}};

}  // namespace

void CountForTask(Reply& reply, char condition) {
  auto& task = reply.World<MainTask>();
  if (task.state != Runs || !ConditionOf(task).starts_with(condition)) return;
  const Fields fields(ConditionOf(task), "_");
  // Once the goal is reached, the check above stops further counting.
  if (++task.progress >= fields.Number(fields.size() - 1)) task.state = Reached;
  reply.PushState(3052);
}

}  // namespace Practice
