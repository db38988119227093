#pragma once

#include <cstdint>
#include <string>

#include "common/Params.h"
#include "data/config/Characters.h"

class CZAVNode;

/// A fight of the hunt: the server has decided it, the client plays it.
struct HuntFight {
  std::int32_t strength = 0;  // his attack against a beast that defends itself, else his defence
  std::string award;          // "" when he has lost
  MonsterRow monster;

  bool IsWon() const { return !award.empty(); }
  bool IsAttackedByMonster() const { return monster.type == 1; }
  int GetMonsterStrength() const { return IsAttackedByMonster() ? monster.attack : monster.defense; }

  struct Percents {
    int prince, monster;
  };
  /// The health that both have left, given the loser's.
  Percents GetLeft(int loser) const;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<HuntFight> prince_hunt_fight{"prince_hunt_fight"};
}  // namespace YRDefine::Param

/// Both of them, "datagrid_practice_show" and "spt_monster", with the signs "spt_prince_sign" and
/// "spt_monster_sign" for who attacks and who defends.
void ShowFighters(CZAVNode& view, std::int64_t prince, const HuntFight& fight);
