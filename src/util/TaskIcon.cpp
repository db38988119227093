#include "util/TaskIcon.h"

#include <fmt/format.h>

#include "common/Notices.h"
#include "core/YRNotificationLogic.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"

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
