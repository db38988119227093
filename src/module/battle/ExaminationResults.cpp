/*
 * Shows the outcome of an examination fight in points, won or lost, within the sequence that
 * BattleResult plays. Both screens read one result, handed over when they are created, so Fill and
 * ShowContent can rely on it. The won screen sets its score and streak picture before anything is
 * seen; the lost one leaves its score to Land while the content comes up.
 */
#include <fmt/format.h>

#include <algorithm>

#include "define/Sounds.h"
#include "module/battle/BattleResult.h"
#include "module/examinations/Examination.h"

/// A fight of the military examination brings points in place of awards.
class ExaminationResult : public BattleResult {
 protected:
  using BattleResult::BattleResult;
  const WujuResult result = YRUtils::Given(*this, YRDefine::Param::nonsuch_promotion_wuju_result);

 private:
  std::string_view MusicAfter() const final { return YRDefine::MusicType::main_scene; }
};

/// Won, perhaps several times in a row.
class YRExaminationWonLogic final : public ExaminationResult {
 public:
  YRExaminationWonLogic() : ExaminationResult(true) {}

 private:
  void Fill() override {
    FindNode<CZAVLabel>("lbl_score")->SetString(std::to_string(result.points));
    // Seven wins in a row show spt_liansheng_5.png; after a single win both streak pictures stay
    // hidden.
    const int streak = std::min(result.winningStreak, 5);  // the highest that has a picture
    for (const std::string_view mark : {"spt_liansheng", "spt_liansheng_num"})
      FindNode(mark)->SetVisible(streak > 1);
    if (streak > 1)
      FindNode<CZAVSprite>("spt_liansheng_num")
          ->SetSpriteFilePathRelative(
              fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_liansheng_{}.png", streak));
  }
  Script ShowContent() override {
    Appear("node_content", 0.25);
    Flash(*FindNode("node_content"), "result_triumph");
    co_await Delay(0.5);
  }
};
REGISTER_LOGIC(YRExaminationWonLogic);

class YRExaminationLostLogic final : public ExaminationResult {
 public:
  YRExaminationLostLogic() : ExaminationResult(false) {}

 private:
  void Fill() override {}
  Script ShowContent() override {
    Appear("spt_title_socre", 0.2);
    // The empty sign replaces AwardLine's default "+", and extra stays 0, so no brackets follow
    // the points.
    Land("node_score", "lbl_score", {"", result.points});
    co_await Delay(0.5);
  }
};
REGISTER_LOGIC(YRExaminationLostLogic);
