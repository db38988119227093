#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

#include "util/chat/YRChatManager.h"

/// What the player and one partner have whispered to each other. The partner is shown as the first line told.
struct WhisperConversation {
  int count = 0;  // unread lines
  std::string name;
  std::uint8_t sex = 0;
  std::int32_t roleid = 0;
  std::string headinfo;
  std::uint8_t camp_id = 0;
  std::uint8_t vip_level = 0;
  ChatList chatlist{};
};

/// The whispers since the player has entered the game, by partner. The player's own lines come back from the
/// server and are kept then.
namespace YRChatWhisperManager {

using Conversations = std::map<std::string, WhisperConversation, std::less<>>;

/// Forgets everything, for another player.
void ctor();

void CreateAndPushNewWhisperChatModel(ZAVByteArray& pack);

int GetWhisperCount();  // of partners
const Conversations& GetWhisperDataList();
/// The conversation, or nothing. A screen that shows it sets its unread count to 0.
WhisperConversation* GetWhisperDataByRoleName(std::string_view name);
void CleanChatDataByRoleName(std::string_view name);
int GetNotReadedWhisperChatNum();

/// With whom the player talks in private now, "" while she looks at the partners. That ends when she goes
/// home, but not with the chat's tab.
const std::string& GetOpenPartner();
void SetOpenPartner(std::string_view name);

/// Whether a whisper has come since the player last looked.
void SetShowNewWhisperMsgIcon(bool show);
bool GetShowNewWhisperMsgIcon();

}  // namespace YRChatWhisperManager
