#include "module/examinations/Examination.h"
#include "module/examinations/ExamScreen.h"

/// The way into the examination, as long as one can enrol for it.
class YRPromotionEnrollLogic final : public ExamScreen, public ExamEnrolment {
  std::string enrolTimes;

  void UpdateWinExtraData(std::string_view times) override { enrolTimes = times; }
  std::string GetEnrollTimeInfo() const override { return enrolTimes; }

  void EnrollSuccCallback(std::string_view examTimes) override {
    whenClosed = [this, times = std::string(examTimes)] {
      if (auto* countdown =
              dynamic_cast<ExamCountdown*>(OpenStage(YRDefine::UIView::UIPromotionWenjuExamCountdown)))
        countdown->UpdateExamTimeHandler(times);
    };
    ZAVLogicUtil::CloseLogic(this);
  }

  void RegisterCallback() override {
    OnClick("btn_enroll", &YRPromotionEnrollLogic::OnEnrolClicked);
    OnClick("btn_see", [this] { OpenOver(YRDefine::UIView::UINonsuchPromotionMemberList); });
  }

  void OnEnrolClicked() {
    YRUtils::AddParam(YRDefine::Param::nonsuch_promotion_time_info, enrolTimes);
    OpenOver(YRDefine::UIView::UIPromotionEnrollPopwin);
  }
  void OpenOver(const YRDefine::View& view) {
    ZAVLogicUtil::OpenLogic(view, this);
  }
};
REGISTER_LOGIC(YRPromotionEnrollLogic);
