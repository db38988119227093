#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/base/Script.h"
#include "engine/nodes/CZAVLabel.h"
#include "module/battle/FightCards.h"
#include "module/battle/FightEffects.h"
#include "module/battle/FightPlates.h"
#include "module/battle/LineUp.h"

/// Plays back a battle that the server has decided. Both leaders come onto the field and duel; the loser
/// makes room for the next of its side, whose skills are shown first, while the winner waits with what is
/// left of its value. It is over when a side has nobody left. The report decides who has won, not the
/// playback.
class YRFightManager {
 public:
  /// The report outlives it.
  YRFightManager(const FightReport& report, CZAVNode& stage);

  Script StartFight();

 private:
  /// A side while it fights.
  struct Side {
    Side(const FightSide& record, Seat seat) : record(record), seat(seat), lineUp(LineUp(record)) {}

    const FightSide& record;
    const Seat seat;
    const std::vector<Fighter> lineUp;
    std::size_t index = 0;   // of who is on the field
    std::int64_t value = 0;  // with which the next duel is fought

    NodePtr card;
    std::shared_ptr<FightUtils::ValuePlate> plate;
    std::vector<NodePtr> comboSkills;
    /// Two who have fallen, the one on the field, and the next two; each may be missing.
    std::array<std::shared_ptr<FightUtils::SmallHead>, 5> heads;
    std::shared_ptr<CZAVLabel> place;  // "2/5"
    std::shared_ptr<FightUtils::WinStreak> streak;
    int wins = 0;  // in a row

    const Fighter& OnField() const { return lineUp[index]; }
    bool HasFighter() const { return index < lineUp.size(); }
  };

  CZAVNode& stage;
  FightEffects effects;
  Side attacker, defender;

  // Who comes onto the field.
  void InitSmallHead(Side& side);
  std::shared_ptr<FightUtils::SmallHead> AddHead(Side& side, std::size_t index, Point place);
  void ShowRoleCardAndBaseValue(Side& side);
  void AddRoleCardShadow(const Side& side, CZAVNode& card, double delay);

  // A duel.
  Script FightWithEachOther();
  void FightAction(Side& side);
  void ShowTitle(const Side& side, std::string_view picture);
  void ShowWinStreakCount(Side& winner, Side& loser);
  void LeaveField(Side& loser);
  void ShowNextCardSmallHeadNode(Side& side);

  // How a card's value is made, in `FightSkillStages.cpp`.
  Script ShowSkills(Side& side);
  Script ShowComboSkills(Side& side);
  Script ShowRebornSkill(Side& side);
  void ShowPlusOrMinusValue(const Side& side, std::int64_t value);
};
