/*
 * Shows the banquet's ranking page by page. The first page comes from the opener through
 * SetMetaData; after that the pager asks for pages and the replies go straight to Show, which
 * updates the pager and then the list. Pages count from 0 in here and from 1 in requests and
 * replies.
 */
#include "module/banquet/BanquetScreen.h"
#include "util/Screen.h"
#include "util/ui/Pager.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/RankPlace.h"

namespace {
// The banquet screen asks for the first page with a 10 of its own; if the two differ, the places
// come out wrong.
constexpr int guestsPerPage = 10;
}

/// A guest with her place, from 1.
struct RankedGuest {
  int place = 0;
  YRBridge::BanquetRanking_1285::Guest guest;
};

/// One page of the banquet's ranking.
class YRGuanquanLunchRankListLogic final : public RowList<RankedGuest> {
  std::vector<RankedGuest> shown;

 public:
  void Show(const std::vector<YRBridge::BanquetRanking_1285::Guest>& guests, int page) {
    shown.clear();
    // Places aren't taken from the guests but counted on from the page: page 2 starts at 20, so
    // its first guest is 21st.
    int place = page * guestsPerPage;
    for (const auto& guest : guests) shown.push_back({++place, guest});
    ReloadFromStart();
  }

 private:
  void RegisterCallback() override { OnRowClick("btn_right", &YRGuanquanLunchRankListLogic::OnLookClicked); }
  std::vector<RankedGuest> Rows() override { return shown; }

  // Rows are told apart by name, as a place belongs to someone else on the next page.
  RowKey KeyOf(const RankedGuest& ranked) const override { return ranked.guest.name; }
  void FillCell(CZAVDataGrid& cell, const RankedGuest& row) override {
    const auto& guest = row.guest;
    YRUIUtils::ShowRankPlace(cell, row.place);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(guest));
    if (!guest.familyName.empty()) SetText(cell, "lbl_camp", guest.familyName);
    SetText(cell, "lbl_time", guest.shake);
    // The player's own row has no button, so she can't open the dialogue with herself.
    PartOf(cell, "btn_right")
        ->SetVisibleAndRespondTouchRecur(guest.name != YRCacheManager::GetRoleInfoModel().GetRoleName());
  }
  void OnLookClicked(const RankedGuest& row) { YRUtils::OpenInteractLogic(row.guest.name, GetRootLogic()); }
};
REGISTER_LOGIC(YRGuanquanLunchRankListLogic);

/// Who has eaten most at the banquet?
class YRGuanquanLunchRankRootLogic final : public ZAVUILogicExtend, public BanquetRanking {
  Child<CZAVLabel> ownPlace{*this, "lbl_rank"};
  Pager pages{*this, [this](int page) { Ask(YRBridge::SendBanquetRanking_1285, page + 1, guestsPerPage); }};

  void RegisterCallback() override {
    OnReply(YRBridge::SendBanquetRanking_1285, &YRGuanquanLunchRankRootLogic::Show);
  }
  void SetMetaData(const YRBridge::BanquetRanking_1285& ranking) override {
    // Set only here; turning pages leaves the own place as it was on opening.
    ownPlace->SetString(YRUIUtils::PlaceInWords(ranking.ownRank));
    Show(ranking);
  }
  void Show(const YRBridge::BanquetRanking_1285& ranking) {
    // The pager must learn the page first, since the list numbers its guests by GetPage.
    pages.Show(ranking.page - 1, ranking.pageCount);
    if (auto* list = FindLogic<YRGuanquanLunchRankListLogic>()) list->Show(ranking.guests, pages.GetPage());
  }
};
REGISTER_LOGIC(YRGuanquanLunchRankRootLogic);
