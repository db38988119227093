#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// How others see the player: name, signature, chat bubble and titles.
namespace YRBridge {

/// Changes the signature.
inline constexpr Request<1010, std::string_view> SendMessage_1010;
struct Message_1010 {
  std::string signature;  // as the server has kept it
};
void Receive(ZAVByteArray& pack, Message_1010& reply);

/// Changes the role name with a rename item. The reply is the new name.
inline constexpr Request<1012, std::string_view, std::int16_t> SendMessage_1012;
struct Message_1012 {
  std::string name;
};

/// Chooses a chat bubble.
inline constexpr Request<1018, std::int16_t> SendMessage_1018;
struct Message_1018 {
  std::int16_t bubble_id;
};

// Wears a title, or none for "" and 0.
inline constexpr Request<1013, std::string_view> SendMessage_1013;
inline constexpr Request<1014, std::int16_t> SendMessage_1014;  // a special one

/// The normal titles.
inline constexpr Request<1015> SendMessage_1015;
struct NormalTitle {
  std::string title;
  std::string name;
  std::uint8_t guanpin;  // official rank
};
struct Message_1015 {
  Counted<std::int32_t, NormalTitle> datas;
};
/// Gives one of them up.
inline constexpr Request<1017, std::string_view> SendMessage_1017;

/// The special titles.
inline constexpr Request<1016> SendMessage_1016;
struct SpecialTitle {
  std::int16_t id;
  std::int32_t over_time;  // server seconds
};
struct Message_1016 {
  Counted<std::int32_t, SpecialTitle> datas;
};

}  // namespace YRBridge
