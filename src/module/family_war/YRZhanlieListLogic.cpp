/*
 * Shows the members in their order of battle and lets a commander move them up or down by one
 * place. One query brings the whole order, which stands as page 0 of the list. A move swaps two
 * neighbours in the page data and redraws their cells, but sends nothing, so the rows on the
 * screen are the working copy until the order is saved. After a new login TellModel copies that
 * working copy back into the battle model.
 */
#include <utility>

#include "module/family_war/FamilyWar.h"
#include "protocol/requests/FamilyWar.h"
#include "protocol/requests/Session.h"
#include "util/Screen.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/rows/FamilyRows.h"

/// The order of battle: the family's members as they go into the war. Its commanders can move them.
class YRZhanlieListLogic final : public PagedList<FamilyFighterPtr> {
  // Read once for the life of the list. It decides both whether the arrows are shown and whether
  // Move does anything.
  const bool commands = War().CommandsWar();

  static YRFamilyBattleCacheModel& War() { return YRCacheManager::GetFamilyBattleCacheModel(); }

  void RegisterCallback() override {
    PagesFrom<YRBridge::BattleOrderState_1424>(YRBridge::SendBattleOrderQuery_1424,
                                               &YRBridge::BattleOrderState_1424::fighters,
                                               [](const YRBridge::BattleOrderState_1424& order) {
                                                 ShowCount(static_cast<int>(order.fighters.size()));
                                               });
    OnMessage(YRBridge::SendEnterGame_1003, &YRZhanlieListLogic::TellModel);
    OnRowClick("btn_up", &YRZhanlieListLogic::OnUpClicked);
    OnRowClick("btn_down", &YRZhanlieListLogic::OnDownClicked);
  }

  // The page number is ignored, since the reply carries the whole order.
  void AskPage(int) override {
    War().AddReportList({});  // a refusal leaves none
    ShowCount(0);
    Ask(YRBridge::SendBattleOrderQuery_1424);
  }
  /// Whom she has moved stays there until she saves it.
  void Renew() override {}
  /// A new connection has made it forget the members, whose order is still to be saved.
  void TellModel() {
    // The reference writes straight into the model. Filling it row by row keeps the order on the
    // screen, and its size is what FillCell takes for the last place.
    auto& fighters = War().GetReportList();
    fighters.clear();
    for (int row = 0; row < GetRowsCount(); ++row) fighters.push_back(FighterAt(row));
  }
  static void ShowCount(int members) {
    if (auto* war = FindLogic<FamilyWar>()) war->SetReportNum(members);
  }

  void FillCell(CZAVDataGrid& cell, const FamilyFighterPtr& fighter) override {
    const FamilyFighter& member = *fighter;
    SetText(cell, "lbl_force", fmt::format("{}-{}", member.forceMin, member.forceMax));
    SetText(cell, "lbl_recovery", fmt::format("{}-{}", member.recoveryMin, member.recoveryMax));
    YRUIUtils::ShowFamilyPost(cell, "leagueIcon", member.zhiwei);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), {.name = member.name,
                                                                 .headInfo = member.headIcon,
                                                                 .gender = member.sex,
                                                                 .roleId = member.id,
                                                                 .vipLevel = member.vip,
                                                                 .level = member.lev});
    SetText(cell, "battle_index",
            fmt::format("{}{}", XMLManager::GetString("family_sort"), member.sortIndexCopy));
    const int last = static_cast<int>(War().GetReportList().size());
    // Places count from 1. Among 5 members, the one at place 1 can't go up and the one at place 5
    // can't go down.
    ShowArrow(cell, "btn_up", member.sortIndexCopy > 1);
    ShowArrow(cell, "btn_down", member.sortIndexCopy < last);
  }
  void ShowArrow(CZAVDataGrid& cell, std::string_view name, bool leadsOn) const {
    const auto arrow = PartOf<CZAVBtn>(cell, name);
    // Without command the arrows vanish; for a commander an arrow that leads nowhere stays visible
    // but disabled.
    arrow->SetVisibleAndRespondTouchRecur(commands);
    arrow->Enable(leadsOn);
  }

  void OnUpClicked(const FamilyFighterPtr&, CZAVDataGrid& cell) { Move(cell.GetIndex(), -1); }
  void OnDownClicked(const FamilyFighterPtr&, CZAVDataGrid& cell) { Move(cell.GetIndex(), 1); }

  /// Two neighbours change places. Their cells stay, each with the other's member.
  void Move(int row, int way) {
    const int other = row + way;
    // Checked at each tap, because the time for changes may have ended since the arrows were
    // drawn.
    if (IsHindered({{!commands, "str_low_power"}, {!War().IsInWindow(), "family_report_tishi_4"}})) return;
    if (other < 0 || other >= GetRowsCount()) return;
    FamilyFighterPtr &moved = FighterAt(row), &neighbour = FighterAt(other);
    // The place numbers stay with the rows while the members change. If row 2 holds A at place 3
    // and row 3 holds B at place 4, then A gets 4 and B gets 3, and after the second swap row 2
    // holds B at 3 and row 3 holds A at 4.
    std::swap(moved->sortIndexCopy, neighbour->sortIndexCopy);
    std::swap(moved, neighbour);
    ShowMoved(row, other);
    ShowMoved(other, row);
  }
  // Returns a reference into the page data itself, which is why the swap in Move changes the list.
  // The row must exist and hold exactly a FamilyFighterPtr.
  FamilyFighterPtr& FighterAt(int row) {
    const auto& rows = GetPageDataContainer().GetPageDataAtPageIndex(0);
    return *std::any_cast<FamilyFighterPtr>(&rows[static_cast<std::size_t>(row)]->table);
  }
  /// The row glides in from where the member stood before.
  void ShowMoved(int row, int from) {
    CZAVDataGrid *const cell = GetDataGridByIndex(row), *const before = GetDataGridByIndex(from);
    if (!cell) return;  // out of view
    FillCell(*cell, FighterAt(row));
    if (!before || cell->GetChildren().empty()) return;
    CZAVNode& content = *cell->GetChildren().front();
    // A quick second tap may come while the last glide still runs; two at once would pull the
    // content in different ways.
    content.StopAllActions();
    // The offset is relative to the cell. With the cell at height 300 and the former one at 200,
    // the content starts at -100 and glides to 0.
    content.SetPosition({0, before->GetPositionY() - cell->GetPositionY()});
    content.RunAction(MoveTo(0.2, {0, 0}));
  }
};
REGISTER_LOGIC(YRZhanlieListLogic);
