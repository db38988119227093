#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "define/Values.h"
#include "framework/ZAVModelBase.h"

/// Who says a line of the chat, and when. Fields in wire order.
struct ChatSender {
  std::int32_t time = 0;  // seconds, 0 for none
  std::uint8_t sex = 0;
  std::string iconID;  // the head
  std::uint8_t vipLevel = 0;
  std::uint8_t rank = 0;  // official rank
  std::string roleName;
  std::int32_t roleId = 0;
  std::uint8_t campId = 0;
  std::int32_t meili_sender = 0;  // charm
  std::uint8_t roleType = 0;      // 2 is a guide of the palace
  std::string title_normal_send;
  std::string title_special_send;  // "id_expiry"
  std::int16_t bubble_id = 0;
};

/// And who hears it, when it is a whisper.
struct ChatReceiver {
  std::uint8_t sex_receiver = 0;
  std::string headReceiver;
  std::uint8_t vipLevel_receiver = 0;
  std::uint8_t rank_receiver = 0;
  std::int32_t roleId_receiver = 0;
  std::uint8_t campId_receiver = 0;
  std::int32_t meili_receiver = 0;
  std::uint8_t roleType_receiver = 0;
  std::string title_normal_recv, title_special_recv;
  std::int16_t bubble_id_receiver = 0;
  std::string roleNameReceiver;
};

/// One line of the chat, whatever its channel. Lines of the system have no sender.
struct YRChatModel : ZAVModelBase, ChatSender, ChatReceiver {
  int type = YRDefine::ChatType::world;
  /// Ready for a rich-text label in lines of the system; else the sender's own words, "!<n>" for an emoticon
  /// and "official_<name>" for a large one.
  std::string content;
  bool useHorn = false;  // a broadcast that also rolls by at the top
};

using ChatPtr = std::shared_ptr<const YRChatModel>;
