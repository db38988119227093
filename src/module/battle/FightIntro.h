#pragma once

#include <string_view>

#include "data/cache/FightReport.h"
#include "engine/nodes/CZAVNode.h"
#include "module/battle/FightStage.h"

/// Presents both sides before their first duel. The steps come in this order; each starts its motions and
/// returns, and what they show leaves by itself.
class FightIntro {
 public:
  FightIntro(const FightReport& report, CZAVNode& stage) : report(report), stage(stage) {}

  /// The leaders' figures.
  void CreateRole();
  /// The ground of the teams, and how many cards they have.
  void CreateTeamBgFrame();
  /// The heads of partner and cards.
  void FlyInTeamFellow();
  void ShowVs();
  void ShowPlayerName();
  void AddVs();

 private:
  const FightReport& report;
  CZAVNode& stage;

  const FightSide& SideOf(Seat seat) const { return *seat.Pick(&report.attacker, &report.defender); }
  void CreateRole(Seat seat);
  void CreateTeamBgFrame(Seat seat);
  void ShowFollowers(Seat seat);
  void ShowPlayerName(Seat seat);
};
