/*
 * Lays out the ranks as pages of palaces and starts the fights and visits that they offer. Nothing
 * is drawn until the server has told how many hold each rank: SetPagesCount asks for it, and
 * OnHolders then loads the ladder at the player's own page. Standing compares each palace with the
 * player's rank and level, and FillCell and ShowButtons follow it. The ladder depends on
 * PromotionHub for the page in front and the challenges left, and does without it where none is
 * found. A change of rank drops the counts and begins the loading again.
 */
#include <map>
#include <optional>

#include "data/config/Levels.h"
#include "module/guide/GuideTarget.h"
#include "module/intrigues/Doors.h"
#include "module/palace/Events.h"
#include "module/palace/LadderPage.h"
#include "module/palace/PalaceChallenge.h"
#include "module/palace/PalaceMap.h"
#include "module/palace/PromotionHub.h"
#include "module/palace/Views.h"
#include "protocol/requests/OfficialRanks.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"

namespace {

constexpr int ranksPerPage = 4;
constexpr int topRank = 19, firstPalaceToVisit = 12, firstLevelOfPalaceFight = 10;

/// 0 without one.
int OwnRank() { return std::max(0, YRCacheManager::GetRoleInfoModel().GetOfficerRank()); }
// Rounds up, then counts from 0: ranks 1 to 4 are on page 0, and rank 5 gives 8 / 4 - 1 = 1. Rank
// 0 would give -1 and is raised to 0.
int PageOf(int rank) { return std::max(0, (rank + ranksPerPage - 1) / ranksPerPage - 1); }

/// How the player stands to a palace of the ladder.
struct Standing {
  // At most one of these three holds. For a palace two or more ranks above the player's, none
  // does.
  bool isOwn, isNext, isPassed;
  bool isOpen;  // the next one, and the player's level is high enough for it

  explicit Standing(const OfficialRankRow& palace) {
    const int rank = OwnRank();
    isOwn = palace.rank == rank;
    isNext = palace.rank == rank + 1;
    isPassed = palace.rank < rank;
    isOpen = isNext && palace.grade <= YRCacheManager::GetRoleInfoModel().GetRoleLv();
  }
};

}  // namespace

/// The ladder: a palace for each official rank, four to a page. From here the player fights for the next
/// rank, against the examiners of her own, and against other officials.
class YRPromotionPalaceScrollLogic final : public TypedList<const OfficialRankRow*, ZAVDataScrollLogicExtend>,
                                           public GuideTarget {
  using PalacePtr = const OfficialRankRow*;

  // The rows of the list are pointers into this table, so it has to stay in place while they are
  // in use.
  const std::vector<OfficialRankRow>& palaces =
      ModelManager::GetJsonModel(YRDefine::JSON::official_rank).Rows();
  std::optional<std::map<int, int>> holders;  // how many hold each rank, when the server has said so
  Need counts{*this, [this] { return holders || !IsShown(); }, [this] { AskForHolders(); }};

  static PromotionHub* Hub() { return FindLogic<PromotionHub>(); }

  void RegisterCallback() override {
    OnRowClick("spt_challenge", &YRPromotionPalaceScrollLogic::OnChallengeClicked);
    OnRowClick("btn_palace_duel", &YRPromotionPalaceScrollLogic::OnDuelClicked);
    OnRowClick("btn_palace_enter", &YRPromotionPalaceScrollLogic::Visit);
    OnRowClick("btn_palace_watch", &YRPromotionPalaceScrollLogic::Visit);
    OnClick("btn_examine_2", &YRPromotionPalaceScrollLogic::OnExaminersClicked);
    OnClick("btn_palace_fight", &YRPromotionPalaceScrollLogic::LeadToPalaceFight);
    OnEvent(YRDefine::Event::update_palace_data_event, &YRPromotionPalaceScrollLogic::RequestData);
    OnEvent(YRDefine::Event::officialRankChanged, &YRPromotionPalaceScrollLogic::OnRankChanged);
    Follow(&YRPromotionPalaceScrollLogic::FillCells);
    OnReply(YRBridge::SendRankCountsQuery_1201, &YRPromotionPalaceScrollLogic::OnHolders);
    OnReply(YRBridge::SendPromotionQuery_1211, &YRPromotionPalaceScrollLogic::OnAssessmentKind);
    OnReply(YRBridge::SendPalaceResidentsQuery_1282, [this](const PalaceMeta& residents) {
      if (const YRUtils::Departure left{*this}) OpenPalaceMap(residents);
    });
  }

  // Loading. The palaces show when it is known who holds them.

  void SetPagesCount() override {
    // Without the counts no number of pages is set. OnHolders starts the loading again once they
    // are there.
    if (!holders) return AskForHolders();
    // Rounds up, so a last page that is not full still counts: 19 palaces make 22 / 4 = 5 pages.
    SetMaxPagesCount((static_cast<int>(palaces.size()) + ranksPerPage - 1) / ranksPerPage);
    OnNotifyPagesCountSetted();
  }
  void OnShownAgain() override { RequestData(); }
  void RequestData() {
    // Counts that are already there are kept; OnRankChanged is what drops them.
    if (!holders) AskForHolders();
  }
  /// Only while the ladder is on show.
  void AskForHolders() {
    const bool isOnShow = Hub() && Hub()->GetPageIndex() == 0;
    // Several paths lead here, and a request that may still be answered must not be sent twice.
    const bool isAsked = The<ReplyWait>().MayBeAnswered(YRBridge::SendRankCountsQuery_1201.id);
    if (isOnShow && !isAsked) Ask(YRBridge::SendRankCountsQuery_1201);
  }
  void OnHolders(const YRBridge::RankCounts_1201& reply) {
    // Noted before the counts are replaced, as it tells a first load from a mere update.
    const bool stood = holders.has_value();
    // Starts from an empty map, so a rank that the reply leaves out does not keep its old count.
    holders.emplace();
    for (const auto& [rank, count] : reply.ranks) (*holders)[rank] = count;
    if (stood) return;  // she may look at another page of the ladder
    ReloadAt(PageOf(OwnRank()));
    // Comes after the reload, so that the result of a challenge opens over a ladder that has been
    // loaded.
    if (Hub()) Hub()->InitView();
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }
  void OnRankChanged() {
    // The counts go first: with them still there, the reload would set its pages at once and not
    // ask the server.
    holders.reset();
    Reload();
  }
  void LoadOnePageData(int page) override {
    if (!holders) return;
    if (!IsLoaded(page)) {
      const auto first = static_cast<std::size_t>(page * ranksPerPage);
      std::vector<PalacePtr> rows;
      // The last page may be shorter: with 19 palaces page 4 starts at index 16 and takes three
      // rows.
      for (std::size_t i = first; i < std::min(first + ranksPerPage, palaces.size()); ++i)
        rows.push_back(&palaces[i]);
      AddRows(page, std::move(rows));
    }
    // Reported for a page loaded earlier as well as for one filled just now.
    OnNotifyOnePageDataLoaded(page, IsLoaded(page));
  }

  void OnCurrentPageChanged(int page, int pages) override {
    // A parent that is not a LadderPage is simply not told.
    if (auto* around = dynamic_cast<LadderPage*>(GetParentLogic())) around->ShowArrows(page, pages);
  }

  /// The palaces climb the page from side to side.
  void TakePage(int page, bool hasData, bool wasAsked) override {
    // The base class goes first, because the cells moved below are the ones it has placed.
    ZAVDataScrollLogicExtend::TakePage(page, hasData, wasAsked);
    const Size room = GetScrollView().GetContentSize();
    for (int i = 0; i < ranksPerPage; ++i) {
      // The base class has to be named: the one-argument GetDataGridByIndex declared below hides
      // its overload with a page.
      CZAVDataGrid* const cell = ZAVDataScrollLogicExtend::GetDataGridByIndex(page, i);
      if (!cell) return;
      // The lowest cell touches the bottom and the fourth the top. In a room 700 high, cells of
      // 160 are 180 apart: 0, 180, 360 and 540, where 540 + 160 = 700.
      const float step = (room.height - cell->GetContentSize().height) / (ranksPerPage - 1);
      cell->SetPosition(i % 2 == 0 ? 0 : room.width - cell->GetContentSize().width,
                        step * static_cast<float>(i));
    }
  }

  /// The guide points at the player's own palace.
  CZAVDataGrid* GetDataGridByIndex(int /*index*/) override {
    // The index asked for is ignored. Rank 6 leads to page 1, cell 1, and a player without a rank
    // is shown the palace of rank 1.
    const int rank = std::max(1, OwnRank());
    return ZAVDataScrollLogicExtend::GetDataGridByIndex(PageOf(rank), (rank - 1) % ranksPerPage);
  }

  // A palace.

  void FillCells() {
    if (!holders) return;  // they are on their way
    // Palaces without a cell at the moment are passed over, and FillCell draws them when they get
    // one.
    for (int i = 0; i < std::ssize(palaces); ++i)
      if (CZAVDataGrid* const cell =
              ZAVDataScrollLogicExtend::GetDataGridByIndex(i / ranksPerPage, i % ranksPerPage))
        FillCell(*cell, &palaces[static_cast<std::size_t>(i)]);
  }
  void FillCell(CZAVDataGrid& cell, const PalacePtr& palace) override {
    const Standing standing(*palace);
    // Lit are the player's own palace and the next one if her level is enough for it. The rest are
    // drawn grey, those already passed among them.
    const bool isLit = standing.isOwn || standing.isOpen;
    const auto show = [&](std::string_view sprite, const std::string& picture) {
      PartOf<CZAVSprite>(cell, sprite)->SetSpriteFilePathRelative(picture, !isLit);
    };
    show("spt_palace", fmt::format("MIRELOT_M_RES/image/palace/{}.png", palace->rank));
    show("spt_palace_name", fmt::format("MIRELOT_M_RES/image/palace_name/{}.png", palace->rank));
    show("spt_title", fmt::format("title_rank_{}.png", palace->rank));
    for (const std::string_view ground : {"spt_name_bg", "spt_title_bg"})
      PartOf<CZAVSprite>(cell, ground)->SetIsGrey(!isLit);
    const auto count = holders->find(palace->rank);
    // A rank that the server did not mention counts as held by nobody.
    SetText(cell, "lbl_holders", count == holders->end() ? 0 : count->second);

    PartOf(cell, "node_own_mark")->SetVisible(standing.isOwn);
    PartOf(cell, "spt_glow")->SetVisible(standing.isOpen);
    // Marks what is still out of reach: the next palace while the level is too low, and those
    // above it. Passed palaces are grey but not locked.
    PartOf(cell, "node_lock")->SetVisible(!isLit && !standing.isPassed);
    SetText(cell, "lbl_level", TextWith("rank_lv_des", palace->grade));
    PartOf(cell, "spt_passed")->SetVisible(standing.isPassed);
    ShowButtons(cell, *palace, standing);
  }

  static void ShowButtons(CZAVDataGrid& cell, const OfficialRankRow& palace, const Standing& standing) {
    // The highest palace is not won this way.
    for (const std::string_view way : {"spt_challenge", "btn_palace_duel"})
      PartOf(cell, way)->SetVisible(standing.isOpen && palace.rank != topRank);
    const auto examiners = PartOf<CZAVBtn>(cell, "btn_examine_2");
    examiners->SetVisible(standing.isOwn);
    // Without the hall around it the number of challenges is unknown, and the button stays off.
    examiners->Enable(Hub() && Hub()->GetCanChallengeNumHandler() >= 1);
    const auto fight = PartOf<CZAVBtn>(cell, "btn_palace_fight");
    fight->SetVisible(standing.isOwn);
    fight->Enable(YRCacheManager::GetRoleInfoModel().GetRoleLv() >= firstLevelOfPalaceFight);
    const bool canBeVisited = palace.rank >= firstPalaceToVisit;
    // Both buttons lead to Visit; which one shows depends only on whether the palace is the
    // player's own.
    PartOf(cell, "btn_palace_enter")->SetVisible(canBeVisited && standing.isOwn);
    PartOf(cell, "btn_palace_watch")->SetVisible(canBeVisited && !standing.isOwn);
  }

  // Fights.

  void LeadToPalaceFight() { YRUtils::LeaveFor(*this, UIView::UIPalaceFight); }
  void LeadToExaminerOfNextRank() {
    // Difficulty 0 stands for the next rank, so a player without a rank meets the examiner of rank
    // 1.
    YRUtils::LeaveFor(*this, UIView::UIPromotionWatchActing,
                      Param::challenge_palace_npc_info({.difficulty = 0, .rank = OwnRank() + 1}));
  }

  void LeadToHoldersOfNextRank() { YRUtils::LeaveFor(*this, UIView::UIPalaceFightPvP); }

  void OnChallengeClicked(const PalacePtr& palace) {
    if (HasRenownFor(*palace)) LeadToExaminerOfNextRank();
  }
  void OnDuelClicked(const PalacePtr& palace) {
    constexpr int againstHolder = 1;
    // The type sent is only the question. The reply decides between examiner and holders in
    // OnAssessmentKind, so a duel can still lead to an examiner.
    if (HasRenownFor(*palace)) QueryPromotionAssessTypeHandler(againstHolder);
  }
  /// Where it is too little, the player is offered the way to more.
  bool HasRenownFor(const OfficialRankRow& palace) {
    // A click that arrives while another page is in front counts for nothing, and no offer is
    // made.
    if (!Hub() || Hub()->GetPageIndex() != 0) return false;
    // The table is indexed from 0 and the ranks start at 1, so rank 5 is in row 4.
    const std::int64_t needed =
        ModelManager::GetJsonModel(YRDefine::JSON::official_rank)[palace.rank - 1].prestige;
    // Captures the amount by value, because the tips keep this check after the method has
    // returned. The renown is read anew at each call.
    const auto lacksIt = [needed] { return YRCacheManager::GetRoleInfoModel().GetRenown() < needed; };
    if (!lacksIt()) return true;
    YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("shengwanglin_poor", needed),
                                       .okTitle = XMLManager::GetString("rob_shengwanglin"),
                                       .stands = lacksIt,
                                       .answer = [this] { LeadToPalaceFight(); }});
    return false;
  }

  void OnExaminersClicked() {
    // Asks again although the button is switched off at 0, since the number may have changed after
    // the button was drawn.
    if (Hub() && Hub()->GetCanChallengeNumHandler() > 0)
      YRUtils::OpenOver(*this, YRDefine::UIView::UITipsChooseDifficulty);
  }

  /// The server says whether the next rank is won from an examiner or from those who hold it.
  void QueryPromotionAssessTypeHandler(int type) { Ask(YRBridge::SendPromotionQuery_1211, type); }
  void OnAssessmentKind(const YRBridge::PromotionState_1211& reply) {
    // Any kind other than 0 leads to the holders.
    reply.kind == 0 ? LeadToExaminerOfNextRank() : LeadToHoldersOfNextRank();
  }

  // Visits.

  void Visit(const PalacePtr& palace) { Ask(YRBridge::SendPalaceResidentsQuery_1282, palace->rank); }
};
REGISTER_LOGIC(YRPromotionPalaceScrollLogic);
