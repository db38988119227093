#include "module/examinations/Doors.h"
#include "module/examinations/ExamScreen.h"
#include "module/examinations/Views.h"

/// The points won with the brush. From here the way leads to the fights.
class YRNonsuchPromotionWenjuResultLogic final : public ExamScreen {
  Child<CZAVLabel> points{*this, "lbl_score"};
  const int score = YRUtils::Given(*this, Param::nonsuch_promotion_wenju_score);

  void RegisterCallback() override {
    OnClick("btn_enter", [this] { GoOn(UIView::UINonsuchPromotionWujuRoot); });
  }
  void CustomInitializeAfterDataAndResLoaded() override { points->SetString(std::to_string(score)); }
};
REGISTER_LOGIC(YRNonsuchPromotionWenjuResultLogic);

/// All points of the examination.
class YRNonsuchPromotionExamResultLogic final : public ExamScreen {
  void RegisterCallback() override {
    OnClick("btn_show", [this] { YRUtils::OpenOver(*this, UIView::UINonsuchPromotionRankList); });
    OnClick("btn_battle_list", [this] { YRUtils::OpenOver(*this, UIView::UIWujuFightRoundResult); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const Fields points{told, "#"};
    std::size_t field = 0;  // that of the date
    for (const std::string_view label : {"lbl_wuju", "lbl_extra", "lbl_total"})
      SetText(*GetView(), label, points.Number(++field));
  }

  /// Others may live in the highest palace now.
  void OnReturned() override {
    constexpr int topPalace = 19;
    YRBridge::SendPalaceResidentsQuery_1282(topPalace);
  }
};
REGISTER_LOGIC(YRNonsuchPromotionExamResultLogic);
