/*
 * Works out a task's progress from two texts split at "_": the condition in its definition and the
 * state in the player's record. The first field is the goal's letter, the last a number. The
 * letter decides whether the goal is reached at once, counted by the record, or counted from
 * friends or team.
 */
#include "module/task/YRTaskProgressData.h"

#include <cctype>

#include "common/Fields.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Tasks.h"

namespace YRTaskProgressData {
namespace {

/// The letters of the goals that are not counted: they are reached at once. "m" has both kinds.
constexpr std::string_view onceLetters = "BCDESTWXlstwx";

bool IsOnceOfMixedKind(std::int64_t kind) { return kind == 2 || kind == 5 || kind == 7; }

bool HasGoalLetter(std::string_view letter) {
  return letter.size() == 1 && letter != "n" && std::isalpha(static_cast<unsigned char>(letter[0]));
}

}  // namespace

TaskProgress GetTaskProgress(const TaskRecord& task) {
  const TaskDefineRow* definition =
      ModelManager::GetJsonModel(YRDefine::JSON::taskdefine).GetTaskInfoById(task.task_id);
  if (!definition) return {};
  const Fields goal(definition->donecondition, "_"), progress(task.task_processinfo, "_");
  const std::int64_t target = goal.empty() ? 0 : goal.Number(goal.size() - 1);
  // A task without progress text counts as reached, so its letter comes from the definition.
  const std::string_view letter = progress.empty() ? goal[0] : progress[0];

  bool isRunning = !progress.empty() && HasGoalLetter(letter);
  bool isOnce = letter.size() == 1 && onceLetters.find(letter) != std::string_view::npos;
  if (letter == "m") {
    const std::int64_t kind = progress.Number(1);
    isRunning = kind >= 1 && kind <= 14;
    isOnce = IsOnceOfMixedKind(isRunning ? kind : goal.Number(1));
  }
  // Shown as 0/1 or 1/1, whatever number the condition ends with.
  if (isOnce) return {isRunning ? 0 : 1, 1, 0};
  if (!isRunning) return {target, target, 0};

  // What is still missing. Friends and team cards are counted here.
  std::int64_t missing = progress.Number(progress.size() - 1);
  // The record's last field is what is missing. With target 10, a 4 there gives 6 done; for "Y", 7
  // friends leave 3 missing. A "0" has to be caught, or it would read as 10 done.
  if (letter == "Y")
    missing = target - YRCacheManager::GetFriendsAndEnemiesCacheModel().GetFriendsTotalNum();
  else if (letter == "b")
    missing = target - YRCacheManager::GetTeamCacheModel().GetTeamCounts();
  else if (progress[progress.size() - 1] == "0")
    return {0, target, 0};  // nothing has begun
  return {missing, target, target - missing};
}

}  // namespace YRTaskProgressData
