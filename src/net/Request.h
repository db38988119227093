#pragma once

#include <cstdint>
#include <string_view>
#include <utility>

#include "engine/base/Game.h"
#include "net/ZAVPacketBuffer.h"
#include "net/ZAVSockets.h"
#include "platform/bytes/Wire.h"

/// A request to the game server in one line, with its fields in wire order:
///
///     namespace YRBridge {
///     inline constexpr Request<1132, std::string_view> SendAddDislikeMessage_1132;
///     }
///     YRBridge::SendAddDislikeMessage_1132(roleName);
///
/// Its reply is a plain struct with the fields in wire order, such as `RandomAddFriends_1134`; a list in it
/// is a `Counted<std::int16_t, Row>`, by the type of its count. Whoever hears the reply names the struct.
///
/// Values are converted to the wire's types. A screen that waits for the reply says `Ask(request,
/// values...)`.
template <int messageId, bool changesNothing, class... Fields>
struct AnyRequest {
  static constexpr int id = messageId;
  static constexpr bool isAnsweredInOrder = true;  // the chat server's requests are not

  template <class... Values>
    requires(sizeof...(Values) == sizeof...(Fields))
  void operator()(const Values&... values) const {
    Tagged(0, values...);
  }

  /// With a tag that comes back in the reply, by which a screen knows its own.
  template <class... Values>
    requires(sizeof...(Values) == sizeof...(Fields))
  void Tagged(std::int16_t peer, const Values&... values) const {
    ZAVByteArray pack = ZAVPacketBuffer::CreatePacket(static_cast<std::int16_t>(messageId), peer);
    (wire::Write(pack, static_cast<Fields>(values)), ...);
    The<ZAVSockets>().SendToGameServer(std::move(pack), changesNothing);
  }
};
template <int messageId, class... Fields>
struct Request : AnyRequest<messageId, false, Fields...> {};

/// A request that only asks, or that may be made twice without harm, such as the entry into a hall. When a
/// lost connection takes its answer along, it is asked again after the login.
template <int messageId, class... Fields>
struct QueryRequest : AnyRequest<messageId, true, Fields...> {};

/// A request that costs money. When its answer is lost, the player does not pay twice without knowing it:
/// `framework/ReplyWait.h`.
template <int messageId, class... Fields>
struct PaidRequest : Request<messageId, Fields...> {
  static constexpr bool isPaid = true;
};
