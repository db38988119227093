/*
 * Transforms message bytes in place with the session key, and packs or unpacks bodies with zlib.
 */
#include "platform/bytes/MessageCodec.h"

#include <zlib.h>

#include <algorithm>

namespace MessageCodec {

void Encode(std::span<char> bytes, std::string_view key) {
  if (key.empty()) return;
  std::size_t next = 0;
  for (char& byte : bytes) {
    // XOR with the repeated key: with three key bytes, the fourth byte meets key[0] again. A
    // second pass restores the bytes if it starts at the same one, which is why Decode is Encode.
    byte = static_cast<char>(byte ^ key[next]);
    if (++next == key.size()) next = 0;
  }
}

void Decode(std::span<char> bytes, std::string_view key) { Encode(bytes, key); }

void Append(std::string& bytes, std::string_view data) { bytes += data; }

std::string Compress(std::string_view body) {
  uLongf length = compressBound(body.size());
  std::string packed(length, '\0');
  compress(reinterpret_cast<Bytef*>(packed.data()), &length, reinterpret_cast<const Bytef*>(body.data()),
           body.size());
  packed.resize(length);
  return packed;
}

std::optional<std::string> Uncompress(std::string_view packed, std::size_t limit) {
  z_stream stream{};
  constexpr int anyHeader = 32;  // zlib's or gzip's, as the server likes
  if (inflateInit2(&stream, MAX_WBITS + anyHeader) != Z_OK) return std::nullopt;
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
  stream.avail_in = static_cast<uInt>(packed.size());

  std::string body;
  int status = Z_OK;
  while (status == Z_OK && body.size() <= limit) {  // one byte more than the limit shows that it is too much
    const std::size_t before = body.size();
    // While output fills the room, it grows to 4096, 8192, 16384 and so on, but never beyond limit
    // + 1.
    body.resize(std::min(limit + 1, std::max<std::size_t>(before * 2, 4096)));
    stream.next_out = reinterpret_cast<Bytef*>(body.data() + before);
    stream.avail_out = static_cast<uInt>(body.size() - before);
    status = inflate(&stream, Z_NO_FLUSH);
    body.resize(body.size() - stream.avail_out);
  }
  inflateEnd(&stream);
  // Input that is cut short ends the loop with an error status, while a stream may also end
  // properly at limit + 1 bytes, so both are asked.
  if (status != Z_STREAM_END || body.size() > limit) return std::nullopt;
  return body;
}

}  // namespace MessageCodec
