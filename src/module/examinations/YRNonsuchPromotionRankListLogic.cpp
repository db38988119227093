/*
 * Shows the final ranking, with the player's own place and the newly promoted above all
 * candidates. One reply serves both logics: the list asks for it and fills its rows, while the
 * window waits for the same reply and takes from it ownPlace and the names of those promoted.
 */
#include "common/Markup.h"
#include "protocol/requests/Examinations.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"
#include "util/ui/rows/RankPlace.h"
#include "util/ui/TextLabels.h"

using ExamPlace = YRBridge::ExamRanking_1609::Candidate;

/// All candidates with their points.
class YRNonsuchPromotionRankListVerLogic final : public PagedList<ExamPlace> {
  // Follows the row last clicked. KeyOf names each row by its candidate.
  MarkedRow marked{*this, "spt_bg_selected"};

  void RegisterCallback() override {
    PagesFrom<YRBridge::ExamRanking_1609>(YRBridge::SendExamRanking_1609,
                                          &YRBridge::ExamRanking_1609::candidates);
    OnClick("datagrid_nonsuch_promotion_rank", [this](CZAVDataGrid& cell) { marked.Mark(cell); });
    OnRowClick("btn_watch", &YRNonsuchPromotionRankListVerLogic::OnLookClicked);
  }
  // The request has no page in it, so each call asks for the same ranking.
  void AskPage(int /*page*/) override { Ask(YRBridge::SendExamRanking_1609); }

  RowKey KeyOf(const ExamPlace& candidate) const override { return candidate.role_name; }
  void FillCell(CZAVDataGrid& cell, const ExamPlace& candidate) override {
    // Rows count from 0 and places from 1, so row 0 shows 1.
    SetText(cell, "lbl_place", cell.GetIndex() + 1);
    YRUIUtils::UpdateDataGrid_HeadDataGrid(cell, PlayerOf(candidate));
    YRUIUtils::UpdateDataGrid_FamilyName(cell, candidate.family_name);
    const auto show = [&cell](std::string_view label, std::int64_t points) { SetText(cell, label, points); };
    show("lbl_score_wuju", candidate.wuju_score);
    // The extra points are not sent but derived: a total of 130 with 100 from the fights leaves
    // 30. Widening the first operand makes the subtraction run in 64 bits.
    show("lbl_score_extra", std::int64_t{candidate.total_score} - candidate.wuju_score);
    show("lbl_score_total", candidate.total_score);
    // Players get no button to look at themselves.
    PartOf(cell, "btn_watch")
        ->SetVisibleAndRespondTouchRecur(candidate.role_name !=
                                         YRCacheManager::GetRoleInfoModel().GetRoleName());
    // A refilled cell may stand for another candidate, so its mark is renewed too.
    marked.Show(cell);
  }

  void OnLookClicked(const ExamPlace& candidate) {
    YRUtils::OpenInteractLogic(candidate.role_name, GetRootLogic());
  }
};
REGISTER_LOGIC(YRNonsuchPromotionRankListVerLogic);

/// How the examination has ended for everybody, and who has won a palace seat.
class YRNonsuchPromotionRankListLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> ownPlace{*this, "lbl_place"};
  Child<CZAVNode> promoted{*this, "node_container"};

  void RegisterCallback() override {
    OnReply(YRBridge::SendExamRanking_1609, [this](const YRBridge::ExamRanking_1609& reply) {
      ShowOwnPlace(reply.ownPlace);
      std::vector<std::string> names;
      // The names end up inside marked-up text, so they are escaped here, before TextWith puts
      // them in.
      for (const ExamPlace& candidate : reply.candidates)
        if (candidate.is_promoted == 1) names.push_back(YRHtmlUtils::Escape(candidate.role_name));
      UpdatePromotionInfoHandler(names);
    });
  }

  void ShowOwnPlace(int place) { ownPlace->SetString(YRUIUtils::PlaceInWords(place)); }

  /// There are two seats, so no more than two names.
  void UpdatePromotionInfoHandler(const std::vector<std::string>& names) {
    // A repeated reply would otherwise lay a second line over the first. With nobody promoted the
    // node stays empty.
    promoted->RemoveAllChildren();
    if (names.empty()) return;
    const std::string text = names.size() == 1 ? TextWith("exam_promoted_1", names[0])
                                               : TextWith("exam_promoted_2", names[0], names[1]);
    const Size room = promoted->GetContentSize();
    const auto line = YRUIUtils::AddOneLine(*promoted, text, room.width, 30, 22, {100, 0, 0});
    // The middle of the line goes to the middle of the node: in a node 300 wide it sits at x =
    // 150.
    line->SetAnchorPoint({0.5F, 0.5F});
    line->SetPosition(room.width / 2, room.height / 2);
  }
};
REGISTER_LOGIC(YRNonsuchPromotionRankListLogic);
