#pragma once

struct CardRow;

/// The treasures' screen as other screens call it, `YRDefine::Logic::rob_treasure`.
struct RobTreasure {
  virtual ~RobTreasure() = default;
  /// Leaves for those who have that fragment.
  virtual void RobTreasureHandler(int fragment) = 0;
  /// The strip has another one chosen.
  virtual void UpdateTreasure(const CardRow& treasure) = 0;
};
