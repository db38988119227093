/*
 * Shows or hides the task icon on the notification overlay. Each `HiddenTaskIcon` shares one value
 * while its screen is open, and the last to let go asks for the icon again. Even then it shows
 * only if there is a task and no screen from the hiding list is open.
 */
#include "util/TaskIcon.h"

#include <fmt/format.h>

#include "common/Notices.h"
#include "core/YRNotificationLogic.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Values.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"

namespace {

/// Every window that hides the icon holds this, so its count says whether there are more.
struct TaskIconHiders {
  std::shared_ptr<const bool> hold = std::make_shared<const bool>(true);
  bool AreGone() const { return hold.use_count() == 1; }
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
  if (NotificationOverlay* overlay = GetNotificationLogic())
    overlay->ShowTask(show && YRCacheManager::GetTaskCacheModel().GetHasTask() && CheckCanShowTaskIcon());
}

}  // namespace YRUtils

HiddenTaskIcon::HiddenTaskIcon(ZAVLogicExtend& screen) : hold(The<TaskIconHiders>().hold) {
  YRUtils::ShowTask(false);
  // The callback uses this object, so it has to live until the screen closes.
  screen.AtClose([this] {
    // Let go before counting: with one window the count is 2 until here, and then 1, the keeper's
    // own.
    hold.reset();
    if (The<TaskIconHiders>().AreGone()) YRUtils::ShowTask(true);
  });
}
