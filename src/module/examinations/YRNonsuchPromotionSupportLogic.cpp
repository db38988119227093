#include <array>

#include "module/examinations/ExamBacking.h"

namespace ExamBacking {

/// The bonus in the civil examination for the first places among the supported.
constexpr std::array<std::string_view, 6> bonuses{"0", "20%", "16%", "14%", "10%", "8%"};

struct Support {
  using Reply = YRBridge::ExamSupportState_1613;
  using Candidates = decltype(Reply::candidates);
  static constexpr const auto& ask = YRBridge::SendExamSupportQuery_1613;
  static constexpr const auto& back = YRBridge::SendExamSupport_1611;
  static constexpr std::string_view row = "datagrid_nonsuch_promotion_support", button = "btn_support",
                                    question = "s_tip_9005", thanks = "s_tip_9006";
  static constexpr const char* favourite = "datagrid_support";

  /// The last one with the first place, else the first of all.
  static const Reply::Candidate& FavouriteOf(const Candidates& candidates) {
    const auto found = std::find_if(candidates.rbegin(), candidates.rend(),
                                    [](const auto& candidate) { return candidate.place == 1; });
    return found == candidates.rend() ? candidates.front() : *found;
  }
  static void FillCounts(CZAVNode& cell, const Reply::Candidate& candidate) {
    const auto place = static_cast<std::size_t>(candidate.place);
    SetText(cell, "lbl_support_num", candidate.support_num);
    SetText(cell, "lbl_wenju_addition", bonuses[place < bonuses.size() ? place : 0]);
  }
};

}  // namespace ExamBacking

/// Support for a candidate helps her in the civil examination.
struct YRNonsuchPromotionSupportLogic final : ExamBacking::Window<ExamBacking::Support> {};
struct YRNonsuchPromotionSupportVerLogic final : ExamBacking::List<ExamBacking::Support> {};
REGISTER_LOGIC(YRNonsuchPromotionSupportLogic);
REGISTER_LOGIC(YRNonsuchPromotionSupportVerLogic);
