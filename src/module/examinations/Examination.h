#pragma once

#include <string>
#include <string_view>

#include "common/Params.h"

/// What a fight of the military examination has brought.
struct WujuResult {
  int winningStreak = 0, points = 0;
};

namespace YRDefine::Param {
/// What the server says of the stage that opens, pieces joined by "#": when it takes place, or how it has
/// ended.
inline constexpr ::ParamKey<std::string> nonsuch_promotion_time_info{"nonsuch_promotion_time_info"};
/// The points won with the brush.
inline constexpr ::ParamKey<int> nonsuch_promotion_wenju_score{"nonsuch_promotion_wenju_score"};
inline constexpr ::ParamKey<WujuResult> nonsuch_promotion_wuju_result{"nonsuch_promotion_wuju_result"};
}  // namespace YRDefine::Param

/// "YRPromotionEnrollLogic": when to enrol. Its pop-up calls it once the player has enrolled.
struct ExamEnrolment {
  virtual ~ExamEnrolment() = default;
  virtual void EnrollSuccCallback(const std::string& examTimes) = 0;
};
/// "YRNonsuchPromotionWujuRootLogic": fights whom the player has picked in "YRWujuChallengeLogic".
struct WujuHall {
  virtual ~WujuHall() = default;
  virtual void StartFightHandler(std::string_view roleName) = 0;
};
