#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Friends, enemies and the black list. People are told by their role names.
namespace YRBridge {

inline constexpr Request<1074, std::string_view> SendFriendLike_1074;
/// Another friendly turn; no screen offers it.
inline constexpr Request<1075, std::string_view> SendFriendTurn_1075;
/// Somebody's signature, and who likes it.
inline constexpr QueryRequest<1076, std::string_view> SendSignatureQuery_1076;
inline constexpr QueryRequest<1077, std::string_view> SendMansionVisit_1077;

/// The player's friends and enemies; they come as pushes before the reply.
inline constexpr QueryRequest<1136> SendQueryFriendsAndEnemiesMessage_1136;

/// Asks somebody to be a friend.
inline constexpr Request<1135, std::string_view> SendAskToAddFriendMessage_1135;
struct AskToAddFriendMessage_1135 {
  std::string name;
};

// The answer to somebody who asked: yes and no.
inline constexpr Request<1131, std::string_view> SendConfirmAddFriendMessage_1131;
struct ConfirmAddFriendMessage_1131 {
  std::string name;
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
};
inline constexpr Request<1137, std::string_view> SendRefuseAddFriendMessage_1137;
struct RefuseAddFriendMessage_1137 {
  std::string name;
};

/// Puts somebody on the black list.
inline constexpr Request<1132, std::string_view> SendAddDislikeMessage_1132;
/// The player is told who it was.
struct AddDislikeMessage_1132 {
  std::string name;
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
};
void Receive(ZAVByteArray& pack, AddDislikeMessage_1132& reply);

/// Removes a friend (1) or an enemy (0).
inline constexpr Request<1133, std::uint8_t, std::string_view> SendDeleteOtherMessage_1133;
struct DeleteOtherMessage_1133 {
  std::uint8_t del_type;
  std::string name;
};

/// A few strangers who might become friends.
inline constexpr QueryRequest<1134> SendRandomAddFriends_1134;
struct Stranger {
  std::string name;
  std::uint8_t gender;
  std::int16_t lv;
  std::uint8_t offical_rank;
  std::int32_t attack_min, attack_max;
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
  std::string title_normal;
};
using RandomAddFriends_1134 = Counted<std::uint8_t, Stranger>;

}  // namespace YRBridge
