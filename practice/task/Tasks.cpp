#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "common/Fields.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/config/Tasks.h"
#include "practice/Goods.h"
#include "practice/States.h"
#include "practice/task/Deeds.h"
#include "practice/task/MainTask.h"

/// The main line of tasks.
namespace Practice {
namespace {

struct MainTask {
  int id = 1001;
  int done = 0;  // from her first day
  TaskRecord::State state = TaskRecord::Running;
  bool isKnown = false;
};

const YRTaskDefineJsonModel& MainTasks() { return ModelManager::GetJsonModel(YRDefine::JSON::taskdefine); }

/// "A_10" asks for ten of the kind "A", "m_3_9" for nine of the kind "m_3".
struct Condition {
  std::string_view kind;
  int target;

  explicit Condition(const MainTask& task) {
    const std::string_view text = MainTasks()[task.id].donecondition;
    const std::size_t end = std::min(text.rfind('_'), text.size());
    kind = text.substr(0, end);
    target = static_cast<int>(Fields{text, "_"}.Number(kind.starts_with('m') ? 2 : 1));
  }
};

Bytes TellMainTask(const MainTask& task) {
  if (task.state == TaskRecord::Over) return List32({});
  // What is still missing, 0 while nothing is done. A goal that is reached needs no words.
  const Condition condition(task);
  const int missing = task.done == 0 ? 0 : condition.target - task.done;
  const std::string progress =
      task.state == TaskRecord::Done ? "" : fmt::format("{}_{}", condition.kind, missing);
  return List32({{I32(task.id), Text(progress), U8(task.state)}});
}

/// True when the player is to be told.
bool Update(Reply& reply, MainTask& task) {
  if (task.state != TaskRecord::Running) return false;
  const Condition condition(task);
  const int done = DoneOf(reply, condition.kind);
  if (done == task.done) return false;
  task.done = done;
  if (done >= condition.target) task.state = TaskRecord::Done;
  return true;
}

MainTask Begin(Reply& reply, int id) {
  MainTask task{.id = id, .isKnown = true};
  Update(reply, task);
  return task;
}

void ClaimAward(Reply& reply, std::int32_t id) {
  auto& task = reply.World<MainTask>();
  if (id != task.id) return reply.Refuse(alreadyHers);
  if (task.state != TaskRecord::Done) return reply.Refuse(notReadyYet);
  const Bytes award = Given(reply, MainTasks()[id].award);
  const auto& rows = MainTasks().Rows();
  const auto next = std::ranges::find(rows, id, &TaskDefineRow::id) + 1;
  task = next == rows.end() ? MainTask{.id = 0, .state = TaskRecord::Over, .isKnown = true}
                            : Begin(reply, next->id);
  reply.PushState(3052);
  reply.Add(I32(id), award, I32(task.id));
}

const Answers taskAnswers{
    {1093, ClaimAward},
    {1094, [](Reply& reply, std::int32_t /*task*/) { reply.Withhold(); }},
};

const States taskStates{StatesFor::Request, {{3052, TellMainTask}}};

const Consequence taskIsCounted{[](Reply& reply) {
  CountDeeds(reply);
  auto& task = reply.World<MainTask>();
  if (std::exchange(task.isKnown, true)) return UpdateMainTask(reply);
  Update(reply, task);  // what she had before is no news
}};

}  // namespace

void UpdateMainTask(Reply& reply) {
  if (Update(reply, reply.World<MainTask>())) reply.PushState(3052);
}

}  // namespace Practice
