#include "framework/NamedReplies.h"

std::string_view NamedReplies::NameIn(int messageId, std::string_view body) {
  constexpr int friendship = 1135, application = 1354;
  if (messageId == application && !body.empty()) return body.substr(1);  // behind yes or no
  return messageId == friendship ? body : std::string_view();
}

bool NamedReplies::TakeReply(int messageId, std::string_view body) {
  const std::string_view name = NameIn(messageId, body);
  const auto waiting = sent.find(messageId);
  const bool isAwaited = waiting != sent.end() && !waiting->second.empty();
  if (!name.empty() && !(isAwaited && name.starts_with(waiting->second.front()))) return false;
  if (isAwaited) waiting->second.pop_front();
  return true;
}
