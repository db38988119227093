#pragma once

/// What others call on the lines that roll by above the bottom bar, found as `YRDefine::Logic::chat_roll`.
struct ChatRoll {
  virtual ~ChatRoll() = default;
  /// Takes all lines away.
  virtual void CleanScrollHandler() = 0;
};
