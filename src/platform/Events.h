#pragma once

#include <any>
#include <cstdint>
#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/nodes/CZAVNode.h"

class ZAVByteArray;

/// The kinds of things that a screen can register a handler for, each by name.
enum MessageKind : std::uint8_t {
  MFT_Click,  // the node's name, or the start of names
  MFT_ClickDown,
  MFT_ClickUp,
  MFT_Move,
  MFT_UnFocus,  // input into a text field ended
  MFT_Shake,
  MFT_SWFStop,  // an animation stopped
  MFT_UserDefined,
  MFT_SocketEventReceived,  // the message id
  MFT_HttpEventReceived,    // the name given with the request; payload: reply text, saved path or "fail"
  MFT_UnzipEventReceived,   // the name given with the unzip; payload: the result or "fail"
  MFT_OwnReply,             // the id of a request that this screen has sent
};

struct Event {
  MessageKind kind;
  std::string name;
  std::any payload;                    // of user-defined events
  std::string text;                    // of finished requests and unzips
  std::shared_ptr<ZAVByteArray> pack;  // of server messages
  std::weak_ptr<CZAVNode> node;        // of node events
  Touch touch;
  std::function<void()> call;  // a step of the framework itself, such as a queued close
};

/// All that happens waits here in one line, so that a text field's "input ended" comes before the click
/// that caused it. The main loop delivers it to every live screen that registered the name.
class EventQueue {
 public:
  void Push(Event event) { waiting.push_back(std::move(event)); }
  /// Runs a step of the framework in its turn among the events.
  void Post(std::function<void()> call);
  /// Delivers all that waits, and what that causes. May be called from within a handler.
  void Dispatch();
  bool IsEmpty() const { return waiting.empty(); }

  /// Who delivers an event to the screens; set by the logic manager.
  std::function<void(Event&)> deliver;

 private:
  std::deque<Event> waiting;
};

namespace ZAVAppUtil {
void CreateAndSendUserDefinedEvent(std::string_view name, std::any payload = {});
void PushCustomEvent(std::string_view name, std::any payload = {});
void PushSocketEvent(std::string_view messageId, std::shared_ptr<ZAVByteArray> pack);
/// Ends an HTTP request or an unzip: each ends in exactly one such event.
void PushResultEvent(MessageKind kind, std::string_view name, std::string result);
void DispatchEventNow();
/// Milliseconds since the program started.
std::int64_t GetTick();
}  // namespace ZAVAppUtil
