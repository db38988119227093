#pragma once

#include <string>
#include <string_view>

#include "common/Params.h"

/// What a fight of the military examination has brought.
struct WujuResult {
  int winningStreak = 0, points = 0;
};

namespace YRDefine::Param {
/// When it takes place, as the server words it, pieces joined by "#".
inline constexpr ::ParamKey<std::string> nonsuch_promotion_time_info{"nonsuch_promotion_time_info"};
inline constexpr ::ParamKey<WujuResult> nonsuch_promotion_wuju_result{"nonsuch_promotion_wuju_result"};
}  // namespace YRDefine::Param

/// "YRPromotionEnrollLogic": when to enrol. Its pop-up calls the second once the player has enrolled.
struct ExamEnrolment {
  virtual ~ExamEnrolment() = default;
  virtual void UpdateWinExtraData(std::string_view times) = 0;
  virtual std::string GetEnrollTimeInfo() const = 0;
  virtual void EnrollSuccCallback(std::string_view examTimes) = 0;
};
/// "YRPromotionExamCountdownLogic": when it begins.
struct ExamCountdown {
  virtual ~ExamCountdown() = default;
  virtual void UpdateExamTimeHandler(std::string_view times) = 0;
};
/// "YRNonsuchPromotionWenjuResultLogic": the points of the civil one.
struct WenjuResult {
  virtual ~WenjuResult() = default;
  virtual void UpdateWenjuResultHandler(int score) = 0;
};
/// "YRNonsuchPromotionExamResultLogic": all points.
struct ExamResult {
  virtual ~ExamResult() = default;
  virtual void UpdateExamResultHandler(std::string_view scores) = 0;
};
/// "YRNonsuchPromotionWujuRootLogic": fights whom the player has picked in "YRWujuChallengeLogic".
struct WujuHall {
  virtual ~WujuHall() = default;
  virtual void StartFightHandler(std::string_view roleName) = 0;
};
