/*
 * Lists the fights of one reply as table rows, numbered downwards, and highlights the row that was
 * tapped. A reply sets the total from which the numbers are derived, and a tap stores the row's
 * index and redraws. The second class only registers the logic that carries the task icon.
 */
#include "protocol/requests/Examinations.h"
#include "util/Screen.h"

using ExamFight = YRBridge::MilitaryExamFights_1608::Fight;

/// The player's fights of the military examination, the last one first.
class YRWujuFightRoundResultVerLogic final : public PagedList<ExamFight> {
  // At -1 no row is highlighted. It holds an index and not a fight.
  int marked = -1;  // its place
  int fights = 0;

  void RegisterCallback() override {
    PagesFrom<YRBridge::MilitaryExamFights_1608>(YRBridge::SendMilitaryExamFightsQuery_1608,
                                                 &YRBridge::MilitaryExamFights_1608::fights,
                                                 [this](const YRBridge::MilitaryExamFights_1608& reply) {
                                                   fights = static_cast<int>(reply.fights.size());
                                                 });
    OnClick("datagrid_wuju_round_result", [this](CZAVDataGrid& cell) {
      marked = cell.GetIndex();
      // The highlight is set in FillCell, so the rows must be drawn again for the old one to lose
      // it and the new one to get it.
      DrawRows();
    });
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendMilitaryExamFightsQuery_1608); }

  RowKey KeyOf(const ExamFight& /*fight*/) const override { return {}; }
  void FillCell(CZAVDataGrid& cell, const ExamFight& fight) override {
    // With 5 fights, index 0 gets number 5 and index 4 gets number 1.
    SetText(cell, "lbl_round", fights - cell.GetIndex());
    SetText(cell, "lbl_role", fight.role_name);
    SetText(cell, "lbl_score", fight.score);
    // A score of 0 counts as a defeat.
    PartOf(cell, "spt_win")->SetVisible(fight.score > 0);
    PartOf(cell, "spt_fail")->SetVisible(fight.score <= 0);
    PartOf(cell, "spt_bg_selected")->SetVisible(marked == cell.GetIndex());
  }
};
REGISTER_LOGIC(YRWujuFightRoundResultVerLogic);

class YRWujuFightRoundResultLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRWujuFightRoundResultLogic);
