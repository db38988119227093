/*
 * Shows the task icon only if it is asked for, a task is to be shown, no window holds it hidden
 * and no listed screen is open.
 */
#include "util/screens/TaskIcon.h"

#include <fmt/format.h>

#include "common/Notices.h"
#include "core/YRNotificationLogic.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Values.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"

namespace {

/// Shared by the windows that hide the icon now.
struct TaskIconHold {
  std::shared_ptr<const void> hold = std::make_shared<char>();
  // The state itself owns one: two windows make it 3, and after one closes it is 2, still held.
  bool IsHeld() const { return hold.use_count() > 1; }
};

}  // namespace

namespace YRUtils {

bool CheckCanShowTaskIcon() {
  for (const std::string_view name : YRDefine::HideMainTaskIconLogicName)
    if (LogicManager::FindLogic(name)) {
      WriteLog(fmt::format("==> Logic {} not close.", name));
      return false;
    }
  return true;
}

void ShowTask(bool show) {
  WriteLog(fmt::format("YRUtils:ShowTask : {}", show));
  const TaskRecord* task = YRCacheManager::GetTaskCacheModel().GetTaskData();
  if (NotificationOverlay* overlay = GetNotificationLogic())
    overlay->ShowTask(show && !The<TaskIconHold>().IsHeld() && task && task->IsShown() &&
                      CheckCanShowTaskIcon());
}

}  // namespace YRUtils

HiddenTaskIcon::HiddenTaskIcon(ZAVLogicExtend& screen) : hold(The<TaskIconHold>().hold) {
  YRUtils::ShowTask(false);
  screen.AtClose([this] {
    // Let go first: while this copy counts, the call below would find the icon held and leave it
    // hidden.
    hold.reset();
    YRUtils::ShowTask(true);
  });
}
