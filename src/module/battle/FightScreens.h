#pragma once

/// The result of a won battle that is still open as the battle's screen calls it,
/// `YRDefine::Logic::YRFightWinLogic`.
struct FightWin {
  virtual ~FightWin() = default;
  /// Shows the awards of the battle that has just ended.
  virtual void RefreshView() = 0;
};
