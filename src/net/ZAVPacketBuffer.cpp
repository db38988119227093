/*
 * Turns the byte stream of a connection into queued socket events, and begins outgoing messages.
 * ParsePackets first drops what is left of an oversized message, then TakeFrames cuts whole frames
 * from the front and Post queues each; an unfinished rest stays in `received`. Bytes must
 * therefore come in stream order.
 */
#include "net/ZAVPacketBuffer.h"

#include <fmt/format.h>

#include <algorithm>
#include <memory>
#include <string>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/Events.h"

ZAVByteArray ZAVPacketBuffer::CreatePacket(std::int16_t id, std::int16_t peer) {
  ZAVByteArray pack(ENDIAN);
  pack.Write(std::int32_t{0});  // the length is known when the message is sent
  pack.Write(id);
  pack.Write(peer);
  return pack;
}

bool ZAVPacketBuffer::ParsePackets(std::string_view bytes) {
  const std::size_t skipped = std::min(toSkip, bytes.size());
  toSkip -= skipped;
  bytes.remove_prefix(skipped);

  if (received.empty()) {  // most reads hold whole messages, which are cut out where they lie
    const bool sound = TakeFrames(bytes);
    received = bytes;
    return sound;
  }
  received += bytes;
  std::string_view rest = received;
  const bool sound = TakeFrames(rest);
  // `rest` is a view into `received`, so a new string is built before the old one is replaced.
  // When nothing was cut off, the copy is spared.
  if (rest.size() < received.size()) received = std::string(rest);
  return sound;
}

bool ZAVPacketBuffer::TakeFrames(std::string_view& bytes) {
  while (bytes.size() >= HEAD_LEN_RECEIVE) {
    const auto announced = ZAVByteArray::FromBigEndian<std::int32_t>(bytes.data());
    // The length counts the whole header of 11 bytes, its own four included. It is checked while
    // still signed, since a negative one would become huge as a size_t.
    if (announced < static_cast<std::int32_t>(HEAD_LEN_RECEIVE)) {
      WriteLog(fmt::format("packet of length {} cannot be, the connection is given up", announced));
      return false;
    }
    const auto length = static_cast<std::size_t>(announced);
    if (length - HEAD_LEN_RECEIVE > PACKET_MAX_LEN) {
      WriteLog(fmt::format("packet is too large, skipped, len: {}", length));
      const std::size_t here = std::min(length, bytes.size());
      // Anything left to skip means that `bytes` is used up, so the loop ends and the next read
      // goes on skipping.
      toSkip = length - here;
      bytes.remove_prefix(here);
      continue;
    }
    if (bytes.size() < length) {
      WriteLog(fmt::format("received data is not enough, waiting... need {}, get {}", length, bytes.size()));
      break;
    }
    if (length > 1500) WriteLog(fmt::format("packet is larget, len: {}", length));
    Post(bytes.substr(0, length));
    bytes.remove_prefix(length);
  }
  return true;
}

void ZAVPacketBuffer::Post(std::string_view frame) const {
  // The length is cut off first, because it is never encoded and the key starts behind it.
  auto pack = std::make_shared<ZAVByteArray>(ENDIAN, frame.substr(FLAG_LEN));
  if (!key.empty()) pack->Decode(key);
  pack->SetPos(1);
  pack->id = std::to_string(pack->Read<std::int16_t>());
  pack->peer = pack->Read<std::int16_t>();
  pack->errorCode = pack->Read<std::int16_t>();
  pack->compress = pack->Read<std::uint8_t>();
  pack->bodyLen = static_cast<std::int32_t>(frame.size() - HEAD_LEN_RECEIVE);
  pack->packetLen = static_cast<std::int32_t>(frame.size());
  ZAVAppUtil::PushSocketEvent(pack->id, pack);
}
