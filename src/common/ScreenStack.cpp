#include "common/ScreenStack.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <string>
#include <utility>
#include <vector>

#include "common/Params.h"
#include "common/YRMusicManager.h"
#include "define/Logics.h"
#include "define/Sounds.h"
#include "engine/base/Log.h"
#include "engine/nodes/Stage.h"
#include "framework/LogicManager.h"
#include "framework/OpenedOver.h"
#include "module/story/WatchActing.h"
#include "module/travel/TravelScene.h"

namespace {

struct ScreenStack {
  int waysHome = 0;
  int touchLocks = 0;
  std::string needEnactive;  // the logic that the next DetachBottom tells
};

/// What stays when the player goes back to the main scene.
constexpr std::array alwaysOpen{YRDefine::Logic::notification, YRDefine::Logic::main,
                                YRDefine::Logic::common_top, YRDefine::Logic::common_bottom,
                                YRDefine::Logic::chat_roll, YRDefine::Logic::server,
                                YRDefine::Logic::new_user_guide, YRDefine::Logic::YRStopServiceNoticeLogic,
                                // Without these nobody would take up a broken session again.
                                YRDefine::Logic::disconnection, std::string_view("YRLoginRemoteCheckLogic"),
                                std::string_view("ZAVNetLogic")};

/// How far the chat roll lies above the lower edge.
constexpr float chatRollHeight = 120;

Point PlaceOfBar(const CZAVNode& bar, std::string_view name, const CZAVNode& screen) {
  const Size size = bar.GetContentSize();
  const Point anchor{bar.GetAnchorPoint().x * size.width, bar.GetAnchorPoint().y * size.height};
  if (name == YRDefine::Logic::common_top)
    return {anchor.x, screen.GetContentSize().height - size.height + anchor.y};
  return {anchor.x, anchor.y + (name == YRDefine::Logic::chat_roll ? chatRollHeight : 0)};
}

void MoveBar(ZAVUILogicExtend& bar, ZAVUILogicExtend& screen, int zOrder) {
  const NodePtr view = bar.GetViewPtr();
  view->RemoveFromParent();
  screen.GetView()->AddChild(view, zOrder);
  view->SetPosition(PlaceOfBar(*view, bar.GetLogicName(), *screen.GetView()));
  screen.AddSubLogic(bar.shared_from_this());
  bar.SetTouchLocksRecur(screen.GetTouchLocks());
  bar.SetIsRespondTouchRecur(screen.GetIsRespondTouch());
}

/// Home to the main scene, unless another screen has the bar by now.
void GiveBack(ZAVUILogicExtend& bar, const ZAVUILogicExtend* screen) {
  ZAVUILogicExtend* main = YRUtils::GetMainLogic();
  if (main && screen != main && bar.GetParentLogic() == screen)
    MoveBar(bar, *main, bar.GetView()->GetZOrder());
}

/// True when the screen did not have the bar before.
bool Lend(std::string_view barName, ZAVUILogicExtend* screen, int zOrder = 100) {
  auto* bar = FindLogic<ZAVUILogicExtend>(barName);
  if (!screen || !bar || !bar->GetView() || !screen->GetView()) return false;
  const bool isNew = bar->GetParentLogic() != screen;
  bar->isBorrowed = true;
  MoveBar(*bar, *screen, zOrder);
  The<OpenedOver>().StandAlone(*screen);  // a whole page now, and no part of the one that led here
  // Else the bar would end with a screen that forgets it.
  if (isNew)
    screen->AtClose([screen, weak = bar->weak_from_this()] {
      if (const auto live = weak.lock()) GiveBack(static_cast<ZAVUILogicExtend&>(*live), screen);
    });
  WriteLog(fmt::format("{} YRUtils:AttachLogic({})", screen->GetLogicName(), barName));
  return isNew;
}

/// What leads on while the screens are locked: the guide, and what lies in front of them all, since the one
/// that locks them may wait behind it.
bool StaysFree(const ZAVLogicExtend& logic) {
  if (logic.GetLogicName() == YRDefine::Logic::new_user_guide) return true;
  const auto* screen = dynamic_cast<const ZAVUILogicExtend*>(&logic);
  return screen && screen->GetView() && screen->GetView()->GetParent() == &The<Stage>().Popups();
}

/// The screen hears that it is in front again, as if the one above it had closed.
void TellEnactive() {
  const std::string name = std::exchange(The<ScreenStack>().needEnactive, {});
  ZAVLogicExtend* logic = LogicManager::FindLogic(name);
  if (!logic) return;
  Event event{};
  event.kind = MFT_UserDefined;
  event.name = "msg_dlg_enactive";
  event.payload = name;
  if (const auto handler = logic->GetHandlers().Find(event.kind, event.name)) (*handler)(event);
}

}  // namespace

namespace YRUtils {

ZAVUILogicExtend* GetMainLogic() { return FindLogic<ZAVUILogicExtend>(YRDefine::Logic::main); }
ZAVUILogicExtend* GetDisConnectionLogic() {
  return FindLogic<ZAVUILogicExtend>(YRDefine::Logic::disconnection);
}

ZAVLogicExtend* GetLastOpenedLogic() {
  const std::size_t count = LogicManager::GetLogicsCount();
  ZAVLogicExtend* last = count > 0 ? LogicManager::GetLogicByIndex(count - 1) : nullptr;
  return last && last->GetLogicName() == YRDefine::Logic::new_user_guide ? GetMainLogic() : last;
}

void BackToMainLogic() {
  WriteLog("YRUtils:BackToMainLogic()");
  ++The<ScreenStack>().waysHome;
  RemoveAllParams();
  FixBugOfLogicDisabled();
  for (std::size_t index = LogicManager::GetLogicsCount(); index-- > 0;) {
    ZAVLogicExtend* logic = LogicManager::GetLogicByIndex(index);
    const std::string& name = logic->GetLogicName();
    if (std::find(alwaysOpen.begin(), alwaysOpen.end(), name) != alwaysOpen.end()) continue;
    WriteLog(fmt::format("==> CloseLogic : {}", name));
    ZAVLogicUtil::CloseLogic(logic);
  }
  YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene);
}

int GetWaysHome() { return The<ScreenStack>().waysHome; }

// The shared bars.

void AttachLogic(std::string_view barName, ZAVUILogicExtend* screen, int zOrder) {
  Lend(barName, screen, zOrder);
}
void DetachLogic(std::string_view barName, ZAVUILogicExtend* screen) {
  if (auto* bar = FindLogic<ZAVUILogicExtend>(barName)) GiveBack(*bar, screen);
}

void AttachTop(ZAVUILogicExtend* screen) { AttachLogic(YRDefine::Logic::common_top, screen); }

void AttachBottom(ZAVUILogicExtend* screen) {
  const bool isNew = Lend(YRDefine::Logic::common_bottom, screen);
  Lend(YRDefine::Logic::chat_roll, screen);
  if (isNew) screen->AtClose(TellEnactive);
}
void DetachBottom(ZAVUILogicExtend* screen) {
  DetachLogic(YRDefine::Logic::common_bottom, screen);
  DetachLogic(YRDefine::Logic::chat_roll, screen);
  TellEnactive();
}

void SetNeedEnactiveLogic(std::string_view logicName) { The<ScreenStack>().needEnactive = logicName; }

// Touch.

void SetAllLogicsRespondTouch(bool respond) {
  std::vector<std::pair<ZAVLogicExtend*, int>> free;
  for (const auto& logic : The<LiveLogics>().All())
    if (StaysFree(*logic)) free.emplace_back(logic.get(), logic->GetTouchLocks());
  LogicManager::SetAllLogicsRespondTouch(respond);
  for (const auto& [logic, locks] : free) logic->SetTouchLocksRecur(locks);
  The<ScreenStack>().touchLocks += respond ? -1 : 1;
}

int GetTouchLockDepth() { return The<ScreenStack>().touchLocks; }

void FixBugOfLogicDisabled() {
  auto* travel = FindLogic<TravelScene>();
  if (travel && !travel->GetViewTouchAble()) travel->ToggleLogicHandler(true);
  auto* story = FindLogic<WatchActing>();
  if (story && !story->GetWatchBtnEnabled()) story->ToggleViewBtnsStatus(true);
}

}  // namespace YRUtils

void TouchLock::Lock() {
  if (!std::exchange(locked, true)) YRUtils::SetAllLogicsRespondTouch(false);
}
void TouchLock::Unlock() {
  // The disconnection dialog may have undone every lock before.
  if (std::exchange(locked, false) && YRUtils::GetTouchLockDepth() > 0)
    YRUtils::SetAllLogicsRespondTouch(true);
}
