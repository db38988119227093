/*
 * Sorts messages by their number: those from 1004 to 2999 wait in a list, and the others are
 * posted at once.
 */
#include "net/Arrivals.h"

#include <cstdlib>
#include <string>
#include <utility>

#include "platform/bytes/ZAVByteArray.h"
#include "platform/Events.h"

namespace {

constexpr int login = 1000, entry = 1003, firstReply = 1004, firstPush = 3000;

void PostMessage(std::shared_ptr<ZAVByteArray> message) {
  // The id is read before the move. Within one call the order of arguments is not fixed, and the
  // pointer could already be empty.
  const std::string id = message->GetID();
  ZAVAppUtil::PushSocketEvent(id, std::move(message));
}

}  // namespace

void Arrivals::Add(std::shared_ptr<ZAVByteArray> message) {
  const int id = std::atoi(message->GetID().c_str());
  if (id >= firstReply && id < firstPush) return replies.push_back(std::move(message));
  // The login empties the state models: nothing changes its side.
  if (id == login || id == entry) EndPoll();
  PostMessage(std::move(message));
}

void Arrivals::EndPoll() {
  // The list is emptied before the first post, so a reply added meanwhile would not disturb the
  // loop.
  for (auto& reply : std::exchange(replies, {})) PostMessage(std::move(reply));
}
