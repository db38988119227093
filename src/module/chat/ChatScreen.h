#pragma once

#include <string_view>

#include "common/Params.h"
#include "data/cache/YRChatModel.h"

/// The chat screen as other screens call it, found as `YRDefine::Logic::chat`. Tabs are those of
/// `YRDefine::ChatListType`.
struct ChatScreen {
  virtual ~ChatScreen() = default;
  virtual void OnNewWorldChat(const ChatPtr& line) = 0;
  virtual void OnLeagueChat(const ChatPtr& line) = 0;
  virtual void OnNewSystemChat(const ChatPtr& line) = 0;
  virtual void OnNewGoisChat(const ChatPtr& line) = 0;
  /// Marks the tab as having something new, unless it is the current one.
  virtual void ShowNewMsgIcon(int tab) = 0;
  virtual int GetCurChatListType() const = 0;
};

/// The open private conversation, found as "YRWhisperChatListLogic".
struct WhisperChatList {
  virtual ~WhisperChatList() = default;
  virtual void AddMessage(const ChatPtr& line) = 0;
};

namespace YRDefine::Param {
/// The chat opens on the private conversations.
inline constexpr ::ParamKey<bool> is_private_chat{"is_private_chat"};
}  // namespace YRDefine::Param

/// Further calls to the chat screen, from features alone, `YRDefine::Logic::chat`.
struct ChatVisit {
  virtual ~ChatVisit() = default;
  /// Opens the private conversation with that player.
  virtual void WhisperTo(std::string_view roleName) = 0;
  /// The logic to reopen afterwards. Only the family's hall, "YRLeagueRootLogic", asks for it.
  virtual void SetOpenedFrom(std::string_view logicName) = 0;
};
