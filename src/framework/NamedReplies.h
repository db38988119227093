#pragma once

#include <cstddef>
#include <initializer_list>
#include <string_view>
#include <utility>

/// Tells replies from pushes that share their id. When another player asks for this one's friendship, or
/// somebody else lets an applicant into the family, the server says so under the id of the request with which
/// this player does the same. Only a reply repeats the name that her own request carried.
namespace NamedReplies {

/// Such messages by their id, with the bytes that come before the name in the request as in the reply:
///
///     const NamedReplies::Messages friendship{{1135, 0}};
///
/// The lists are complete before the program starts.
struct Messages {
  Messages(std::initializer_list<std::pair<const int, std::size_t>> bytesBeforeName);
};
/// The name in the body of such a message, with its length; nothing in any other.
std::string_view NameIn(int messageId, std::string_view body);

}  // namespace NamedReplies
