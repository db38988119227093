/*
 * Lets players bet on a candidate: Bets holds only what is special to betting, namely the
 * requests, node names, text keys and two functions, while the templates Window and List take it
 * as their parameter and do the work.
 */
#include "module/examinations/ExamBacking.h"

namespace ExamBacking {

struct Bets {
  using Reply = YRBridge::ExamBetState_1614;
  using Candidates = decltype(Reply::candidates);
  static constexpr const auto& ask = YRBridge::SendExamBetQuery_1614;
  static constexpr const auto& back = YRBridge::SendExamBet_1612;
  static constexpr std::string_view row = "datagrid_nonsuch_promotion_bet", button = "btn_bet",
                                    question = "s_tip_9007", thanks = "s_tip_9008";
  static constexpr const char* favourite = "datagrid_bet";

  /// The first one with the most bets.
  static const Reply::Candidate& FavouriteOf(const Candidates& candidates) {
    // Equal counts go to the earlier candidate, and negative ones count as 0: of -1, 4, 4 the
    // second wins. The list must not be empty.
    return *std::ranges::max_element(candidates, {},
                                     [](const auto& candidate) { return std::max(candidate.bet_num, 0); });
  }
  static void FillCounts(CZAVNode& cell, const Reply::Candidate& candidate) {
    SetText(cell, "lbl_num", candidate.bet_num);
  }
};

}  // namespace ExamBacking

/// Who will win the examination?
struct YRNonsuchPromotionBetLogic final : ExamBacking::Window<ExamBacking::Bets> {};
struct YRNonsuchPromotionBetVerLogic final : ExamBacking::List<ExamBacking::Bets> {};
REGISTER_LOGIC(YRNonsuchPromotionBetLogic);
REGISTER_LOGIC(YRNonsuchPromotionBetVerLogic);
