#pragma once

#include <memory>

#include "framework/ZAVLogicExtend.h"

/// The icon of the current task, which lies over all screens.
namespace YRUtils {

/// False while a screen is open that it would be in the way of.
bool CheckCanShowTaskIcon();
/// Shows it only when there is a task and nothing open hides it.
void ShowTask(bool show);

}  // namespace YRUtils

/// Most windows hide the icon for as long as they are open: `HiddenTaskIcon taskIcon{*this};` It comes back
/// with the last of them.
class HiddenTaskIcon {
 public:
  explicit HiddenTaskIcon(ZAVLogicExtend& screen);

 private:
  std::shared_ptr<const void> hold;
};
