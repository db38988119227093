/*
 * Shows the ranking of one palace in pages of ten. The root logic keeps the whole ranking that it
 * was given, cuts out the page that the pager asks for and numbers its rows. It then hands them
 * with the palace to the list logic, which knows only the page on display.
 */
#include "module/palace/PalaceMap.h"
#include "module/palace/Residents.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"
#include "util/ui/Pager.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/RankPlace.h"

/// Somebody in the ranking, with her place from 1.
struct RankedOfficial {
  int place = 0;
  YRBridge::PalaceRanking_1281::Occupant official;
};

/// One page of the ranking.
class YRPromotionRankListLogic final : public RowList<RankedOfficial> {
 public:
  // The palace and the rows are stored before the reload, because Rows and FillCell read them from
  // the members.
  void Show(int ofPalace, std::vector<RankedOfficial> officials) {
    palace = ofPalace;
    shown = std::move(officials);
    ReloadFromStart();
  }

 private:
  int palace = 0;
  std::vector<RankedOfficial> shown;

  void RegisterCallback() override { OnRowClick("btn_right", &YRPromotionRankListLogic::OnLookClicked); }
  // Hands out a copy, so the page stays in the member for a later reload.
  std::vector<RankedOfficial> Rows() override { return shown; }

  RowKey KeyOf(const RankedOfficial& ranked) const override { return ranked.official.name; }
  void FillCell(CZAVDataGrid& cell, const RankedOfficial& row) override {
    const auto& official = row.official;
    YRUIUtils::ShowRankPlace(cell, row.place);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(official));
    if (!official.unionName.empty()) SetText(cell, "lbl_camp", official.unionName);
    YRUIUtils::SetRenown(*PartOf(cell, "datagrid_renown"), palace, official.shengwang);
    PartOf<CZAVSprite>(cell, "spt_tag")
        ->SetSpriteFilePathRelative(
            ResidentPicture(HasSettled(official.lastTime) ? "rank_join" : "rank_out"));
    // The player's own row has no button, so she cannot open the interaction window on herself.
    PartOf(cell, "btn_right")->SetVisible(official.name != YRCacheManager::GetRoleInfoModel().GetRoleName());
  }

  void OnLookClicked(const RankedOfficial& row) {
    YRUtils::OpenInteractLogic(row.official.name, GetRootLogic());
  }
};
REGISTER_LOGIC(YRPromotionRankListLogic);

/// Who holds the rank of a palace, by renown.
class YRPromotionRankRootLogic final : public ZAVUILogicExtend {
  static constexpr int perPage = 10;

  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> renown{*this, "datagrid_renown"};
  Child<CZAVLabel> ownPlace{*this, "lbl_rank"};
  Child<CZAVSprite> title{*this, "spTitle"};
  Pager pager{*this, [this](int page) { ShowPage(page); }};
  // Paging cuts from this one copy, so turning a page asks for nothing and places cannot shift
  // between pages.
  const YRBridge::PalaceRanking_1281 ranking = YRUtils::Given(*this, Param::palace_ranking);

  void RegisterCallback() override { Follow(&YRPromotionRankRootLogic::ShowRenown); }
  void ShowRenown() { YRUIUtils::SetMyselfRenown(*renown); }

  void CustomInitializeAfterDataAndResLoaded() override {
    ownPlace->SetString(YRUIUtils::PlaceInWords(ranking.rank));
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/palace_name/r_{}.png", ranking.palace));
    ShowPage(0);
  }

  void ShowPage(int page) {
    std::vector<RankedOfficial> rows;
    const int count = static_cast<int>(ranking.occupants.size());
    // Rounds up: 23 occupants give (23 + 9) / 10 = 3 pages, 20 give 2, and an empty ranking gives
    // 0.
    pager.Show(page, (count + perPage - 1) / perPage);
    // Pages count from 0 and places from 1. Of 23 occupants, page 2 takes the indices 20 to 22 and
    // shows the places 21 to 23. An empty ranking still passes an empty page on.
    for (int i = page * perPage; i < std::min((page + 1) * perPage, count); ++i)
      rows.push_back({i + 1, ranking.occupants[static_cast<std::size_t>(i)]});
    if (auto* list = FindLogic<YRPromotionRankListLogic>()) list->Show(ranking.palace, std::move(rows));
  }
};
REGISTER_LOGIC(YRPromotionRankRootLogic);
