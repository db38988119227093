#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

#include "platform/bytes/ZAVByteArray.h"

/// Gives the game and chat connections their messages: it begins each request with its header, and cuts the
/// stream that comes back into frames, each of which becomes one event named by its message id.
class ZAVPacketBuffer {
 public:
  static constexpr ZAVByteArray::Endian ENDIAN = ZAVByteArray::Endian::Big;
  static constexpr std::size_t PACKET_MAX_LEN = ZAVByteArray::largestBody;  // of a body that is delivered
  static constexpr std::size_t FLAG_LEN = 4;                                // the frame length
  static constexpr std::size_t TYPE_LEN = 2;                                // the message id
  static constexpr std::size_t PEER_LEN = 2;
  static constexpr std::size_t ERRNO_LEN = 2;
  static constexpr std::size_t HEAD_LEN_SEND = FLAG_LEN + TYPE_LEN + PEER_LEN;
  static constexpr std::size_t HEAD_LEN_RECEIVE =
      HEAD_LEN_SEND + ERRNO_LEN + 1;  // 1: is the body compressed?

  /// A request with its header, ready for its fields.
  static ZAVByteArray CreatePacket(std::int16_t id, std::int16_t peer = 0);

  /// With an empty key, messages travel as they are.
  void SetKey(std::string_view sessionKey) { key = sessionKey; }
  std::string_view GetKey() const { return key; }
  void Init() { received.clear(); }

  /// Posts every complete message among the bytes received so far. False when the stream makes no sense any
  /// more: the connection cannot be used further.
  bool ParsePackets(std::string_view bytes);

 private:
  std::string received;    // the beginning of a message whose rest has not come yet
  std::size_t toSkip = 0;  // what is still to come of a message that is too large
  std::string key;

  bool TakeFrames(std::string_view& bytes);
  void Post(std::string_view frame) const;
};
