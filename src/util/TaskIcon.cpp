#include "util/TaskIcon.h"

#include <fmt/format.h>

#include "common/Notices.h"
#include "core/YRNotificationLogic.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"

namespace {

/// New tasks arrive at any time and ask for the icon, also while such a window is open.
struct WindowsThatHideTaskIcon {
  int open = 0;
};

}  // namespace

namespace YRUtils {

bool CheckCanShowTaskIcon() {
  if (The<WindowsThatHideTaskIcon>().open > 0) return false;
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

HiddenTaskIcon::HiddenTaskIcon(ZAVLogicExtend& screen) {
  ++The<WindowsThatHideTaskIcon>().open;
  YRUtils::ShowTask(false);
  screen.AtClose([] {
    --The<WindowsThatHideTaskIcon>().open;
    YRUtils::ShowTask(true);
  });
}
