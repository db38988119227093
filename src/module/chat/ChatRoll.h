#pragma once

/// The lines that roll by above the bottom bar and at the top as other screens call them, found as
/// `YRDefine::Logic::chat_roll`.
struct ChatRoll {
  virtual ~ChatRoll() = default;
  /// Forgets the old conversations and connects to the chat server.
  virtual void InitChatServer() = 0;
  /// Takes all lines away.
  virtual void CleanScrollHandler() = 0;
  /// The next line above the bottom bar; `isMove` while one is coming in.
  virtual void StartRoll() = 0;
  bool isMove = false;
  /// And the next one at the top.
  virtual void StartRollTop() = 0;
  bool isMoveTop = false;
  /// Counts the unread whispers anew.
  virtual void UpdateNotReadWhisperNum() = 0;
};
