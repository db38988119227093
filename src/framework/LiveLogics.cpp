/*
 * Keeps the list of live logics and changes it as screens open and close. Opening builds the
 * screen, hangs its view in a stage layer and lists it before its own set-up runs; closing takes
 * it out again, along with what was opened over it. Both then compare the front screen with the
 * last one known and send events about the change. Making the object also sets how the event queue
 * delivers.
 */
#include "framework/LiveLogics.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/base/Afterlife.h"
#include "engine/base/Log.h"
#include "engine/nodes/Stage.h"
#include "framework/EventDelivery.h"
#include "framework/LayoutBuilder.h"
#include "framework/OpenedOver.h"
#include "framework/ZAVMusicDelegateExtend.h"
#include "platform/layout/Layouts.h"

namespace {

/// Whether a screen leaves the touches that it has no use for to the one below: overlays, guides.
bool LetsTouchesThrough(const ZAVUILogicExtend& screen) { return !screen.GetView()->GetIsRespondTouch(); }

}  // namespace

LiveLogics::LiveLogics() { The<EventQueue>().deliver = EventDelivery::Deliver; }

void LiveLogics::Add(std::shared_ptr<ZAVLogicExtend> logic) {
  if (logic && std::find(logics.begin(), logics.end(), logic) == logics.end())
    logics.push_back(std::move(logic));
}

void LiveLogics::Remove(ZAVLogicExtend& logic) {
  std::erase_if(logics, [&](const auto& live) { return live.get() == &logic; });
}

ZAVLogicExtend* LiveLogics::Find(std::string_view name) const {
  // Newest first, and a logic's own name counts before those embedded in it, so of two screens
  // with one name the later is found.
  for (auto logic = logics.rbegin(); logic != logics.rend(); ++logic) {
    if ((*logic)->GetLogicName() == name) return logic->get();
    if (ZAVLogicExtend* embedded = (*logic)->FindSubLogicObject(name)) return embedded;
  }
  return nullptr;
}

ZAVLogicExtend* LiveLogics::FindIf(const std::function<bool(ZAVLogicExtend&)>& fits) const {
  const auto search = [&](const auto& self, const auto& from) -> ZAVLogicExtend* {
    for (const auto& logic : from) {
      if (fits(*logic)) return logic.get();
      if (ZAVLogicExtend* embedded = self(self, logic->GetSubLogics())) return embedded;
    }
    return nullptr;
  };
  // Only the outer list is turned round; embedded logics are searched in their own order, after
  // the logic that holds them.
  return search(search, std::vector(logics.rbegin(), logics.rend()));
}

void LiveLogics::ForEach(const std::function<void(const std::shared_ptr<ZAVLogicExtend>&)>& visit) const {
  const auto walk = [&](const auto& self, const std::vector<std::shared_ptr<ZAVLogicExtend>>& some) -> void {
    const auto current = some;  // a copy keeps them alive
    for (const auto& logic : current) {
      // Embedded logics are asked for after the visit, so those that the visit adds are still
      // reached. A screen that it opens is not, as the outer list was copied before.
      visit(logic);
      self(self, logic->GetSubLogics());
    }
  };
  walk(walk, logics);
}

// Opening and closing.

ZAVUILogicExtend* LiveLogics::Open(std::string_view view, std::string_view configuration,
                                   ZAVLogicExtend* parent) {
  const auto* over = parent ? dynamic_cast<ZAVUILogicExtend*>(parent->GetRootLogic()) : nullptr;
  if (over && over->GetWaitForDestroy()) {  // nobody would ever close it
    WriteLog(fmt::format("{} has closed, so {} doesn't open over it", over->GetLogicName(), view));
    return nullptr;
  }
  const NodeConfig* config = Library<Layouts>().FindView(view, configuration);
  if (!config) {
    WriteLog(fmt::format("there is no view {} in the layout {}", view, configuration));
    return nullptr;
  }
  const std::shared_ptr<ZAVUILogicExtend> screen = LayoutBuilder::BuildLogic(*config, Stage::size);
  if (!screen) return nullptr;
  screen->viewName = view;
  screen->layoutName = configuration;

  // A screen over a pop-up or the overlay belongs to no other screen, as its parent does.
  Stage& stage = The<Stage>();
  // The layer of the parent's view decides: over a window the new view joins the windows, over a
  // pop-up or the overlay it joins the pop-ups.
  const CZAVNode* layer = over ? over->GetView()->GetParent() : nullptr;
  const bool belongsToNoScreen = layer == &stage.Popups() || layer == &stage.Overlay();
  (belongsToNoScreen ? stage.Popups() : stage.Windows()).AddChild(screen->GetViewPtr());
  logics.push_back(screen);
  if (over) The<OpenedOver>().Add(*screen, *over);
  // The view must hang in its layer and the logic be listed by now, since Front() looks at both.
  TellNewFront(false);
  The<MusicDelegate>().delegate->OnOpenLogic(*screen);
  LayoutBuilder::Initialize(*screen);
  return screen.get();
}

void LiveLogics::Close(ZAVLogicExtend& logic) {
  if (logic.GetWaitForDestroy()) return;
  // The list may hold the last reference, so this one keeps the logic usable for the steps after
  // its removal.
  The<Afterlife>().Keep(logic.shared_from_this());
  // Asked before Forget drops the logic from these records.
  const auto above = The<OpenedOver>().Above(logic);
  if (ZAVLogicExtend* parent = logic.GetParentLogic())
    parent->RemoveSubLogic(logic);
  else
    Remove(logic);
  logic.Destroy();
  if (auto* screen = dynamic_cast<ZAVUILogicExtend*>(&logic); screen && screen->GetView())
    screen->GetView()->RemoveFromParent();
  The<MusicDelegate>().delegate->OnCloseLogic(logic);
  The<OpenedOver>().Forget(logic);
  // Each closes what lies over it in turn. With B over A and C over B, closing B closes C too, and
  // A comes to the front.
  for (const auto& opened : above) Close(*opened);
  TellNewFront(true);
}

void LiveLogics::ReplaceScene(std::string_view view, std::string_view configuration) {
  // Close changes the list, so the loop goes over a copy. Pop-ups stay unless they were opened
  // over a window that closes here.
  const auto current = logics;
  for (auto logic = current.rbegin(); logic != current.rend(); ++logic) {
    const auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic->get());
    if (screen && screen->GetView() && screen->GetView()->GetParent() == &The<Stage>().Windows())
      Close(**logic);
  }
  Open(view, configuration, nullptr);
}

ZAVUILogicExtend* LiveLogics::Front() const {
  const CZAVNode* const popups = &The<Stage>().Popups();
  const CZAVNode* const windows = &The<Stage>().Windows();
  // Layers count before opening order: a pop-up stays in front of a window opened after it.
  for (const CZAVNode* layer : {popups, windows})
    for (auto logic = logics.rbegin(); logic != logics.rend(); ++logic) {
      auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic->get());
      if (screen && screen->GetView() && screen->GetView()->GetParent() == layer &&
          !LetsTouchesThrough(*screen))
        return screen;
    }
  return nullptr;
}

void LiveLogics::TellNewFront(bool closed) {
  ZAVUILogicExtend* front = Front();
  const auto before = lastFront.lock();
  // Opening a screen that lets touches through ends here, as the front stays the same.
  if (front == before.get()) return;
  lastFront = front ? front->weak_from_this() : std::weak_ptr<ZAVLogicExtend>();
  // Sent only when a screen opens over the former front; one that closes gets no such event.
  if (!closed && before)
    ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_dlg_deactive", before->GetLogicName());
  if (!closed || !front) return;
  // The closing screen may open another one in its place. That one is in front by now, and nothing has become
  // active again.
  The<EventQueue>().Post([this, weak = lastFront] {
    // By its turn in the queue the screen may be gone or covered, so both are checked again.
    const auto again = weak.lock();
    if (again && again.get() == Front())
      ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_dlg_enactive", again->GetLogicName());
  });
}
