/*
 * Lets the player choose among three examiners of her current rank. Show writes the prestige and
 * vc of each, and a click leaves the hall for the examiner's window with the chosen difficulty and
 * the rank.
 */
#include "module/palace/Examiners.h"
#include "module/palace/Views.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"

/// Which of the three examiners of her own rank does the player want to fight?
class YRTipsChooseDifficultyLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> challenges{*this, "lbl_num"};

  void RegisterCallback() override {
    // One handler serves all three nodes by their common prefix: "node_difficulty_3" splits at the
    // underscores, and its field 2 gives difficulty 3.
    OnClick("node_difficulty_",
            [](CZAVNode& node) { Choose(static_cast<int>(Fields{node.GetNodeName(), "_"}.Number(2))); });
    Follow(&YRTipsChooseDifficultyLogic::Show);
  }

  void Show() {
    challenges->SetString(std::to_string(YRUtils::GetChallengePalaceOwnerNumHandler()));
    const int rank = YRCacheManager::GetRoleInfoModel().GetOfficerRank();
    // Difficulties start at 1, since the examiner's window takes 0 for the promotion fight.
    for (int difficulty = 1; difficulty <= 3; ++difficulty) {
      const ExaminerRow& examiner = ExaminerOf({difficulty, rank});
      const std::string label = fmt::format("lbl_{}", difficulty);
      SetText(*GetView(), label, examiner.prestige);
      SetText(*GetView(), label + "_yl", examiner.vc);
    }
  }

  static void Choose(int difficulty) {
    // The hall is what gets left, not this window, so without it the click does nothing.
    ZAVLogicExtend* const hall = LogicManager::FindLogic(YRDefine::Logic::YRPromotionMultiplexLogic);
    if (!hall) return;
    const int rank = YRCacheManager::GetRoleInfoModel().GetOfficerRank();
    YRUtils::LeaveFor(*hall, UIView::UIPromotionWatchActing,
                      Param::challenge_palace_npc_info({difficulty, rank}));
  }
};
REGISTER_LOGIC(YRTipsChooseDifficultyLogic);
