/*
 * Looks up by message id how many bytes come before the name, and gives the rest of the body as a
 * view that lives no longer than the body.
 */
#include "framework/NamedReplies.h"

#include <algorithm>
#include <map>

namespace {
// Made at first use, so Messages objects in other files can register before the program starts, in
// whatever order they are built.
std::map<int, std::size_t>& BytesBeforeName() {
  static std::map<int, std::size_t> byMessage;
  return byMessage;
}
}  // namespace

NamedReplies::Messages::Messages(std::initializer_list<std::pair<const int, std::size_t>> bytesBeforeName) {
  BytesBeforeName().insert(bytesBeforeName);
}

std::string_view NamedReplies::NameIn(int messageId, std::string_view body) {
  const auto named = BytesBeforeName().find(messageId);
  if (named == BytesBeforeName().end()) return {};
  // A body shorter than the offset gives an empty name; without the limit substr would throw.
  return body.substr(std::min(named->second, body.size()));
}
