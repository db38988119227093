#include "framework/LogicManager.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/base/Afterlife.h"
#include "engine/base/Log.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/Stage.h"
#include "framework/LayoutBuilder.h"
#include "framework/OpenedOver.h"
#include "platform/layout/Layouts.h"

namespace {

/// Whether a screen leaves the touches that it has no use for to the one below: overlays, guides.
bool LetsTouchesThrough(const ZAVUILogicExtend& screen) { return !screen.GetView()->GetIsRespondTouch(); }

template <class Visit>
void ForEachLogic(const std::vector<std::shared_ptr<ZAVLogicExtend>>& logics, const Visit& visit) {
  // A handler may open and close screens, so the walk goes over a copy that keeps them alive.
  const auto current = logics;
  for (const auto& logic : current) {
    visit(logic);
    ForEachLogic(logic->GetSubLogics(), visit);
  }
}

/// All that a logic has for an event: what hears it from anywhere, what waits for its own reply, what draws.
std::vector<HandlerTable::HandlerPtr> HandlersOf(const ZAVLogicExtend& logic, const Event& event) {
  std::vector<HandlerTable::HandlerPtr> handlers;
  const auto add = [&](MessageKind kind) {
    if (auto handler = logic.GetHandlers().Find(kind, event.name)) handlers.push_back(std::move(handler));
  };
  add(event.kind);
  if (event.kind == MFT_UserDefined) add(MFT_Followed);
  if (event.pack && logic.HasAsked(event.pack->asker)) add(MFT_OwnReply);
  return handlers;
}

}  // namespace

LiveLogics::LiveLogics() {
  The<EventQueue>().deliver = [this](Event& event) { Deliver(event); };
}

void LiveLogics::Add(std::shared_ptr<ZAVLogicExtend> logic) {
  if (logic && std::find(logics.begin(), logics.end(), logic) == logics.end())
    logics.push_back(std::move(logic));
}

void LiveLogics::Remove(ZAVLogicExtend& logic) {
  std::erase_if(logics, [&](const auto& live) { return live.get() == &logic; });
}

ZAVLogicExtend* LiveLogics::Find(std::string_view name) const {
  for (auto logic = logics.rbegin(); logic != logics.rend(); ++logic) {
    if ((*logic)->GetLogicName() == name) return logic->get();
    if (ZAVLogicExtend* embedded = (*logic)->FindSubLogicObject(name)) return embedded;
  }
  return nullptr;
}

// Opening and closing.

ZAVUILogicExtend* LiveLogics::Open(std::string_view view, std::string_view configuration,
                                   ZAVLogicExtend* parent, OpenLogicType type) {
  const NodeConfig* config = Library<Layouts>().FindView(view, configuration);
  if (!config) {
    WriteLog(fmt::format("there is no view {} in the layout {}", view, configuration));
    return nullptr;
  }
  const std::shared_ptr<ZAVUILogicExtend> screen = LayoutBuilder::BuildLogic(*config, Stage::size);
  if (!screen) return nullptr;
  screen->viewName = view;
  screen->layoutName = configuration;

  // What is opened over a pop-up or the overlay belongs to no screen, as its parent.
  Stage& stage = The<Stage>();
  const auto* over = parent ? dynamic_cast<ZAVUILogicExtend*>(parent->GetRootLogic()) : nullptr;
  const CZAVNode* layer = over ? over->GetView()->GetParent() : nullptr;
  const bool belongsToNoScreen = layer == &stage.Popups() || layer == &stage.Overlay();
  (belongsToNoScreen ? stage.Popups() : stage.Windows()).AddChild(screen->GetViewPtr());
  logics.push_back(screen);
  if (over && !over->GetWaitForDestroy()) The<OpenedOver>().Add(*screen, *over);
  if (type == OLT_Scale) LayoutBuilder::GrowIn(*screen);
  TellNewFront(false);
  The<MusicDelegate>().delegate->OnOpenLogic(*screen);
  LayoutBuilder::Initialize(*screen);
  return screen.get();
}

void LiveLogics::Close(ZAVLogicExtend& logic) {
  if (logic.GetWaitForDestroy()) return;
  The<Afterlife>().Keep(logic.shared_from_this());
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
  for (const auto& opened : above) Close(*opened);
  TellNewFront(true);
}

void LiveLogics::ReplaceScene(std::string_view view, std::string_view configuration) {
  const auto current = logics;
  for (auto logic = current.rbegin(); logic != current.rend(); ++logic) {
    const auto* screen = dynamic_cast<ZAVUILogicExtend*>(logic->get());
    if (screen && screen->GetView() && screen->GetView()->GetParent() == &The<Stage>().Windows())
      Close(**logic);
  }
  Open(view, configuration, nullptr, OLT_Common);
}

ZAVLogicExtend* LiveLogics::FindIf(const std::function<bool(ZAVLogicExtend&)>& fits) const {
  const auto search = [&](const auto& self, const auto& from) -> ZAVLogicExtend* {
    for (const auto& logic : from) {
      if (fits(*logic)) return logic.get();
      if (ZAVLogicExtend* embedded = self(self, logic->GetSubLogics())) return embedded;
    }
    return nullptr;
  };
  return search(search, std::vector(logics.rbegin(), logics.rend()));
}

ZAVUILogicExtend* LiveLogics::Front() const {
  const CZAVNode* const popups = &The<Stage>().Popups();
  const CZAVNode* const windows = &The<Stage>().Windows();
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
  if (front == before.get()) return;
  lastFront = front ? front->weak_from_this() : std::weak_ptr<ZAVLogicExtend>();
  if (!closed && before)
    ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_dlg_deactive", before->GetLogicName());
  if (!closed || !front) return;
  // What the closing screen opens in its place is in front by then, and nothing has become active again.
  The<EventQueue>().Post([this, weak = lastFront] {
    const auto again = weak.lock();
    if (again && again.get() == Front())
      ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_dlg_enactive", again->GetLogicName());
  });
}

// Events.

void LiveLogics::Deliver(Event& event) {
  if (const NodePtr node = event.node.lock()) return DeliverNodeEvent(event, *node);
  if (event.kind <= MFT_UnFocus || event.kind == MFT_SWFStop) return;  // the node is gone
  std::function<void()> undo;
  if (event.kind == MFT_SocketEventReceived) {
    const int id = std::atoi(event.name.c_str());
    const bool isAwaited = The<ReplyWait>().OnReply(id);
    event.pack->asker = The<ReplyWait>().TakeAsker(id);
    The<Payments>().Settle(id);
    if (isAwaited && event.pack->GetErrCode() != 0 && !IsHeard(event)) Refusals::Tell(*event.pack);
    undo = The<Refusals>().TakeUndo(event.name);
    if (undo && (event.pack->GetErrCode() != 0 || !IsHeard(event))) std::exchange(undo, nullptr)();
    ReadAtOnce(event);
  }
  ForEachLogic(logics, [&](const auto& logic) { DeliverTo(logic, event); });
  if (undo && event.pack->decoded.empty()) undo();  // it was too damaged to be read
}

/// What changes the state models does so before the first screen looks.
void LiveLogics::ReadAtOnce(Event& event) {
  try {
    ReadOnArrival::Read(event.name, *event.pack);
  } catch (const ReadPastEnd&) {
    WriteLog(fmt::format("message {} ended too early", event.name));
  }
}

bool LiveLogics::IsHeard(const Event& event) const {
  bool isHeard = false;
  ForEachLogic(logics, [&](const auto& logic) {
    isHeard |= !logic->GetWaitForDestroy() && !HandlersOf(*logic, event).empty();
  });
  return isHeard;
}

void LiveLogics::DeliverTo(const std::shared_ptr<ZAVLogicExtend>& logic, Event& event) {
  for (const auto& handler : HandlersOf(*logic, event)) {
    if (logic->GetWaitForDestroy()) return;
    try {
      (*handler)(event);
    } catch (const ReadPastEnd&) {
      WriteLog(fmt::format("message {} ended too early for {}", event.name, logic->GetLogicName()));
    }
  }
}

void LiveLogics::DeliverNodeEvent(Event& event, CZAVNode& node) {
  constexpr auto nodeEventOf = [](MessageKind kind) {
    switch (kind) {
      case MFT_ClickDown:
        return NodeEvent::ClickDown;
      case MFT_ClickUp:
        return NodeEvent::ClickUp;
      case MFT_Move:
        return NodeEvent::Move;
      case MFT_UnFocus:
        return NodeEvent::UnFocus;
      case MFT_SWFStop:
        return NodeEvent::AnimationStopped;
      default:
        return NodeEvent::Click;
    }
  };
  NodeListener* nearest = nullptr;
  const auto tell = [&](CZAVNode& heard) {
    for (const CZAVNode* above = &heard; above; above = above->GetParent()) {
      NodeListener* listener = above->GetListener();
      if (!listener) continue;
      if (!nearest) nearest = listener;
      // The handler may end what lies above, and the listener itself.
      if (listener->OnNodeEvent(nodeEventOf(event.kind), heard, event.touch)) return true;
    }
    return false;
  };
  bool taken = tell(node);
  // A sliding finger is told to the nearest node upwards that listens.
  if (event.kind == MFT_Move)
    for (CZAVNode* above = node.GetParent(); above && !taken; above = above->GetParent())
      taken = tell(*above);
  if (event.kind == MFT_ClickDown && taken) node.OnTouchDownHeard();
  if (event.kind != MFT_Click) return;

  const std::string& name = node.GetNodeName();
  ZAVMusicDelegateExtend& sounds = *The<MusicDelegate>().delegate;
  const auto* button = dynamic_cast<const CZAVBtn*>(&node);
  if (button && button->GetLook() == CZAVBtn::Look::Tab)
    sounds.OnTabBtnClick(name);
  else if (node.IsTappable())
    sounds.OnBtnClick(name);
  // A screen always has a way out, whether or not it thought of one.
  const bool isWayOut =
      name == "btn_close" || name == "btnClose" || name == "btn_quit" || name == "btn_return";
  if (!taken && isWayOut)
    if (auto* screen = dynamic_cast<ZAVUILogicExtend*>(nearest))
      ZAVLogicUtil::CloseLogic(screen->GetRootLogic());
  if (node.IsTappable() || taken) ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_btn_click", name);
}

// The names by which the game reaches them.

namespace LogicManager {

ZAVLogicExtend* FindLogic(std::string_view name) { return The<LiveLogics>().Find(name); }
std::size_t GetLogicsCount() { return The<LiveLogics>().All().size(); }

ZAVLogicExtend* GetLogicByIndex(std::size_t index) {
  const auto& all = The<LiveLogics>().All();
  return index < all.size() ? all[index].get() : nullptr;
}

void AddLogic(std::shared_ptr<ZAVLogicExtend> logic) { The<LiveLogics>().Add(std::move(logic)); }
void RemoveLogic(ZAVLogicExtend& logic) { The<LiveLogics>().Remove(logic); }

void SetAllLogicsRespondTouch(bool respond) {
  ForEachLogic(The<LiveLogics>().All(),
               [&](const auto& logic) { logic->SetTouchLocks(logic->GetTouchLocks() + (respond ? -1 : 1)); });
}

}  // namespace LogicManager

namespace ZAVLogicUtil {

ZAVUILogicExtend* OpenLogic(const YRDefine::View& view, ZAVLogicExtend* parent, OpenLogicType type) {
  return The<LiveLogics>().Open(view, view.layout, parent, type);
}

void CloseLogic(ZAVLogicExtend* logic) {
  if (!logic || logic->GetWaitForDestroy()) return;
  logic->SetLeaving();
  The<EventQueue>().Post([weak = logic->weak_from_this()] {
    if (const auto live = weak.lock()) The<LiveLogics>().Close(*live);
  });
}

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
  The<EventQueue>().Post([name = std::string(view), layout = std::string(view.layout)] {
    The<LiveLogics>().ReplaceScene(name, layout);
  });
}

}  // namespace SceneManager
