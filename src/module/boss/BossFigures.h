#pragma once

#include <string>

class CZAVNode;
struct BossParticipant;

/// Those who stand around the boss as the battle's screen calls them, "YRBossRoleListLogic".
struct BossFigures {
  virtual ~BossFigures() = default;
  /// Others have come.
  virtual void ShowFigures() = 0;
  /// One of them, whoever it is, runs at the boss and comes back.
  virtual void LetOneAttack() = 0;
};

/// A player's figure, the style "datagrid_boss_role_show", in the first of her clothes.
void ShowBossFigure(CZAVNode& cell, const BossParticipant& player);
