#pragma once

struct CardRow;

/// What others call on the treasures' screen, `YRDefine::Logic::rob_treasure`.
struct RobTreasure {
  virtual ~RobTreasure() = default;
  /// Leaves for those who have `fragment_prop_id`.
  virtual void RobTreasureHandler() = 0;
  /// The strip has another one chosen.
  virtual void UpdateTreasure(const CardRow& treasure) = 0;
};
