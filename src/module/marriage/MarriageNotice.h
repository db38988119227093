#pragma once

#include <functional>
#include <string>

#include "common/Params.h"

/// What a notice of the marriage tells: a fight, a divorce, or something that the couple does together.
struct MarriageNotice {
  std::string type;              // "rob" or "undermine" for a fight; the key of what the couple does
  std::string stype;             // of "undermine": "attack" or "counterattack"
  std::string attack_role_name;  // the opponent in "rob"
  std::string target_role_name;  // the opponent in "undermine"; who was divorced
  std::string wanted_role_name;  // for whom they fought
  int intimate_add = 0;          // points won or lost
  int rank = 0;
  bool battle_result = false;  // won
};

/// Does the player want to join or to leave a contest or an intrigue? `agreed` sends the request.
struct MarriageQuestion {
  std::string name, partner;     // whom it is about; a contest has no partner
  std::function<bool()> stands;  // whether there is still a reason to ask
  std::function<void()> agreed;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<MarriageNotice> marriage_operate_param{"marriage_operate_param"};
inline constexpr ::ParamKey<MarriageQuestion> marriage_question{"marriage_question"};
}  // namespace YRDefine::Param

/// What openers set on the choice of the accepted gender, "YRMarriageZhaoqinbangSelectLogic": a notice is
/// published (message 1261), not a contest (1251).
struct GenderChoice {
  virtual ~GenderChoice() = default;
  bool use_by_zhenghunbang = false;
};
