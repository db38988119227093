/*
 * Shows the current task on the scene's button and on the icon over all screens, and announces it
 * by name when it is done. The button is set even without a task; the icon is hidden unless the
 * state is Running or Done.
 */
#include "module/mainscene/HubTask.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "core/YRNotificationLogic.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/config/Tasks.h"
#include "util/Fight.h"
#include "util/Guide.h"
#include "util/screens/TaskIcon.h"
#include "util/ui/rows/TaskNode.h"

void HubTask::RefreshMainTaskStatus() {
  constexpr int worldChatTask = 1020;
  const TaskRecord* task = YRCacheManager::GetTaskCacheModel().GetTaskData();
  YRUIUtils::SetTaskNodeByTaskInfo(*button, task);
  const int state = task ? task->task_state : 0;
  if (state != TaskRecord::Running && state != TaskRecord::Done) return YRUtils::ShowTask(false);

  if (task->task_id == worldChatTask && state == TaskRecord::Running) YRUtils::SetTalkTaskEnabled(true);
  // During a fight the icon is not brought up, but its done mark is still set below.
  if (!YRUtils::GetFightState()) YRUtils::ShowTask(true);
  if (NotificationOverlay* overlay = YRUtils::GetNotificationLogic())
    overlay->SetTaskDone(state == TaskRecord::Done);
  if (state != TaskRecord::Done) return;
  const auto& tasks = ModelManager::GetJsonModel(YRDefine::JSON::taskdefine);
  // An id that the table lacks gives no tip, as there is no name to put in.
  if (const TaskDefineRow* row = tasks.GetTaskInfoById(task->task_id))
    YRUtils::ShowStringTip(TextWith("task_done", row->name));
}
