#include "framework/EventDelivery.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <typeinfo>
#include <utility>
#include <vector>

#include "engine/base/Log.h"
#include "engine/nodes/CZAVBtn.h"
#include "framework/LogicManager.h"
#include "framework/Need.h"
#include "framework/NodeMessages.h"
#include "framework/StateChanges.h"
#include "framework/TouchDispatcher.h"
#include "framework/WaysOut.h"

namespace {

/// All that a logic has for an event: what hears it from anywhere, and what waits for its own reply.
std::vector<HandlerTable::HandlerPtr> HandlersOf(const ZAVLogicExtend& logic, const Event& event) {
  std::vector<HandlerTable::HandlerPtr> handlers;
  const auto add = [&](MessageKind kind) {
    if (auto handler = logic.GetHandlers().Find(kind, event.name)) handlers.push_back(std::move(handler));
  };
  if (event.kind != MFT_OwnReply) add(event.kind);
  if (event.pack && logic.HasAsked(event.pack->asker)) add(MFT_OwnReply);
  return handlers;
}

/// What changes the state models does so before the first screen looks, and who has asked hears it.
void ReadAtOnce(Event& event, const std::optional<AskedRequest>& request) {
  try {
    ReadOnArrival::Read(event.name, *event.pack);
    if (request && request->hear && event.pack->GetErrCode() == 0) request->hear(*event.pack);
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

/// Whether a listener around the node has taken what happened, the nearest first.
bool TellListeners(CZAVNode& node, NodeEvent happened, const Touch& touch) {
  for (const CZAVNode* above = &node; above; above = above->GetParent())
    // The handler may end what lies above, and the listener itself.
    if (NodeListener* listener = above->GetListener();
        listener && listener->OnNodeEvent(happened, node, touch))
      return true;
  return false;
}

void PlaySoundOf(const CZAVNode& node) {
  ZAVMusicDelegateExtend& sounds = *The<MusicDelegate>().delegate;
  const auto* button = dynamic_cast<const CZAVBtn*>(&node);
  if (button && button->GetLook() == CZAVBtn::Look::Tab)
    sounds.OnTabBtnClick(node.GetNodeName());
  else if (node.IsTappable())
    sounds.OnBtnClick(node.GetNodeName());
}

/// No screen has taken the tap.
void FollowUnheardTap(const CZAVNode& node) {
  const CZAVNode* ground = &node;
  while (ground && !ground->GetListener()) ground = ground->GetParent();
  auto* const screen = ground ? dynamic_cast<ZAVUILogicExtend*>(ground->GetListener()) : nullptr;
  if (!screen) return;
  // A screen always has a way out, whether or not it thought of one.
  if (IsWayOut(node.GetNodeName())) return ZAVLogicUtil::CloseLogic(screen->GetRootLogic());
  const bool isButton = typeid(node) == typeid(CZAVBtn) && !node.GetShownText().empty();
  if (isButton && !TouchDispatcher::IsHeard(node))
    WriteLog(fmt::format("nothing in {} hears a tap on {}", screen->GetLogicName(), node.GetNodeName()));
}

void DeliverNodeEvent(NodeEvent happened, CZAVNode& node, const Touch& touch) {
  bool isTaken = TellListeners(node, happened, touch);
  // A sliding finger is told to the nearest node upwards that listens.
  if (happened == NodeEvent::Move)
    for (CZAVNode* above = node.GetParent(); above && !isTaken; above = above->GetParent())
      isTaken = TellListeners(*above, happened, touch);
  if (happened == NodeEvent::ClickDown && isTaken) node.OnTouchDownHeard();
  if (happened != NodeEvent::Click) return;
  PlaySoundOf(node);
  if (!isTaken) FollowUnheardTap(node);
  if (node.IsTappable() || isTaken)
    ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_btn_click", node.GetNodeName());
}

/// What a reply has answered; nothing for a push.
std::optional<AskedRequest> EndRequest(const Event& event) {
  const int id = std::atoi(event.name.c_str());
  ZAVByteArray& reply = *event.pack;
  const std::string_view pack = reply.GetPack();
  const std::string_view body = pack.substr(std::min(pack.size(), ZAVByteArray::firstBodyByte - 1));
  if (!The<ReplyWait>().IsReply(id, body)) return {};
  std::optional<AskedRequest> request = The<ReplyWait>().TakeAnswered(id);
  if (!request) return {};
  reply.asker = request->asker.hearer;
  const bool isRefused = reply.GetErrCode() != 0;
  if (isRefused && request->isRepeat) reply.refusalShown = true;
  if (isRefused && request->hasSpinner && !IsHeard(event)) Refusals::Tell(reply);
  if (request->undo && (isRefused || !IsHeard(event))) std::exchange(request->undo, nullptr)();
  return request;
}

}  // namespace

void EventDelivery::TellUnanswered(const AskedRequest& request) {
  const auto none = std::make_shared<ZAVByteArray>();
  none->id = std::to_string(request.messageId);
  none->errorCode = Refusals::noAnswer;
  none->refusalShown = true;
  none->asker = request.asker.hearer;
  Event event{.kind = MFT_OwnReply, .name = none->id, .pack = none};
  if (request.undo) request.undo();
  The<LiveLogics>().ForEach([&](const auto& logic) {
    // Every screen that would hear a refusal hears this, whoever has asked. The session knows better.
    const bool isScreen = dynamic_cast<const ZAVUILogicExtend*>(logic.get()) != nullptr;
    event.kind = isScreen ? MFT_SocketEventReceived : MFT_OwnReply;
    DeliverTo(logic, event);
  });
  The<StateChanges>().Tell();
}

void EventDelivery::Deliver(Event& event) {
  if (const auto happened = NodeMessages::NodeEventOf(event.kind)) {
    if (const NodePtr node = event.node.lock()) DeliverNodeEvent(*happened, *node, event.touch);
    return;
  }
  std::optional<AskedRequest> request;
  if (event.kind == MFT_SocketEventReceived) {
    request = EndRequest(event);
    const int code = event.pack->GetErrCode();
    // She has read it, and it changes nothing.
    if (request && request->isRepeat && code != 0 && !The<Refusals>().IsReason(code)) return;
    if (code == 0) The<ToldMessages>().insert(std::atoi(event.name.c_str()));
    ReadAtOnce(event, request);
  }
  const auto notFor = request && request->isReplaced ? request->asker.screen.lock() : nullptr;
  const auto deliver = [&] {
    The<LiveLogics>().ForEach([&](const auto& logic) {
      if (logic != notFor) DeliverTo(logic, event);
    });
  };
  // What its answer leads to is asked for once more as well.
  request && request->isRepeat ? The<ReplyWait>().Repeat(deliver) : deliver();
  if (event.name != "msg_btn_click") The<StateChanges>().Tell();  // what a tap does has events of its own
  if (request && request->undo && event.pack->decoded.empty()) request->undo();  // too damaged to be read
}
