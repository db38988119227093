#pragma once

#include "engine/base/Geometry.h"

/// What the playback calls on the screen of a battle, "YRFightLogic".
struct FightScreen {
  virtual ~FightScreen() = default;
  /// Slots: 1 collision, 2 combination skill, 3 death, 4 and 5 rebirth skill up and down, 6 partner.
  virtual void ShowSwfEffect(int slot, Point place) = 0;
  /// Closes it and opens the result.
  virtual void EndFight() = 0;
};

/// What the battle's screen calls on the result of a won battle that is still open,
/// `YRDefine::Logic::YRFightWinLogic`.
struct FightWin {
  virtual ~FightWin() = default;
  /// Shows the awards of the battle that has just ended.
  virtual void RefreshView() = 0;
};
