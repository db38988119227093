#pragma once

/// The list of rewards for reached levels as other screens call it, "YRLevelUpActivityVerListLogic".
struct LevelRewards {
  virtual ~LevelRewards() = default;
  /// The rewards already taken are known, or the server refused.
  virtual void OnLevelAwards(bool ok) = 0;
};
