/*
 * Lists the player's proposals page by page, or recommended partners if there are none. A request
 * for proposals leads to OnProposals, which shows them or asks for recommendations; both ways end
 * in Show, which also refreshes the controls around the list. Page numbers are kept here, since
 * the base list is told of a single page. A clock renews the remaining times and reloads when a
 * proposal runs out. Proposing goes through Search and OnFound, which check both sides before the
 * writing window opens.
 */
#include <algorithm>
#include <variant>

#include "data/cache/YRMarriageCacheModel.h"
#include "define/Features.h"
#include "engine/graphics/Theme.h"
#include "module/marriage/Doors.h"
#include "module/marriage/MarriageHub.h"
#include "module/marriage/MarriageTabs.h"
#include "module/marriage/RowClock.h"
#include "module/marriage/Views.h"
#include "protocol/requests/Marriage.h"
#include "protocol/requests/Partners.h"
#include "protocol/requests/Players.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"

namespace {

// Compared with record_state; a number other than these three is shown as closed.
constexpr int waits = 0, accepted = 1, refused = 2;  // states of a proposal

}  // namespace

/// Proposals that the player has sent and received. While there is none, the server names some who might like
/// to get one.
class YRMarriageProposalListLogic final
    : public PagedList<std::variant<ProposalRow, YRBridge::RecommendedPartner>>,
      public MarriagePages {
  using Row = std::variant<ProposalRow, YRBridge::RecommendedPartner>;
  static constexpr std::int16_t search = 1;  // the tag of 1071, which else opens the player's card

  RowClock clock{*this, [this] { ShowTimes(); }};
  // Both describe the reply on the screen and feed GetControls. They may lag behind wantedPage
  // while a request is under way.
  int page = 1, pages = 0;
  int wantedPage = 1;  // until it is here
  bool isEmpty = false;
  bool isAskedQuietly = false;

  static YRMarriageCacheModel& Model() { return YRCacheManager::GetMarriageCacheModel(); }
  static std::int64_t EndOf(const ProposalRow& proposal) {
    constexpr int lasts = 24 * 3600;
    // Widened before the addition, so that a late time cannot overflow 32 bits: 2147400000 + 86400
    // is 2147486400, above the limit of 2147483647.
    return std::int64_t{proposal.send_time} + lasts;
  }

  void RegisterCallback() override {
    OnRowClick("btn_view", &YRMarriageProposalListLogic::OnView);
    OnRowClick("btn_tiqin", &YRMarriageProposalListLogic::OnPropose);
    OnRowClick("datagrid_card_small", &YRMarriageProposalListLogic::OpenCard);
    OnReply(YRBridge::SendQueryProposalList_1270, &YRMarriageProposalListLogic::OnProposals);
    OnReply(YRBridge::SendPartnersQuery_1272, &YRMarriageProposalListLogic::OnRecommended);
    OnMessage(YRBridge::SendQueryPlayerInfoMessage_1071, &YRMarriageProposalListLogic::OnFound);
    // Sent, and answered, in windows of their own.
    OnMessage(YRBridge::SendProposal_1269, &YRMarriageProposalListLogic::Reload);
    OnMessage(YRBridge::SendProposalResponse_1271, &YRMarriageProposalListLogic::Reload);
    OnMessage(YRBridge::Push::proposals, &YRMarriageProposalListLogic::FollowLetters);
  }
  /// Somebody has written. That keeps her from nothing, and a hidden tab asks when it is opened.
  void FollowLetters() {
    // The flag is meant for this one Reload and is cleared right after it, so AskPage has to run
    // within the call. Later requests are then asked in the usual way.
    isAskedQuietly = IsShown();
    if (isAskedQuietly) Reload();
    isAskedQuietly = false;
  }
  /// An answer to her own letter comes without a word.
  void OnShownAgain() override { Reload(); }

  // Rows.

  void AskPage(int /*always the first*/) override {
    // The base's page number is ignored; wantedPage, set by TurnTo, says what to ask for.
    constexpr int rowsPerPage = 7;
    if (isAskedQuietly)
      AskQuietly(YRBridge::SendQueryProposalList_1270, wantedPage, rowsPerPage);
    else
      Ask(YRBridge::SendQueryProposalList_1270, wantedPage, rowsPerPage);
  }
  // An empty further page sends the player to page 1. There the test for a further page fails, so
  // an empty first page goes on to the recommendations instead of turning again and again.
  void OnProposals(const YRBridge::QueryProposalList_1270& proposals) {
    // Done before the early returns, because Search looks through this cached list for a pending
    // proposal.
    Model().UpdateProposalInfo(proposals);
    // The last letter of a further page may be gone meanwhile.
    if (proposals.people_tbl.empty() && wantedPage > 1) return TurnTo(1);
    page = proposals.current_page_idx;
    // Recommendations have no pages, so the count is 0 whatever the server says, and GetControls
    // then reports none.
    pages = proposals.people_tbl.empty() ? 0 : proposals.total_page_count;
    clock.Start();
    // Show is not reached on this path; the rows and isEmpty stay as they were until the
    // recommendations arrive.
    if (proposals.people_tbl.empty()) return Ask(YRBridge::SendPartnersQuery_1272);
    Show({proposals.people_tbl.begin(), proposals.people_tbl.end()});
  }
  void OnRecommended(const YRBridge::Partners_1272& people) { Show({people.begin(), people.end()}); }
  void Show(std::vector<Row> rows) {
    // Read before rows is moved from below.
    isEmpty = rows.empty();
    SetKnownPages(1);
    ShowPage(0, std::move(rows));
    // Comes last, as UpdateControls needs the new page numbers and isEmpty. Under a root of
    // another type the cast gives null and nothing is refreshed.
    if (auto* screen = dynamic_cast<MarriageScreen*>(GetRootLogic())) screen->UpdateControls();
  }

  RowKey KeyOf(const Row& row) const override {
    return std::visit([](const auto& one) { return RowKey(std::string(PlayerOf(one).name)); }, row);
  }
  // The two kinds of row use different cells. FillCell relies on this: it touches the state nodes
  // only for proposals and returns early for a recommended partner.
  std::string_view StyleOf(const Row& row) const override {
    return std::holds_alternative<ProposalRow>(row) ? std::string_view(GetRowStyle())
                                                    : "datagrid_marriage_tiqin_recommend_item";
  }
  void FillCell(CZAVDataGrid& cell, const Row& row) override {
    const auto card = PartOf(cell, "datagrid_card_small");
    if (const auto* partner = std::get_if<YRBridge::RecommendedPartner>(&row)) {
      YRUIUtils::ShowPlayer(*card, PlayerOf(*partner));
      SetText(cell, "lbl_charm", partner->meili);
      return;
    }
    const auto& proposal = std::get<ProposalRow>(row);
    YRUIUtils::ShowPlayer(*card, PlayerOf(proposal));
    SetText(cell, "lbl_charm", proposal.charm);
    ShowState(cell, proposal);
  }
  static void ShowState(CZAVNode& cell, const ProposalRow& proposal) {
    const bool isMine = proposal.initiative == 1, isWaiting = proposal.record_state == waits;
    // The key joins direction and state: a waiting proposal of the player's own gives "1_0" and so
    // "proposal_title_1_0", a received one that was refused gives "0_2".
    const std::string state = fmt::format("{}_{}", isMine ? 1 : 0, proposal.record_state);
    PartOf(cell, "node_type1")->SetVisible(isWaiting);
    PartOf(cell, "node_type2")->SetVisible(!isWaiting);
    // The heart marks a waiting letter of one's own; a waiting letter from somebody else gets the
    // button that opens it for an answer.
    PartOf(cell, "btn_heart")->SetVisible(isWaiting && isMine);
    PartOf(cell, "btn_view")->SetVisible(isWaiting && !isMine);
    if (isWaiting) {
      SetText(cell, "lbl_state_title", XMLManager::GetString("proposal_title_" + state));
      SetText(cell, "lbl_state_warn", XMLManager::GetString("proposal_warn_" + state));
      SetText(cell, "lbl_remaining_time", RowClock::TimeUntil(EndOf(proposal)));
    } else {
      const bool isAccepted = proposal.record_state == accepted, isRefused = proposal.record_state == refused;
      const auto title = PartOf<CZAVLabel>(cell, "lbl_state_title2");
      // A state that is neither accepted nor refused has no text by number and falls back to the
      // closed title, in faded ink.
      title->SetString(TextWith(isAccepted || isRefused ? "proposal_title_" + state : "proposal_title_closed",
                                YRUtils::GetChineseTimeStr(proposal.send_time)));
      title->SetColour(isAccepted ? Colour{0, 120, 40} : isRefused ? Colour{190, 30, 20} : Theme::fadedInk);
    }
  }
  void ShowTimes() {
    if (!IsShown()) return;
    bool hasEnded = false;
    ForEachCell([&](CZAVDataGrid& cell, const Row& row) {
      const auto* proposal = std::get_if<ProposalRow>(&row);
      // Recommended partners and settled proposals have no time running.
      if (!proposal || proposal->record_state != waits) return;
      SetText(cell, "lbl_remaining_time", RowClock::TimeUntil(EndOf(*proposal)));
      hasEnded = hasEnded || clock.HasEnded(EndOf(*proposal));
    });
    // Reloading waits until the walk over the cells is done, and happens once even if several
    // proposals end together.
    if (hasEnded) Reload();
  }

  // Letters.

  void OnView(const Row& row) {
    // The button is visible on received, waiting proposals, so the row holds a ProposalRow and
    // "receive" lets the book offer its answers.
    YRUtils::OpenOver(*this, UIView::marriage_proposal_book,
                      Param::proposal_book_param({std::get<ProposalRow>(row), "receive"}));
  }
  void OpenCard(const Row& row) {
    std::visit([this](const auto& one) { YRUtils::OpenInteractLogic(PlayerOf(one).name, GetRootLogic()); },
               row);
  }

  // To whom?

  void OnPropose(const Row& row) { Search(std::get<YRBridge::RecommendedPartner>(row).name); }
  /// A player has at most one proposal under way.
  void Search(std::string_view name) override {
    if (name.empty()) return;
    const std::vector<ProposalRow>& sent = Model().GetProposalInfo().people_tbl;
    // Only proposals sent by the player and still waiting stand in the way; received ones do not.
    // If there is none, the player is looked up and OnFound carries on from there.
    const auto pending = std::ranges::find_if(
        sent, [](const ProposalRow& one) { return one.initiative == 1 && one.record_state == waits; });
    if (pending == sent.end()) return AskTagged(search, YRBridge::SendQueryPlayerInfoMessage_1071, name);
    if (pending->role_name == name) return YRUtils::ShowNotice("proposal_tip_has_send");
    YRUtils::ShowNotice("proposal_tip_has_send_to", pending->role_name);
  }
  void OnFound(ZAVByteArray& pack) {
    // Replies to 1071 asked for other purposes arrive here too; the tag lets through those that
    // Search asked for.
    if (pack.GetExt() != search) return;
    const auto* found = ReplyOf<PlayerCard>(pack);
    if (!found) return;
    const int firstLevel = YRDefine::FunctionsOpenedByLevel::YR_Marriage;
    // The first check that fails gives the notice. A married player who searches for their own
    // name is therefore told of the marriage, not that it is themselves.
    if (found->level < firstLevel) return YRUtils::ShowNotice("proposal_tip_not_enabled_by_lv", firstLevel);
    if (!found->couple_info.empty()) return YRUtils::ShowNotice("proposal_tip_has_marriaged");
    if (found->roleName == YRCacheManager::GetRoleInfoModel().GetRoleName())
      return YRUtils::ShowNotice("proposal_tip_yourself");
    YRUtils::OpenOver(*this, UIView::marriage_proposal, Param::proposal_target(*found));
  }

  // Around the list.

  MarriageControls GetControls() const override {
    return {.hasPages = pages > 0, .page = page, .pages = pages, .canSearch = true, .isEmpty = isEmpty};
  }
  void TurnTo(int to) override {
    // Set before the reload, because AskPage reads it.
    wantedPage = to;
    ReloadFromStart();
  }
};
REGISTER_LOGIC(YRMarriageProposalListLogic);
