/*
 * Offers one button on the war's first page, either for the battle or for recovery, and checks on
 * each click whether she may go on. Both ways can end in the same choice window, and all decisions
 * rest on the shared war cache.
 */
#include "module/family_war/FamilyWar.h"
#include "module/family_war/Views.h"
#include "util/Screen.h"

/// The first page of the family war: the way to the battle, or, between two wars, to the care of the wounded.
class YRFamilyBattleLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> report{*this, "reportBtn"}, recovery{*this, "recoveryBtn"};

  static YRFamilyBattleCacheModel& War() { return YRCacheManager::GetFamilyBattleCacheModel(); }

  void RegisterCallback() override {
    OnClick("reportBtn", &YRFamilyBattleLogic::OnReportClicked);
    OnClick("recoveryBtn", &YRFamilyBattleLogic::OnRecoveryClicked);
    Follow(&YRFamilyBattleLogic::ShowEntry);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    SetText(*GetView(), "tishi_Lbl", XMLManager::GetString("family_battle_dialog"));
  }

  // Exactly one button shows. Off a war day, zhanlingID 2 gives recovery and 0 gives report; on a
  // war day it is report either way.
  void ShowEntry() {
    const bool isForRecovery = !War().IsWarDay() && War().zhanlingID > 0;
    report->SetVisibleAndRespondTouchRecur(!isForRecovery);
    recovery->SetVisibleAndRespondTouchRecur(isForRecovery);
  }

  void OnReportClicked() {
    const bool familyTakesPart = War().isReport == 1, commands = War().CommandsWar();
    // The first reason that applies is the one she reads, so the closed window comes before
    // anything about her family.
    if (IsHindered({{!War().IsInWindow(), "family_report_tishi_3"},
                    {!familyTakesPart && !commands, "family_report_tishi_1"},
                    {familyTakesPart && War().userIsReport == 1, "family_report_tishi_2"}}))
      return;
    if (familyTakesPart) return OpenChoice();
    // Reached only by one who commands a family that has not signed up, which is done on the
    // strongholds' page.
    if (auto* war = FindLogic<FamilyWar>()) war->ShowPage(Strongholds);
  }

  void OnRecoveryClicked() {
    if (!IsHindered({{War().zhanlingID == 0, "family_recovery_tishi"},
                     {War().IsWarDay() || !War().IsInWindow(), "family_recovery_tishi_2"},
                     {War().userIsReport == 1, "family_recovery_tishi_4"}}))
      OpenChoice();
  }

  void OpenChoice() { YRUtils::OpenOver(*this, UIView::UIFamilySet); }
};
REGISTER_LOGIC(YRFamilyBattleLogic);
