#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "net/Request.h"

struct YRChatModel;

/// What goes to the chat server. A line to the whole world is in `util/server/Requests.h`.
namespace YRBridge {

/// A request to the chat server, otherwise like any `Request`. While that server is away nobody waits for its
/// answer: the time-out of the spinner would end the whole game's connection.
template <int messageId, class... Fields>
struct ChatRequest {
  static constexpr int id = messageId;

  template <class... Values>
    requires(sizeof...(Values) == sizeof...(Fields))
  void operator()(const Values&... values) const {
    ZAVByteArray pack = ZAVPacketBuffer::CreatePacket(static_cast<std::int16_t>(messageId));
    (wire::Write(pack, static_cast<Fields>(values)), ...);
    The<ZAVSockets>().SendToChatServer(std::move(pack));
  }
};

/// Tells the chat server who speaks, as the player is at this moment.
void SendLoginToChatServerMessage_500();

/// A whisper: to whom, and what.
inline constexpr ChatRequest<502, std::string_view, std::string_view> SendWhisper_502;
/// The same in one text, "@Lady Wen:Good evening". Any other text is not sent.
void SendWhisperMessage(std::string_view text);
inline constexpr ChatRequest<503, std::string_view> SendFamilyMessage_503;

/// Who is the player with that name? Asked before the first whisper.
inline constexpr ChatRequest<505, std::string_view> SendWhisperPartnerQuery_505;

struct WhisperPartner_505 {
  std::uint8_t sex;
  std::string iconID;  // the head
  std::uint8_t vipLevel;
  std::uint8_t rank;  // official rank
  std::string roleNameReceiver;
  std::int32_t roleId_receiver;
  std::uint8_t campId_receiver;
  std::int32_t meili_receiver;  // charm
  std::uint8_t roleType_receiver;
  std::int16_t bubble_id;
};
/// The empty first line of the conversation, which shows the partner.
std::shared_ptr<const YRChatModel> MakeFirstWhisper(const WhisperPartner_505& partner);

}  // namespace YRBridge
