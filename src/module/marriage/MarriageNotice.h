#pragma once

#include <memory>
#include <string>

#include "common/Params.h"
#include "framework/ZAVLogicExtend.h"

/// What a notice of the marriage tells: a fight, a divorce, or something that the couple has done together.
struct MarriageNotice {
  std::string type;              // "rob" or "undermine" for a fight; the key of what the couple has done
  std::string stype;             // of "undermine": "attack" or "counterattack"
  std::string attack_role_name;  // the opponent in "rob"
  std::string target_role_name;  // the opponent in "undermine"; who was divorced
  std::string wanted_role_name;  // for whom they fought
  int intimate_add = 0;          // points won or lost
  int rank = 0;
  bool battle_result = false;           // won
  std::weak_ptr<ZAVLogicExtend> logic;  // the list that takes no touches until the cooldown is over
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<MarriageNotice> marriage_operate_param{"marriage_operate_param"};
}  // namespace YRDefine::Param

/// What openers set on the questions "YRMarriageTipRobLogic", "YRMarriageTipUndermineLogic" and
/// "YRMarriageTipZhaoqinQuitLogic": who it is about.
struct MarriageQuestion {
  virtual ~MarriageQuestion() = default;
  std::string target_role_name;
};

/// What openers set on the choice of the accepted gender, "YRMarriageZhaoqinbangSelectLogic": a notice is
/// published (message 1261), not a contest (1251).
struct GenderChoice {
  virtual ~GenderChoice() = default;
  bool use_by_zhenghunbang = false;
};
