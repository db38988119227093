#include <array>

#include "common/Countdown.h"
#include "module/examinations/Doors.h"
#include "module/examinations/ExamScreen.h"
#include "module/examinations/Views.h"

/// The time until the fights of the examination begin. Then the doors of the hall open by themselves.
class YRPromotionExamCountdownLogic final : public ExamScreen {
  std::array<Child<CZAVLabel>, 3> parts{
      {{*this, "lbl_time_1"}, {*this, "lbl_time_2"}, {*this, "lbl_time_3"}}};  // hours, minutes, seconds
  Countdown untilStart{*this, [this](std::int64_t left) { Show(left); },
                       [this] { GoOn(UIView::UINonsuchPromotionWujuRoot); }};

  void RegisterCallback() override {
    OnClick("btn_see", [this] { YRUtils::OpenOver(*this, UIView::UINonsuchPromotionMemberList); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    untilStart.To(YRUtils::InMilliseconds(Fields{told, "#"}.Number(0)));
  }

  void Show(std::int64_t left) {
    const std::string time = YRUtils::GetCDTimeStr(left);
    const Fields shown{time, ":"};
    for (std::size_t i = 0; i < parts.size(); ++i) parts[i]->SetString(shown[i]);
  }
};
REGISTER_LOGIC(YRPromotionExamCountdownLogic);
