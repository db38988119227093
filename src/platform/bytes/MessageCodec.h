#pragma once

#include <cstddef>
#include <optional>
#include <span>
#include <string>
#include <string_view>

/// What the servers do to the bytes of a message beyond its fields. Both ends in this program use these
/// functions; a game server with other formats needs other bodies for them and nothing else.
namespace MessageCodec {

/// The session-key transform and its inverse. They keep the number of bytes; an empty key changes nothing.
void Encode(std::span<char> bytes, std::string_view key);
void Decode(std::span<char> bytes, std::string_view key);

/// Puts a player's picture behind the fields of a message.
void Append(std::string& bytes, std::string_view data);

std::string Compress(std::string_view body);
/// Nothing when the data are damaged or would unpack to more than `limit` bytes.
std::optional<std::string> Uncompress(std::string_view packed, std::size_t limit);

}  // namespace MessageCodec
