/*
 * Replaces the whole task list with each packet and answers from it: the first entry is on show,
 * while the done check looks at all of them.
 */
#include "data/cache/YRTaskCacheModel.h"

#include <algorithm>

YRTaskCacheModel& YRCacheManager::GetTaskCacheModel() { return Model<YRTaskCacheModel>(); }

void YRTaskCacheModel::UpdateCache(ZAVByteArray& pack) {
  task_datas = pack.Get<Counted<std::int32_t, TaskRecord>>();
  bHasTask = true;
}

const TaskRecord* YRTaskCacheModel::GetTaskData() const {
  // An empty packet also sets the flag, so the list is tested too; a cleared flag hides tasks that
  // are still stored.
  return bHasTask && !task_datas.empty() ? &task_datas.front() : nullptr;
}

bool YRTaskCacheModel::CheckTaskDone(int taskId) const {
  return bHasTask && std::ranges::any_of(task_datas, [taskId](const TaskRecord& task) {
           return task.task_id == taskId && task.task_state == TaskRecord::Done;
         });
}
