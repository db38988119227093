/*
 * Serves a player without a family with two logics: a paged list of families and the window around
 * it. The window hands the typed name to the list, which starts over from the first page and asks
 * the server page by page. The list also sends applications and withdrawals, and their answers
 * change just the row concerned, without a reload. Once the cached family id is no longer 0 and
 * nothing lies over the window, it leaves for the family's own screen.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Family.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/family/Crest.h"
#include "module/family/Views.h"
#include "protocol/requests/Family.h"
#include "protocol/requests/FamilyLists.h"
#include "util/Screen.h"
#include "util/things/FamilyCards.h"
#include "util/ui/rows/FamilyRows.h"

using YRBridge::FamilyListEntry;

/// All families, or those whose name was searched for. A player without one applies here.
class YRLeagueListLogic final : public PagedList<FamilyListEntry> {
  // Sent with each page request, so that later pages stay within the same search. Empty until the
  // first search.
  std::string search;

 public:
  void Search(std::string_view name) {
    search = name;
    // AskPage reads the stored name, so it has to be set before this call. The list starts over
    // because a page number of the old result means nothing in the new one.
    ReloadFromStart();
  }

 private:
  void RegisterCallback() override {
    using YRBridge::Families_1366;
    PagesFrom<Families_1366>(YRBridge::SendFamiliesQuery_1366, &Families_1366::league_datas,
                             &Families_1366::page_index, &Families_1366::total_pages);
    OnRowClick("btn_apply", &YRLeagueListLogic::OnBtnApplyClicked);
    OnRowClick("spt_head", &YRLeagueListLogic::OnHeadClicked);
    OnReply(YRBridge::SendFamilyApplication_1352, [] { YRUtils::ShowNotice("send_league_join_succeed"); });
    // The reply doesn't say here whether the player has applied, so the card gets that from the
    // loaded row. A family on none of the loaded pages counts as not applied for.
    OnReply(YRBridge::SendFamilyQuery_1362, [this](const YRBridge::FamilyCard_1362& family) {
      const FamilyListEntry* const row = Find(family.league_id);
      YRUtils::OpenFamilyCard(family, GetRootLogic(), row && row->league_applied != 0);
    });
    // Here or on the card of a family.
    OnMessage(YRBridge::SendFamilyApplication_1352,
              [this](const YRBridge::FamilyApplication_1352& family) { SetApplied(family.league_id, true); });
    // The notice sits in the message handler, while the one for an application hangs on this
    // list's own reply. A withdrawal made on the card therefore shows this notice too.
    OnMessage(YRBridge::SendFamilyApplicationEnd_1353,
              [this](const YRBridge::FamilyApplicationEnd_1353& family) {
                SetApplied(family.league_id, false);
                YRUtils::ShowNotice("cancel_league_join_succeed");
              });
  }

  void AskPage(int page) override {
    constexpr int familiesPerPage = 5;
    // The list counts pages from 0, the request from 1: page 0 here asks for page 1, with five
    // families to a page.
    Ask(YRBridge::SendFamiliesQuery_1366, page + 1, familiesPerPage, search);
  }

  // SetApplied finds its row by the same id, so key and message have to go on using league_id.
  RowKey KeyOf(const FamilyListEntry& family) const override { return family.league_id; }
  void FillCell(CZAVDataGrid& cell, const FamilyListEntry& family) override {
    constexpr int medals = 3;
    ShowCrest(cell, "spt_head", family.league_id);
    // Ranks 1 to 3 have a picture of their own in place of a number. Rank 2 loads
    // spt_league_rank2.png and writes no label; rank 7 loads spt_league_rank0.png and writes 7
    // into lbl_rank.
    const bool hasMedal = family.league_rank <= medals;
    PartOf<CZAVSprite>(cell, "spt")
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_league_rank{}.png",
                                                hasMedal ? family.league_rank : 0));
    if (!hasMedal) SetText(cell, "lbl_rank", family.league_rank);
    SetText(cell, "lbl_league_name", family.league_name);
    SetText(cell, "lbl_league_lv", family.league_level);
    SetText(cell, "lbl_leader_name", family.league_leader);
    // The count comes with the row, the limit from the configuration of the family's level.
    SetText(
        cell, "lbl_member_count",
        fmt::format("{}/{}", family.league_member_count,
                    ModelManager::GetJsonModel(YRDefine::JSON::league_level)[family.league_level].member));
    SetText(cell, "lbl_power", family.league_power);
    YRUIUtils::SetBtnStateByApplayState(*PartOf<CZAVBtn>(cell, "btn_apply"), family.league_applied != 0);
  }

  void OnBtnApplyClicked(const FamilyListEntry& family) {
    // One button works both ways, and the row's flag tells which. The flag isn't touched here: it
    // changes in SetApplied when the server has answered, so a request that fails leaves the row
    // as it was.
    if (family.league_applied != 0)
      Ask(YRBridge::SendFamilyApplicationEnd_1353, family.league_id);
    else
      Ask(YRBridge::SendFamilyApplication_1352, family.league_id);
  }
  // Walks through the loaded pages and gives nullptr if the family is on none of them. The pointer
  // leads to a row that the list owns, so use it at once and don't keep it beyond a reload.
  const FamilyListEntry* Find(int id) const {
    for (const auto& [page, rows] : GetPageDataContainer().Pages())
      for (const ModelPtr& row : rows)
        if (RowOf(*row).league_id == id) return &RowOf(*row);
    return nullptr;
  }
  void SetApplied(int id, bool isApplied) {
    ChangeRow(id, [isApplied](FamilyListEntry& family) { family.league_applied = isApplied; });
  }

  void OnHeadClicked(const FamilyListEntry& family) { Ask(YRBridge::SendFamilyQuery_1362, family.league_id); }
};
REGISTER_LOGIC(YRLeagueListLogic);

/// For who has no family: she looks for one, founds one, or moves to the other side of the palace.
class YRLeagueSelectLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVTextField> name{*this, "txf_league_name"};

  void RegisterCallback() override {
    OnClick("btn_search", [this] {
      // The list is a logic of its own and may not exist at that moment; the click then does
      // nothing.
      if (auto* list = FindLogic<YRLeagueListLogic>()) list->Search(name->GetString());
    });
    OnClick("btn_create_league", &YRLeagueSelectLogic::OnCreateClicked);
    OnClick("btn_reselect_camp", &YRLeagueSelectLogic::OnReselectCampClicked);
    Follow(&YRLeagueSelectLogic::EnterFamily);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const int camp = YRCacheManager::GetLeagueCacheModel().GetCampId();
    // Any other camp leaves the title as the layout has it.
    if (camp == 1 || camp == 2)
      SetText(*GetView(), "lbl_title",
              XMLManager::GetString(camp == 1 ? "league_select_east" : "league_select_west"));
  }

  static bool HasFamily() { return YRCacheManager::GetLeagueCacheModel().GetLeagueId() != 0; }

  void OnCreateClicked() {
    if (HasFamily()) return;
    // A family may take her in while the question is open, so `stands` looks at the cache again
    // and not at the check above. The VIP level is tested after her yes: with level 1 she confirms
    // and then gets the notice, with level 2 the window for founding opens.
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = XMLManager::GetString("confirm_create_league"),
                                .cancelTitle = XMLManager::GetString("confirm_create_rethink"),
                                .okTitle = XMLManager::GetString("confirm_create_resure"),
                                .stands = [] { return !HasFamily(); },
                                .answer =
                                    [this] {
                                      constexpr int foundersVip = 2;
                                      if (YRCacheManager::GetVipCacheModel().GetVIPLevel() < foundersVip)
                                        return YRUtils::ShowNotice("vip_low");
                                      YRUtils::OpenOver(*this, UIView::league_create);
                                    }});
  }

  void OnReselectCampClicked() {
    constexpr int campChangeItem = 1117;
    const auto choose = [] { YRUtils::OpenFromMainScene(UIView::camp_select); };
    // With at least one item she goes straight to the choice. Otherwise the same step is handed to
    // the buying window to go on with. It captures nothing, so it doesn't depend on this window
    // being there still.
    if (YRCacheManager::GetItemBagDataModel().GetItemCount(campChangeItem) > 0) return choose();
    YRUtils::OpenConfirmBuyAndUseLogic(*this, campChangeItem, choose);
  }

  /// A family has taken her in: nothing is left to look for. Windows that lie over the list end first.
  void EnterFamily() {
    // The short delay lets the handler that led here return before the window is left, so that the
    // logic isn't closed in the middle of its own call.
    if (HasFamily() && !GetView()->IsBehindScreen())
      After(0.01, [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
  }
};
REGISTER_LOGIC(YRLeagueSelectLogic);
