#pragma once

/// The calls of other screens to the list of rewards for reached levels, "YRLevelUpActivityVerListLogic".
struct LevelRewards {
  virtual ~LevelRewards() = default;
  /// The rewards already taken are known, or the server refused.
  virtual void OnLevelAwards(bool ok) = 0;
};
