/*
 * Lets the player pick an opponent and hands the name to the hall. The list asks for the
 * candidates and keeps the mark, while the window counts them from the same reply and reads the
 * mark when the button is clicked. The choice is stored and the window closed; only its
 * destruction starts the fight, through WujuHall.
 */
#include "module/examinations/Examination.h"
#include "protocol/requests/Examinations.h"
#include "util/Screen.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"

using ExamRival = YRBridge::MilitaryExamOpponents_1610::Candidate;

/// The candidates whom the player can challenge. She marks one of them.
class YRWujuChallengeVerLogic final : public PagedList<ExamRival> {
  // Holds the only record of the choice, which the window fetches through GetChosen.
  MarkedRow marked{*this, "spt_bg_selected"};

 public:
  /// "" for nobody.
  std::string GetChosen() const { return marked.GetName(); }

 private:
  void RegisterCallback() override {
    PagesFrom<YRBridge::MilitaryExamOpponents_1610>(YRBridge::SendMilitaryExamOpponentsQuery_1610,
                                                    &YRBridge::MilitaryExamOpponents_1610::candidates);
    OnClick("datagrid_wuju_challenge", [this](CZAVDataGrid& cell) { marked.Mark(cell); });
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendMilitaryExamOpponentsQuery_1610); }

  // Rows are known by role name, the same value that StartFightHandler sends to the server.
  RowKey KeyOf(const ExamRival& rival) const override { return rival.role_name; }
  void FillCell(CZAVDataGrid& cell, const ExamRival& rival) override {
    YRUIUtils::UpdateDataGrid_HeadDataGrid(cell, PlayerOf(rival));
    YRUIUtils::UpdateDataGrid_AttackDataGrid(
        cell, {static_cast<double>(rival.min_attack), static_cast<double>(rival.max_attack)});
    YRUIUtils::UpdateDataGrid_FamilyName(cell, rival.family_name);
    YRUIUtils::UpdateDataGrid_SetGender(cell, rival.role_gender);
    // Marks the row again if it is the chosen one, as the cell may have shown someone else before.
    marked.Show(cell);
  }
};
REGISTER_LOGIC(YRWujuChallengeVerLogic);

/// Whom to challenge next? The fight begins in the hall, once this window has closed.
class YRWujuChallengeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> count{*this, "lbl_num"};
  // Stays empty unless a challenge was confirmed, so closing the window in another way starts no
  // fight.
  std::string challenged;

  void RegisterCallback() override {
    OnClick("btn_challenge", &YRWujuChallengeLogic::OnChallengeClicked);
    OnReply(YRBridge::SendMilitaryExamOpponentsQuery_1610, &YRWujuChallengeLogic::UpdateNumHandler);
  }
  void UpdateNumHandler(const YRBridge::MilitaryExamOpponents_1610& reply) {
    count->SetString(std::to_string(reply.candidates.size()));
  }

  void OnChallengeClicked() {
    const auto* list = FindLogic<YRWujuChallengeVerLogic>();
    // Copied now, because the list may no longer be there when OnDestroy runs. Without a list it
    // counts as nobody chosen.
    challenged = list ? list->GetChosen() : "";
    // The window stays open here, so that the player can still mark someone.
    if (challenged.empty()) return YRUtils::ShowNotice("exam_choose_first");
    ZAVLogicUtil::CloseLogic(this);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    if (challenged.empty()) return;
    // Without a hall the challenge is dropped. If there is one, it may still refuse while the
    // player has to rest.
    if (auto* hall = FindLogic<WujuHall>()) hall->StartFightHandler(challenged);
  }
};
REGISTER_LOGIC(YRWujuChallengeLogic);
