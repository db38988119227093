/*
 * Base of the lists of officials to challenge, shown as one page with an extra row at the end. A
 * search or a refresh leads to AskPage, which has the derived list ask for anybody or for a name;
 * the derived list passes the officials it gets to ShowOfficials. That adds the empty row, which
 * FillCell draws as the refresh cell and OnRowClicked turns into a new request. A tap on an
 * official marks his row instead.
 */
#pragma once

#include <fmt/format.h>

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/config/Levels.h"
#include "module/palace/PalaceFight.h"
#include "util/Screen.h"
#include "util/ui/CardFaceParts.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Meters.h"
#include "util/ui/SmallCard.h"

/// Officials whom the player can challenge: some that the server picks, or those of a name. The last row,
/// which holds nobody, looks for others. A list says how it asks and what its buttons do.
template <class Official>
class OfficialList : public PagedList<std::optional<Official>>, public OfficialSearch {
 protected:
  using Row = std::optional<Official>;

  // PagedList depends on the template parameter, so its members are found only through this->.
  OfficialList() { this->OnRowClick("datagrid_palace_fight_player", &OfficialList::OnRowClicked); }

  virtual void AskForAny() = 0;
  virtual void AskFor(const std::string& name) = 0;
  /// What the player can hope for.
  virtual void ShowChance(CZAVLabel& status, const Official&) const { status.SetVisible(false); }

  void ShowOfficials(std::vector<Official> officials) {
    std::vector<Row> rows(std::make_move_iterator(officials.begin()),
                          std::make_move_iterator(officials.end()));
    // Three officials make four rows, and an empty answer still leaves one row to ask again with.
    rows.emplace_back();
    // The name is dropped once its result is shown, so the next refresh asks for anybody and
    // doesn't repeat the search.
    wantedName.clear();
    // Has to come before ShowPage: FillCell consults the mark for each cell, and a name from the
    // old list could light up in the new one.
    marked.Forget();
    this->SetKnownPages(1);
    this->ShowPage(0, std::move(rows));
    this->MoveToItemAtIndex(0);
  }

 private:
  MarkedRow marked{*this, "btn_bg"};
  std::string wantedName;  // "" for any

  void QueryPlayerHandler(std::string_view name) override {
    wantedName = name;
    this->RefreshWithClearInnerData(0);
  }
  void AskPage(int /*page*/) override { wantedName.empty() ? AskForAny() : AskFor(wantedName); }

  void FillCell(CZAVDataGrid& cell, const Row& official) override {
    // An official and the refresh row share one cell layout. Both sides are set here in either
    // case, before the return for the empty row.
    PartOf(cell, "node_container")->SetVisibleAndRespondTouchRecur(official.has_value());
    PartOf(cell, "btn_bg")->SetVisible(official.has_value());
    PartOf(cell, "node_refresh")->SetVisible(!official);
    if (!official) return;
    const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
    PartOf<CZAVLabel>(cell, "lbl_title")
        ->SetString(fmt::format("{}{}{}", ranks.GetOfficialNameByRank(official->rank),
                                XMLManager::GetString("space"),
                                ranks.GetRankNameByRankAndGender(official->rank, official->gender)));
    ShowChance(*PartOf<CZAVLabel>(cell, "lbl_status"), *official);
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), {.name = official->roleName,
                                                            .headInfo = official->head_info,
                                                            .gender = official->gender,
                                                            .roleId = official->role_id,
                                                            .vipLevel = official->vip_level,
                                                            .campId = official->camp_id,
                                                            .level = official->lv});
    YRUIUtils::SetDataLabelInAttrNode(
        *PartOf(cell, "datagrid_attack"),
        ValueRange{static_cast<double>(official->minAttack), static_cast<double>(official->maxAttack)});
    YRUIUtils::SetRenown(*PartOf(cell, "datagrid_renown"), official->rank, official->tokenNum);
    marked.Show(cell, official->roleName);
  }

  void OnRowClicked(const Row& official) {
    if (!official) return this->RefreshWithClearInnerData(0);
    // The cell is found by the address of its row, not by the name, so official has to refer to
    // the list's own row; a copy would match nothing. Rows without a cell are passed over. The
    // mark itself goes by roleName, which lets FillCell show it again.
    for (int i = 0; i < this->GetRowsCount(); ++i)
      if (CZAVDataGrid* cell = this->GetDataGridByIndex(i);
          cell && &this->RowOf(*cell->GetModel()) == &official)
        marked.Mark(official->roleName, *cell);
  }
};
