/*
 * Offers enrolment and a look at who is enrolled already. The pop-up gets the dates this page was
 * opened with, and after success calls EnrollSuccCallback, which moves on to the countdown with
 * the times from the reply.
 */
#include "module/examinations/Doors.h"
#include "module/examinations/ExamScreen.h"
#include "module/examinations/Views.h"

/// The way into the examination, as long as one can enrol for it.
class YRPromotionEnrollLogic final : public ExamScreen, public ExamEnrolment {
  void EnrollSuccCallback(const std::string& examTimes) override {
    GoOn(UIView::UIPromotionWenjuExamCountdown, Param::nonsuch_promotion_time_info(examTimes));
  }

  void RegisterCallback() override {
    OnClick("btn_enroll", [this] {
      YRUtils::OpenOver(*this, UIView::UIPromotionEnrollPopwin, Param::nonsuch_promotion_time_info(told));
    });
    OnClick("btn_see", [this] { YRUtils::OpenOver(*this, UIView::UINonsuchPromotionMemberList); });
  }
};
REGISTER_LOGIC(YRPromotionEnrollLogic);
