/*
 * Free functions in front of the one LiveLogics, to which lookups, openings and immediate closings
 * pass straight. CloseLogic and ReplaceSceneWithNewUI post an event to the EventQueue instead, so
 * that the work is done in its turn and not inside the caller. Such an event may outlive what it
 * was given, so it holds copies or a weak pointer.
 */
#include "framework/LogicManager.h"

#include "engine/actions/Actions.h"
#include "engine/nodes/Stage.h"
#include "framework/LayoutBuilder.h"
#include "platform/layout/Layouts.h"

namespace LogicManager {

ZAVLogicExtend* FindLogic(std::string_view name) { return The<LiveLogics>().Find(name); }
std::size_t GetLogicsCount() { return The<LiveLogics>().All().size(); }

ZAVLogicExtend* GetLogicByIndex(std::size_t index) {
  const auto& all = The<LiveLogics>().All();
  return index < all.size() ? all[index].get() : nullptr;
}

void AddLogic(std::shared_ptr<ZAVLogicExtend> logic) { The<LiveLogics>().Add(std::move(logic)); }

void SetAllLogicsRespondTouch(bool respond) {
  // Locks are counted, so each off needs an on of its own: from 0, off, off and on leave 1.
  The<LiveLogics>().ForEach(
      [&](const auto& logic) { logic->SetTouchLocks(logic->GetTouchLocks() + (respond ? -1 : 1)); });
}

}  // namespace LogicManager

namespace ZAVLogicUtil {

ZAVUILogicExtend* OpenLogic(const YRDefine::View& view, ZAVLogicExtend* parent) {
  return The<LiveLogics>().Open(view, view.layout, parent);
}

void GrowIn(ZAVUILogicExtend* screen) {
  if (!screen) return;
  CZAVNode& view = *screen->GetView();
  const Size size = view.GetContentSize();
  // The anchor moves to the middle and the position by half the size, so that the scaling goes out
  // from the centre: a view of 400 by 300 is put at 200, 150.
  view.SetAnchorPoint({0.5f, 0.5f});
  view.SetPosition(size.width / 2, size.height / 2);
  view.SetScale(0.8f);
  view.RunAction(BackOut(ScaleTo(0.2, 1)));
}

void CloseLogic(ZAVLogicExtend* logic) {
  if (!logic || logic->GetWaitForDestroy()) return;
  logic->SetLeaving();
  // The weak pointer doesn't keep the logic alive; one that has gone before its turn is skipped.
  The<EventQueue>().Post([weak = logic->weak_from_this()] {
    if (const auto live = weak.lock()) The<LiveLogics>().Close(*live);
  });
}

void CloseIfOpen(std::string_view name) { CloseLogic(LogicManager::FindLogic(name)); }

void CloseLogicNow(ZAVLogicExtend* logic) {
  if (logic) The<LiveLogics>().Close(*logic);
}

std::shared_ptr<ZAVUILogicExtend> CreateUIByUIAndConfigName(const YRDefine::View& view) {
  const NodeConfig* config = Library<Layouts>().FindView(view, view.layout);
  return config ? LayoutBuilder::BuildLogic(*config, Stage::size) : nullptr;
}

void SetMusicDelegate(std::unique_ptr<ZAVMusicDelegateExtend> delegate) {
  The<MusicDelegate>().delegate = std::move(delegate);
}

}  // namespace ZAVLogicUtil

namespace SceneManager {

void ReplaceSceneWithNewUI(const YRDefine::View& view) {
  // The names are copied because the event runs after the caller's view may have gone.
  The<EventQueue>().Post([name = std::string(view), layout = std::string(view.layout)] {
    The<LiveLogics>().ReplaceScene(name, layout);
  });
}

}  // namespace SceneManager
