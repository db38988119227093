#pragma once

/// The calls of the battle's screen to the result of a won battle that is still open,
/// `YRDefine::Logic::YRFightWinLogic`.
struct FightWin {
  virtual ~FightWin() = default;
  /// Shows the awards of the battle that has just ended.
  virtual void RefreshView() = 0;
};
