/*
 * Lets the head of the family change members' posts or hand over her own. The root supplies the
 * frame, and the list does the work in one of two modes, set by the parameter it was opened with.
 * Buttons in the rows lead to Appoint, whose reply reloads the list so that the posts and the
 * enabled buttons are fresh.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/rows/FamilyRows.h"

namespace FamilyPost = YRFamilyUitls::FamilyPost;

/// The head of the family decides on the posts, or on who follows her.
class YRLeagueNewMemberRootLogic final : public ZAVMultiplexLogicExtend, public FamilyScreen {
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
  }
};
REGISTER_LOGIC(YRLeagueNewMemberRootLogic);

// The members in pages of five, with buttons for either the posts or the handover. A row is known
// by the member's role name, which is also what an appointment is sent with.
class YRLeagueNewFriendsListLogic final : public PagedList<YRBridge::FamilyMember> {
  using Member = YRBridge::FamilyMember;
  using Self = YRLeagueNewFriendsListLogic;
  const int league_id = YRCacheManager::GetLeagueCacheModel().GetLeagueId();
  // Fixed for the life of the list: "A" shows the raise and lower buttons, while other values show
  // the handover button.
  const bool changesPosts = YRUtils::Given(*this, Param::btn_click) == "A";  // else she hands the family over

  void RegisterCallback() override {
    using Reply = YRBridge::FamilyMembers_1363;
    PagesFrom<Reply>(YRBridge::SendFamilyMembersQuery_1363, &Reply::member_datas, &Reply::page_index,
                     &Reply::total_pages);
    // Posts and members may also change from outside, so the push reloads just as the reply to her
    // own appointment does.
    OnMessage(YRBridge::Push::membership, [this] { Reload(); });
    OnRowClick("node_role_info", &Self::OnMemberClicked);
    OnRowClick("btn_upwork", &Self::OnRaiseClicked);
    OnRowClick("btn_downwork", &Self::OnLowerClicked);
    OnRowClick("btn_turnto", &Self::OnHandOverClicked);
    OnReply(YRBridge::SendFamilyPost_1371, [this](const YRBridge::FamilyPost_1371&) { Reload(); });
  }

  void AskPage(int page) override {
    constexpr int countPerPage = 5;
    Ask(YRBridge::SendFamilyMembersQuery_1363, league_id, page + 1, countPerPage);
  }

  RowKey KeyOf(const Member& member) const override { return member.role_name; }
  void FillCell(CZAVDataGrid& cell, const Member& member) override {
    YRUIUtils::SetLeagueNewMemberNode(cell, member);
    YRUIUtils::SetVipFrameInNodeSmallCard(*PartOf(cell, "node_role_info"), member.role_vip_level);
    const bool isHerself = member.role_name == YRCacheManager::GetRoleInfoModel().GetRoleName();
    const int post = member.role_post;

    const auto raise = PartOf<CZAVBtn>(cell, "btn_upwork"), lower = PartOf<CZAVBtn>(cell, "btn_downwork");
    raise->SetVisibleAndRespondTouchRecur(changesPosts && !isHerself);
    lower->SetVisibleAndRespondTouchRecur(changesPosts && !isHerself);
    // A lineal member can't rise while there is a deputy, since the next step up is leader_2. A
    // normal member can still rise to lineal.
    raise->Enable(post != FamilyPost::leader_2 && !(post == FamilyPost::lineal && HasDeputy()));
    lower->Enable(post != FamilyPost::normal);
    PartOf(cell, "btn_turnto")
        ->SetVisibleAndRespondTouchRecur(!changesPosts && !isHerself && post == FamilyPost::leader_2);
  }

  /// There is one at most, and the first page has her.
  bool HasDeputy() {
    // Looks at page 0 even while a row of a later page is being filled.
    return std::ranges::any_of(GetPageDataContainer().GetPageDataAtPageIndex(0), [](const ModelPtr& row) {
      return RowOf(*row).role_post == FamilyPost::leader_2;
    });
  }

  void OnMemberClicked(const Member& member) { YRUtils::OpenInteractLogic(member.role_name, GetRootLogic()); }
  // One step up: normal becomes lineal, and lineal becomes leader_2. FillCell disables the button
  // for leader_2, who would otherwise be set to lineal here.
  void OnRaiseClicked(const Member& member) {
    Appoint(member, member.role_post == FamilyPost::lineal ? FamilyPost::leader_2 : FamilyPost::lineal);
  }
  void OnLowerClicked(const Member& member) {
    Appoint(member, member.role_post == FamilyPost::leader_2 ? FamilyPost::lineal : FamilyPost::normal);
  }
  // Handing over is the same appointment with leader_1 as the post, sent once she confirms. The
  // answer keeps its own copy of the member, because a reload may replace the row while the
  // question is open.
  void OnHandOverClicked(const Member& member) {
    if (member.role_post != FamilyPost::leader_2) return;
    YRUtils::OpenWormTipsLogic(
        *this, {.text = XMLManager::GetString("str_family_03"),
                .names = {member.role_name, std::string(XMLManager::GetString("league_post_1"))},
                .answer = [this, member] { Appoint(member, FamilyPost::leader_1); }});
  }
  void Appoint(const Member& member, int post) { Ask(YRBridge::SendFamilyPost_1371, post, member.role_name); }
};
REGISTER_LOGIC(YRLeagueNewFriendsListLogic);
