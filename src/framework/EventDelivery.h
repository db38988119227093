#pragma once

struct AskedRequest;
struct Event;

/// Brings each event to the live logics that hear it.
namespace EventDelivery {

/// What happens on a node goes to the nearest handler around it, a reply to who has asked, all else to every
/// logic that has registered for it.
void Deliver(Event& event);

/// The answer to a request got lost with its connection. The screen that waits for it does what it does when
/// the server refuses; no notice is shown.
void TellUnanswered(const AskedRequest& request);

}  // namespace EventDelivery
