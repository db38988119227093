/*
 * Finds the neighbouring step within one chapter, first inside the task and, at its border, in the
 * task before or after. An id of 0 stands for no neighbour, and PlaceAt turns it into an empty
 * result.
 */
#include "module/story/StoryWalk.h"

#include "data/config/Story.h"
#include "data/manager/YRTaskStepDataManager.h"

namespace {

namespace Steps = YRTaskStepDataManager;

std::optional<StoryPlace> PlaceAt(int taskId, int stepId) {
  return taskId != 0 && stepId != 0 ? std::optional(StoryPlace{taskId, stepId}) : std::nullopt;
}

}  // namespace

std::optional<StoryPlace> GetPreStepById(int chapterId, StoryPlace place) {
  const auto [taskId, stepId] = place;
  if (stepId != Steps::GetFirstStepByTaskId(chapterId, taskId)) {
    const TaskStepRow* step = Steps::GetTaskStepDataById(chapterId, stepId);
    // A step that the table does not know ends the walk just as the chapter's beginning does.
    return step ? PlaceAt(taskId, step->preStepId) : std::nullopt;
  }
  const auto& tasks = ModelManager::GetJsonModel(YRDefine::JSON::task_list);
  if (taskId == tasks.GetChapterFirstTaskId(chapterId)) return {};
  const int before = tasks[taskId].preTaskId;
  return PlaceAt(before, Steps::GetLastStepByTaskId(chapterId, before));
}

std::optional<StoryPlace> GetNextStepById(int chapterId, StoryPlace place) {
  const auto [taskId, stepId] = place;
  if (stepId != Steps::GetLastStepByTaskId(chapterId, taskId))
    return PlaceAt(taskId, Steps::GetNextStepById(chapterId, stepId));
  const auto& tasks = ModelManager::GetJsonModel(YRDefine::JSON::task_list);
  const int next = tasks.GetChapterNextTaskId(chapterId, taskId);
  // When next is 0 the result is empty, whatever the step lookup returns for it.
  return PlaceAt(next, Steps::GetFirstStepByTaskId(chapterId, next));
}
