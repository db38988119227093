#include "module/examinations/Examination.h"
#include "module/examinations/ExamScreen.h"

/// The points won with the brush. From here the way leads to the fights.
class YRNonsuchPromotionWenjuResultLogic final : public ExamScreen, public WenjuResult {
  Child<CZAVLabel> points{*this, "lbl_score"};

  void UpdateWenjuResultHandler(int score) override { points->SetString(std::to_string(score)); }

  void RegisterCallback() override {
    OnClick("btn_enter", [this] {
      OpenStage(YRDefine::UIView::UINonsuchPromotionWujuRoot);
      ZAVLogicUtil::CloseLogic(this);
    });
  }
};
REGISTER_LOGIC(YRNonsuchPromotionWenjuResultLogic);

/// All points of the examination.
class YRNonsuchPromotionExamResultLogic final : public ExamScreen, public ExamResult {
  /// They follow the date.
  void UpdateExamResultHandler(std::string_view scores) override {
    const Fields points{scores, "#"};
    std::size_t field = 0;
    for (const std::string_view label : {"lbl_wuju", "lbl_extra", "lbl_total"})
      FindNode<CZAVLabel>(label)->SetString(std::to_string(points.Number(++field)));
  }

  void RegisterCallback() override {
    OnClick("btn_show", [this] { OpenOver(YRDefine::UIView::UINonsuchPromotionRankList); });
    OnClick("btn_battle_list", [this] { OpenOver(YRDefine::UIView::UIWujuFightRoundResult); });
  }
  void OpenOver(const YRDefine::View& view) {
    ZAVLogicUtil::OpenLogic(view, this);
  }

  /// Others may live in the palace now.
  void OnReturned(PalaceMap& map) override { map.RefreshDataHandler(); }
};
REGISTER_LOGIC(YRNonsuchPromotionExamResultLogic);
