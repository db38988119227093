#include "framework/EventDelivery.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Log.h"
#include "engine/nodes/CZAVBtn.h"
#include "framework/LogicManager.h"
#include "framework/NamedReplies.h"

namespace {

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

/// What changes the state models does so before the first screen looks.
void ReadAtOnce(Event& event) {
  try {
    ReadOnArrival::Read(event.name, *event.pack);
  } catch (const ReadPastEnd&) {
    WriteLog(fmt::format("message {} ended too early", event.name));
  }
}

bool IsHeard(const Event& event) {
  bool isHeard = false;
  The<LiveLogics>().ForEach([&](const auto& logic) {
    isHeard |= !logic->GetWaitForDestroy() && !HandlersOf(*logic, event).empty();
  });
  return isHeard;
}

void DeliverTo(const std::shared_ptr<ZAVLogicExtend>& logic, Event& event) {
  for (const auto& handler : HandlersOf(*logic, event)) {
    if (logic->GetWaitForDestroy()) return;
    try {
      (*handler)(event);
    } catch (const ReadPastEnd&) {
      WriteLog(fmt::format("message {} ended too early for {}", event.name, logic->GetLogicName()));
    }
  }
}

void DeliverNodeEvent(Event& event, CZAVNode& node) {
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

/// Ends what a request has begun here. Gives what is still to be undone when nobody can read the reply.
std::function<void()> EndRequest(const Event& event) {
  const int id = std::atoi(event.name.c_str());
  ZAVByteArray& reply = *event.pack;
  const std::string_view pack = reply.GetPack();
  const std::string_view body = pack.substr(std::min(pack.size(), ZAVByteArray::firstBodyByte - 1));
  if (!The<NamedReplies>().TakeReply(id, body)) return {};
  const bool isAwaited = The<ReplyWait>().OnReply(id);
  reply.asker = The<ReplyWait>().TakeAsker(id);
  The<Payments>().Settle(id);
  if (isAwaited && reply.GetErrCode() != 0 && !IsHeard(event)) Refusals::Tell(reply);
  std::function<void()> undo = The<Refusals>().TakeUndo(event.name);
  if (undo && (reply.GetErrCode() != 0 || !IsHeard(event))) std::exchange(undo, nullptr)();
  return undo;
}

}  // namespace

void EventDelivery::Deliver(Event& event) {
  if (const NodePtr node = event.node.lock()) return DeliverNodeEvent(event, *node);
  if (event.kind <= MFT_UnFocus || event.kind == MFT_SWFStop) return;  // the node is gone
  std::function<void()> undo;
  if (event.kind == MFT_SocketEventReceived) {
    undo = EndRequest(event);
    ReadAtOnce(event);
  }
  The<LiveLogics>().ForEach([&](const auto& logic) { DeliverTo(logic, event); });
  if (undo && event.pack->decoded.empty()) undo();  // it was too damaged to be read
}
