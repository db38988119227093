#pragma once

#include <string_view>

#include "framework/ZAVUILogicExtend.h"

/// The order of the open screens, and what they share: the bars of the main scene, which the screen in front
/// borrows, and the touch lock.
namespace YRUtils {

/// The main scene, over which most screens open, or nothing before it is there.
ZAVUILogicExtend* GetMainLogic();
ZAVUILogicExtend* GetDisConnectionLogic();
/// The topmost live screen; the main scene while the guide lies on top.
ZAVLogicExtend* GetLastOpenedLogic();

/// Closes every screen above the main scene and forgets all parameters. A caller that opens another screen
/// right after it calls `ZAVAppUtil::DispatchEventNow` first.
void BackToMainLogic();
/// How often that has happened; it tells whether it happens while something else is being done.
int GetWaysHome();

// The shared bars. A screen borrows them when it is set up; they go back when it closes, if not before. The
// chat roll goes with the bottom bar. A screen that has them outlives the one that opened it.
void AttachTop(ZAVUILogicExtend* screen);
void AttachBottom(ZAVUILogicExtend* screen);
void DetachBottom(ZAVUILogicExtend* screen);
/// The logic whose `OnDlgEnactive` the next `DetachBottom` calls.
void SetNeedEnactiveLogic(std::string_view logicName);

void AttachLogic(std::string_view barName, ZAVUILogicExtend* screen, int zOrder = 100);
void DetachLogic(std::string_view barName, ZAVUILogicExtend* screen);

/// Off locks touch for all screens but the guide, on undoes one such lock.
void SetAllLogicsRespondTouch(bool respond);
/// The locks that have not been undone; below 0 when some were undone twice.
int GetTouchLockDepth();
/// Frees two screens that can be left without touch.
void FixBugOfLogicDisabled();

}  // namespace YRUtils

/// A screen's own touch lock, which never outlasts it: `TouchLock touch{*this};`
class TouchLock {
 public:
  explicit TouchLock(ZAVLogicExtend& screen) {
    screen.AtClose([this] { Unlock(); });
  }
  void Lock();
  void Unlock();

 private:
  bool locked = false;
};
