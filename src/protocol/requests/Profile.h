#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// How others see the player: name, signature, chat bubble and titles.
namespace YRBridge {

inline constexpr Request<1010, std::string_view> SendSignature_1010;
struct Signature_1010 {
  std::string signature;  // as the server has kept it
};
void Receive(ZAVByteArray& pack, Signature_1010& reply);

/// Changes the role name with a rename item. The reply is the new name.
inline constexpr Request<1012, std::string_view, std::int16_t> SendRoleName_1012;
struct RoleName_1012 {
  std::string name;
};

inline constexpr Request<1018, std::int16_t> SendChatBubble_1018;
struct ChatBubble_1018 {
  std::int16_t bubble_id;
};

// Wears a title, or none for "" and 0.
inline constexpr Request<1013, std::string_view> SendTitleWear_1013;
inline constexpr Request<1014, std::int16_t> SendSpecialTitleWear_1014;  // a special one

inline constexpr QueryRequest<1015> SendTitlesQuery_1015;
struct NormalTitle {
  std::string title;
  std::string name;
  std::uint8_t guanpin;  // official rank
};
struct Titles_1015 {
  Counted<std::int32_t, NormalTitle> datas;
};
inline constexpr Request<1017, std::string_view> SendTitleEnd_1017;

inline constexpr QueryRequest<1016> SendSpecialTitlesQuery_1016;
struct SpecialTitle {
  std::int16_t id;
  std::int32_t over_time;  // server seconds
};
struct SpecialTitles_1016 {
  Counted<std::int32_t, SpecialTitle> datas;
};

}  // namespace YRBridge
