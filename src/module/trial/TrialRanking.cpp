/*
 * Shows the ranking of trials page by page. The screen's pager gives a page to the list, which
 * takes it from its store or asks the server; the list then fills its rows and passes the ranking
 * back to the screen, which sets the pager and the player's own figures. Pages count from 0 here
 * and from 1 in the protocol, so they are converted on the way out and on the way in.
 */
#include <algorithm>
#include <map>

#include "module/trial/TrialRequests.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/ui/Pager.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"
#include "util/ui/rows/RankPlace.h"

/// What the list tells the screen around it.
struct TrialRankingHead {
  virtual ~TrialRankingHead() = default;
  virtual void RefreshViewInfo(const YRBridge::TrialRanking_1534& ranking) = 0;
};

/// Somebody in the ranking, with her place from 1.
struct RankedTrial {
  int place = 0;
  YRBridge::TrialRanking_1534::Player player;
};

/// From 0, as the pager counts.
static int PageOf(const YRBridge::TrialRanking_1534& ranking) {
  constexpr int mostPages = 10'000;
  // Page 1 becomes 0, and a reply with 0 or less also counts as the first. The upper limit keeps
  // the places computed in Show within an int: 9999 * 32767 is about 328 million.
  return std::clamp(ranking.page, 1, mostPages) - 1;
}

/// One page of the ranking of trials. Pages that have come are kept.
class YRExpFightRankVerList final : public PagedList<RankedTrial> {
  static constexpr int perPage = 10;
  int page = 0;
  // By page from 0. Renew empties it, so that a fresh start does not show old places.
  std::map<int, YRBridge::TrialRanking_1534> known;

 public:
  void SetOneViewInfo(int newPage) {
    // Set before the reload, because AskPage reads the page from this field and not from its
    // argument.
    page = newPage;
    ReloadFromStart();
  }

 private:
  void RegisterCallback() override {
    OnRowClick("btn_check_click", &YRExpFightRankVerList::OnBtn_Check_ClickClick);
    OnReply(YRBridge::SendTrialRanking_1534, &YRExpFightRankVerList::OnRanking);
  }

  void Renew() override {
    known.clear();
    PagedList::Renew();
  }
  void AskPage(int /*always the first*/) override {
    const auto found = known.find(page);
    // The protocol wants pages from 1, hence page + 1.
    found == known.end() ? Ask(YRBridge::SendTrialRanking_1534, page + 1, perPage) : Show(found->second);
  }
  void OnRanking(const YRBridge::TrialRanking_1534& ranking) {
    // Taken from the reply and not from what was asked, so that the key in the store, the places
    // and the pager agree on the page that came.
    page = PageOf(ranking);
    // A page that comes again replaces the kept one, and Show reads from the stored copy.
    Show(known[page] = ranking);
  }
  void TellScreen(const YRBridge::TrialRanking_1534& ranking) {
    // The list needs no particular screen around it: where the root is not a TrialRankingHead,
    // nobody is told.
    if (auto* screen = dynamic_cast<TrialRankingHead*>(GetRootLogic())) screen->RefreshViewInfo(ranking);
  }
  void Show(const YRBridge::TrialRanking_1534& ranking) {
    std::vector<RankedTrial> rows;
    // Places run on across pages. On page 2 with 10 a page it starts at 20, and the first row gets
    // 21. The size comes from the reply, since the server may give another than was asked for.
    int place = page * ranking.perPage;
    for (const auto& player : ranking.players) rows.push_back({++place, player});
    // For the base class there is a single page, its page 0; turning the server's pages is the
    // work of the screen's pager.
    SetKnownPages(1);
    ShowPage(0, std::move(rows));
    TellScreen(ranking);
  }

  RowKey KeyOf(const RankedTrial& row) const override { return row.player.role_name; }
  void FillCell(CZAVDataGrid& cell, const RankedTrial& row) override {
    const auto& player = row.player;
    YRUIUtils::ShowRankPlace(cell, row.place);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(player));
    SetText(cell, "lbl_fightvalue", player.trialLevel);
    PartOf(cell, "sp_woman")->SetVisible(player.gender == 0);
    PartOf(cell, "sp_man")->SetVisible(player.gender != 0);
    SetText(cell, "lbl_office_or_meili",
            fmt::format("{}  {}", YRUtils::GetGuanPinNameByGuanPinLevel(player.rank),
                        player.titles.empty()
                            ? std::string(YRUtils::GetGuanXianByGuanPinLevel(player.rank, player.gender))
                            : YRUtils::GetGuanPinTitle(player.titles)));
    // The player's own row has no button to interact with herself.
    PartOf(cell, "btn_check_click")
        ->SetVisible(player.role_name != YRCacheManager::GetRoleInfoModel().GetRoleName());
  }

  void OnBtn_Check_ClickClick(const RankedTrial& row) {
    YRUtils::OpenInteractLogic(row.player.role_name, GetRootLogic());
  }
};
REGISTER_LOGIC(YRExpFightRankVerList);

/// Who has come furthest in the trials.
class YRExpFightRank final : public ZAVUILogicExtend, public TrialRankingHead {
  BottomBarHere bar{*this};
  Child<CZAVLabel> ownLevel{*this, "lbl_my_exp_fight_lv"}, ownPlace{*this, "lbl_my_rank"};
  Pager pager{*this, [](int page) {
                if (auto* list = FindLogic<YRExpFightRankVerList>()) list->SetOneViewInfo(page);
              }};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::GoBack(*this); });
  }
  void CustomInitializeAfterDataAndResLoaded() override { pager.Show(0, 1); }

  void RefreshViewInfo(const YRBridge::TrialRanking_1534& ranking) override {
    // The pager is set from the reply too, so it follows the page that the list really shows.
    pager.Show(PageOf(ranking), ranking.pages);
    ownLevel->SetString(TextWith("lbl_level_ji", ranking.ownTrialLevel));
    // Place 0 stands for nobody in the ranking and gets a text instead of a number.
    ownPlace->SetString(ranking.ownPlace == 0 ? std::string(XMLManager::GetString("rank_desc_gt1000"))
                                              : std::to_string(ranking.ownPlace));
  }
};
REGISTER_LOGIC(YRExpFightRank);
