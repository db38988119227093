#pragma once

#include <string_view>

#include "data/cache/YRChatModel.h"

/// The chat screen as its lists, emoticons and whispers call it.
struct ChatInput {
  virtual ~ChatInput() = default;
  /// "There is something new below", with that line; nothing hides it.
  virtual void ShowNewChatTips(const ChatPtr& line) = 0;
  /// The row to write in, with its button.
  virtual void ShowInput(bool show) = 0;
  /// The private conversation, in place of the partners.
  virtual void ShowWhisperChatLogic(bool show) = 0;
  virtual void HideExpression() = 0;
  /// An emoticon goes to the end of what is being typed.
  virtual void AppendText(std::string_view text) = 0;
};
/// The list of the current tab as the chat screen calls it.
struct ChatLines {
  virtual ~ChatLines() = default;
  virtual bool AddMessage(const ChatPtr& line) = 0;  // whether the player does not see it
  /// That is so until the player has come down to it.
  virtual bool GetNeedShowNewChatTip() const = 0;
  virtual void ForgetNewChatTip() = 0;
  virtual ChatPtr GetLastChatModel() const = 0;
  virtual void ResumeSwfNode() = 0;
};
/// Any list as the chat screen calls it, those of the whispers too, when the emoticons open or close.
struct GivesRoomToEmoticons {
  virtual ~GivesRoomToEmoticons() = default;
  virtual void AdjustViewHeightHandler() = 0;
};
/// The private conversation, "YRWhisperChatRootLogic".
struct WhisperPanel {
  virtual ~WhisperPanel() = default;
  /// Shows the one with `YRChatWhisperManager::GetOpenPartner`.
  virtual void RefreshMessage() = 0;
};
/// The search for a partner, "YRWhisperRootLogic".
struct WhisperSearch {
  virtual ~WhisperSearch() = default;
  virtual void FocusTextField(bool focus) = 0;
};
/// The partners, "YRWhisperObjListLogic".
struct WhisperPartners {
  virtual ~WhisperPartners() = default;
  /// One alone, who was searched for.
  virtual void RefreshByData(const struct WhisperConversation& partner) = 0;
  /// All of them again: she comes back from a conversation, or somebody has whispered.
  virtual void ShowAll() = 0;
};
/// The recent and the large emoticons, "YRChatNewExpressionLogic".
struct LargeEmoticons {
  virtual ~LargeEmoticons() = default;
  virtual void SetData(int page) = 0;
};
