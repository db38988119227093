#pragma once

#include <algorithm>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "common/NodeEffects.h"
#include "common/ServerTime.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "framework/LogicManager.h"
#include "module/marriage/MarriageTabs.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"

/// A list of the server, each entry of which leads to those who fight about it: contests and couples. Both
/// views keep their own page.
template <class Entry>
class FightersOfOne : public PagedList<std::variant<Entry, YRMarriageCacheModel::PlacedFighter>>,
                      public MarriagePages {
 public:
  /// The type of the rest after a fight, the button in a fighter's row that begins one, and the push that
  /// brings the fighters. It may come after the reply that leads to them, and again while they are on show.
  FightersOfOne(int restType, std::string_view fightButton, int fightersPush)
      : restType(restType), fightButton(fightButton) {
    this->OnEvent(YRDefine::Event::updateCDTimeEvent, [this] {
      if (isInside && isResting != IsResting()) this->Reload();
    });
    this->OnMessage(fightersPush, [this] {
      areFightersNewer = true;
      if (isInside) this->Reload();
    });
    this->OnEvent(YRDefine::Event::updateMarriageInfoEvent, [this] { FollowWedding(); });
  }

 protected:
  using PlacedFighter = YRMarriageCacheModel::PlacedFighter;
  using Row = std::variant<Entry, PlacedFighter>;
  static constexpr int rowsPerPage = 10;

  struct Pages {
    int page = 1, count = 0;
  };
  Pages entries, fighters;
  bool isInside = false;          // among the fighters of one entry
  bool areFightersNewer = false;  // than the entries

  virtual void AskEntries(int page, std::string_view name) = 0;
  /// Asks for those of the entry on show, and then calls `Enter`.
  virtual void AskFighters() = 0;
  virtual YRMarriageCacheModel::FighterPage FightersOn(int page, std::string_view name) = 0;
  virtual void Fill(CZAVDataGrid& cell, const Entry& entry) = 0;
  virtual void Fill(CZAVDataGrid& cell, const MarriageFighter& fighter) = 0;

  static void ShowTitle(CZAVNode& cell, std::string_view button, std::string_view text) {
    YRUtils::UpdateButtonText(*PartOf<CZAVBtn>(cell, button), XMLManager::GetString(text));
  }
  /// She has chosen an entry.
  void SetOut() {
    fighters.page = 1;
    hasLeft = false;
  }
  void Enter() {
    isInside = true;
    searched.clear();
    this->ReloadFromStart();
  }
  /// What was asked for after a new login may come when she is no longer there.
  void EnterUnlessLeft() {
    if (hasLeft) return;
    isInside ? this->Reload() : Enter();
  }
  void Leave() {
    isInside = false;
    hasLeft = true;
    searched.clear();
    TellScreen();  // "Back" has done its work, even if the list does not come
    this->TakeRows({});
    this->ReloadFromStart();
  }
  /// The entry that she was in is gone.
  void LeaveWhatIsGone() {
    if (isInside) Leave();
  }
  void ShowEntries(int page, int pageCount, const std::vector<Entry>& rows) {
    // The last of a further page may be over meanwhile.
    const bool isGone = rows.empty() && wantedPage > 1;
    entries = {page, pageCount};
    areFightersNewer = false;
    if (isGone && !isInside) return TurnTo(1);
    if (!isInside) Show({rows.begin(), rows.end()});
  }
  /// Whether the rows are only those that she has searched for.
  bool IsFound() const { return !searched.empty(); }

  /// For the marriage screen, where both views have pages and a search.
  MarriageControls ControlsWith(std::string_view title, std::string_view left, std::string_view right) const {
    const Pages& shown = isInside ? fighters : entries;
    return {.title = title,
            .left = left,
            .right = right,
            .hasPages = true,
            .page = shown.page,
            .pages = shown.count,
            .restUntil = isInside ? GetRest() : 0,
            .canSearch = true,
            .isEmpty = isEmpty};
  }

 private:
  const int restType;
  const std::string_view fightButton;
  bool hasLeft = false;    // since she chose the entry
  bool isResting = false;  // as the rows show it
  bool isEmpty = false;
  bool wasSingle = IsSingle();
  int wantedPage = 1;    // of the entries
  std::string searched;  // she alone is shown

  static bool IsSingle() { return YRCacheManager::GetMarriageCacheModel().IsSingle(); }
  /// It ends the contest for her hand, and there is a new couple; a divorce parts one.
  void FollowWedding() {
    if (wasSingle == IsSingle()) return;
    wasSingle = !wasSingle;
    if (isInside)
      Leave();
    else if (this->IsLoaded(0))
      this->Reload();
  }

  std::int64_t GetRest() const { return YRCacheManager::GetRoleInfoModel().GetCDInfoByType(restType).ctime; }
  bool IsResting() const { return YRUtils::InMilliseconds(GetRest()) > YRUtils::GetExactServerTime(); }

  void TurnTo(int page) final { Find("", page); }
  void Find(std::string_view name, int page) {
    searched = name;
    (isInside ? fighters.page : wantedPage) = page;
    this->ReloadFromStart();
  }
  void Search(std::string_view name) final {
    if (!name.empty() || IsFound()) Find(name, 1);  // who is found stands there
  }
  void ShowAll() final {
    if (isInside) Leave();
  }

  /// With a new connection the fighters are forgotten.
  void Renew() final { isInside ? AskFighters() : PagedList<Row>::Renew(); }
  /// The fighters are at hand, and may have changed meanwhile. A search ends with its tab.
  void OnShownAgain() final {
    const bool hadSearched = !std::exchange(searched, "").empty();
    isInside || hadSearched ? this->ReloadFromStart() : PagedList<Row>::OnShownAgain();
  }

  void AskPage(int /*always the first*/) final {
    if (!isInside) return AskEntries(std::max(wantedPage, 1), searched);
    auto shown = FightersOn(std::max(fighters.page, 1), searched);
    if (shown.rows.empty() && shown.pageCount > 0)
      shown = FightersOn(shown.page, searched);  // the last has left
    fighters = {shown.page, shown.pageCount};
    isResting = IsResting();
    Show({shown.rows.begin(), shown.rows.end()});
  }
  void Show(std::vector<Row> rows) {
    isEmpty = rows.empty();
    this->SetKnownPages(1);
    this->ShowPage(0, std::move(rows));
    TellScreen();
  }
  void TellScreen() {
    if (auto* screen = dynamic_cast<MarriageScreen*>(this->GetRootLogic())) screen->UpdateControls();
  }

  RowKey KeyOf(const Row& row) const final {
    return std::visit([](const auto& one) { return RowKey(NameOf(one)); }, row);
  }
  static const std::string& NameOf(const auto& one) {
    if constexpr (requires { one.role_name; })
      return one.role_name;
    else
      return one.husband_role_name;
  }
  std::string_view StyleOf(const Row& row) const final {
    return std::holds_alternative<Entry>(row) ? std::string_view(this->GetRowStyle()) : "datagrid_arena_item";
  }
  void FillCell(CZAVDataGrid& cell, const Row& row) final {
    if (const Entry* entry = std::get_if<Entry>(&row)) return Fill(cell, *entry);
    const auto& fighter = std::get<PlacedFighter>(row);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(fighter));
    YRUIUtils::UpdateDataGrid_SetGender(cell, fighter.gender);
    SetText(cell, "lbl_rank", fighter.place);
    SetText(cell, "lbl_lotluck", fighter.lotluck);
    SetText(cell, "lbl_attack", fmt::format("{}-{}", fighter.attack_low, fighter.attack_high));
    Fill(cell, fighter);
    if (isResting) PartOf<CZAVBtn>(cell, fightButton)->Enable(false);
  }
};
