/*
 * Queues what happens and delivers it in order. The ZAVAppUtil helpers fill in an Event of the
 * right kind and push it; no handler runs until Dispatch takes events from the front. What a
 * handler adds goes to the back and is still reached by the same Dispatch, up to its limit. An
 * event with a `call` runs that, the others go to `deliver`.
 */
#include "platform/Events.h"

#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

void EventQueue::Post(std::function<void()> call) {
  Event event{};
  event.kind = MFT_UserDefined;
  event.call = std::move(call);
  waiting.push_back(std::move(event));
}

void EventQueue::Dispatch() {
  // Two screens that answer each other for ever must not hold the frame; the rest waits for the next one.
  constexpr int mostInOneGo = 10000;
  for (int count = 0; count < mostInOneGo && !waiting.empty(); ++count) {
    Event event = std::move(waiting.front());
    // Taken off before it runs, so a handler that calls Dispatch itself goes on with the next
    // event and does not meet this one again.
    waiting.pop_front();
    if (event.call)
      event.call();
    else if (deliver)
      deliver(event);
  }
}

namespace ZAVAppUtil {

void CreateAndSendUserDefinedEvent(std::string_view name, std::any payload) {
  Event event{};
  event.kind = MFT_UserDefined;
  event.name = name;
  event.payload = std::move(payload);
  The<EventQueue>().Push(std::move(event));
}

void PushCustomEvent(std::string_view name, std::any payload) {
  CreateAndSendUserDefinedEvent(name, std::move(payload));
}

void PushSocketEvent(std::string_view messageId, std::shared_ptr<ZAVByteArray> pack) {
  Event event{};
  event.kind = MFT_SocketEventReceived;
  event.name = messageId;
  event.pack = std::move(pack);
  The<EventQueue>().Push(std::move(event));
}

void PushResultEvent(MessageKind kind, std::string_view name, std::string result) {
  Event event{};
  event.kind = kind;
  event.name = name;
  event.text = std::move(result);
  The<EventQueue>().Push(std::move(event));
}

void DispatchEventNow() { The<EventQueue>().Dispatch(); }

std::int64_t GetTick() { return The<Clock>().Now(); }

}  // namespace ZAVAppUtil
