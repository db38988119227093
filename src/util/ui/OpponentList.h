#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "common/Notices.h"
#include "framework/lists/RowList.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/rows/PlayerOf.h"

/// A list that can look for a player by name.
struct OpponentSearch {
  virtual ~OpponentSearch() = default;
  virtual void QueryPlayerHandler(std::string_view name) = 0;
};

/// Players whom one can challenge or befriend: some that the server picks, or those of a name. The last row,
/// which holds nobody, looks for others. A list says how it asks, what a row shows and what its buttons do.
/// The row has a mark such as "btn_bg", "node_container" with the opponent and "node_refresh" with the offer
/// to look for others.
template <class Opponent>
class OpponentList : public PagedList<std::optional<Opponent>>, public OpponentSearch {
 protected:
  using Row = std::optional<Opponent>;
  enum class LastRow : std::uint8_t { LooksForOthers, None };

  /// Of the row's style; by it the row itself takes taps. So does the mark, which may lie over it.
  explicit OpponentList(std::string_view rowName, std::string_view markName = "btn_bg")
      : markName(markName), marked(*this, markName) {
    this->OnRowClick(rowName, &OpponentList::OnRowClicked);
    this->OnRowClick(markName, &OpponentList::OnRowClicked);
  }

  virtual void AskForAny() = 0;
  virtual void AskFor(const std::string& name) = 0;
  virtual void ShowOpponent(CZAVDataGrid& cell, const Opponent& opponent) = 0;

  void ShowOpponents(std::vector<Opponent> opponents, LastRow last = LastRow::LooksForOthers) {
    if (wantedName && opponents.empty()) YRUtils::ShowNotice("query_player_not_found");
    std::vector<Row> rows(std::make_move_iterator(opponents.begin()),
                          std::make_move_iterator(opponents.end()));
    if (last == LastRow::LooksForOthers) rows.emplace_back();
    ShowRows(std::move(rows));
  }
  /// Those whom the server has picked stay until she looks for others: it would pick others again.
  void Renew() override {
    if (this->IsAwaiting()) PagedList<Row>::Renew();
  }
  /// With a reason, that is the answer to a name: there is nobody of it.
  void OnNobody(int code) {
    if (The<Refusals>().IsReason(code) && std::exchange(wantedName, {})) ShowOpponents({});
  }

 private:
  const std::string_view markName;
  MarkedRow marked;
  std::optional<std::string> wantedName;  // until the answer comes

  void ShowRows(std::vector<Row> rows) {
    wantedName.reset();
    marked.Forget();
    this->SetKnownPages(1);
    this->ShowPage(0, std::move(rows));
    this->MoveToItemAtIndex(0);
  }

  void QueryPlayerHandler(std::string_view name) override {
    wantedName = name;
    this->ReloadFromStart();
  }
  void AskPage(int /*page*/) override { wantedName ? AskFor(*wantedName) : AskForAny(); }

  RowKey KeyOf(const Row& opponent) const override {
    return opponent ? std::string(PlayerOf(*opponent).name) : std::string();
  }
  void FillCell(CZAVDataGrid& cell, const Row& opponent) override {
    PartOf(cell, "node_container")->SetVisibleAndRespondTouchRecur(opponent.has_value());
    PartOf(cell, markName)->SetVisible(opponent.has_value());
    PartOf(cell, "node_refresh")->SetVisible(!opponent);
    if (!opponent) return;
    ShowOpponent(cell, *opponent);
    marked.Show(cell);
  }

  void OnRowClicked(const Row& opponent, CZAVDataGrid& cell) {
    if (opponent) return marked.Mark(cell);
    wantedName.reset();
    this->ReloadFromStart();
  }
};
