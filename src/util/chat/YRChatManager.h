#pragma once

#include "data/cache/PublicChat.h"

class ZAVByteArray;

/// The latest lines of every public channel, twenty a list and the oldest first. Each new one is shown at
/// once by the chat's screens that are open. Whispers are kept by `YRChatWhisperManager`.
namespace YRChatManager {

/// Forgets all lines, for another player. A lost connection takes nothing away: the server tells no line
/// twice.
void ctor();

// A line arrives.
void CreateAndPushNewWorldChatModel(ZAVByteArray& pack);
void CreateAndPushLeagueChatModel(ZAVByteArray& pack);
void CreateAndPushLeagueSysChatModel(ZAVByteArray& pack);
void CreateAndPushNewSystemChatModel(ZAVByteArray& pack);
void CreateAndPushNewGoisChatModel(ZAVByteArray& pack);

// The lists.
const ChatList& GetAllChatList();
const ChatList& GetLeagueChatList();
const ChatList& GetSystemChatList();
const ChatList& GetGoisChatList();    // what rolls by at the top
const ChatList& GetBottomChatList();  // and above the bottom bar
/// The line that rolls by after the current one, or nothing. When there is no current one, or it has left the
/// list, that is the oldest.
ChatPtr FindNextModel(const ChatList& list, const ChatPtr& current);
/// A full list loses its oldest line.
void AddModelToTable(ChatList& list, ChatPtr line);

/// Whether the family has said something that the player has not seen.
void SetShowNewLeagueMsgIcon(bool show);
bool GetShowNewLeagueMsgIcon();

}  // namespace YRChatManager
