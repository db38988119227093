/*
 * Lists the family's members and offers on each row what the player's post permits: another post,
 * expulsion, leaving, the password. PostOf settles which post counts for a row, since the loaded
 * rows can lag behind. Most changes lead to a reload; a handover of the family is just remembered
 * by name until the first page comes anew. A timer redraws the posts each second, so that the time
 * of a delegate runs down.
 */
#include "common/NodeEffects.h"
#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/Doors.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "module/family_people/Views.h"
#include "module/mainscene/BottomBar.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/ui/rows/FamilyRows.h"
#include "util/ui/rows/PlayerOf.h"

/// The family's members, with what the player's post lets her do to each.
class YRLeagueFriendsListLogic final : public PagedList<YRBridge::FamilyMember> {
  using Member = YRBridge::FamilyMember;
  using Self = YRLeagueFriendsListLogic;
  // Taken once, when the list is made, so that each page asked for belongs to the same family
  // whatever the cache says later.
  const int family = Family().GetLeagueId();
  std::string newHead;  // to whom the player has handed the family over since the first rows came

  static YRLeagueCacheModel& Family() { return YRCacheManager::GetLeagueCacheModel(); }
  static bool IsHerself(const Member& member) {
    return member.role_name == YRCacheManager::GetRoleInfoModel().GetRoleName();
  }
  // Use this and not role_post wherever a post matters. After a handover the loaded rows still
  // have the old posts: the player's own comes from the cache instead, and the member in newHead
  // counts as leader_1.
  int PostOf(const Member& member) const {
    if (IsHerself(member)) return Family().GetLeaguePost();
    return member.role_name == newHead ? YRFamilyUitls::FamilyPost::leader_1 : member.role_post;
  }

  void RegisterCallback() override {
    using Reply = YRBridge::FamilyMembers_1363;
    PagesFrom<Reply>(YRBridge::SendFamilyMembersQuery_1363, &Reply::member_datas, &Reply::page_index,
                     &Reply::total_pages);
    OnMessage(YRBridge::Push::membership, [this] { Reload(); });
    OnEvent(YRDefine::Event::updateRoleDonationInfoEvent, [this] { Reload(); });
    OnRowClick("node_role_info", &Self::OnMemberClicked);
    OnRowClick("btn_post", &Self::OnPostClicked);
    OnRowClick("btn_expel", &Self::OnExpelClicked);
    OnRowClick("btn_leave", &Self::OnLeaveClicked);
    OnClick("btn_password", [this] {
      const bool hasNone = Family().GetLeaguePassword().empty();
      YRUtils::OpenOver(*this, hasNone ? UIView::UILeaguePassword1 : UIView::UILeaguePassword2);
    });

    // Having left, she has no member list to stay on. The bar's handler does what a tap on its
    // family button does; without a bar she goes back to the main logic.
    OnReply(YRBridge::SendFamilyExit_1357, [](const YRBridge::FamilyExit_1357&) {
      if (auto* bar = FindLogic<BottomBar>())
        bar->OnBtnLeagueClicked();
      else
        YRUtils::BackToMainLogic();
    });
    OnReply(YRBridge::SendFamilyExpulsion_1358, [this] { Reload(); });
    // Asked for by the window of the posts, which has closed by now.
    OnMessage(YRBridge::SendFamilyPost_1371, [this](const YRBridge::FamilyPost_1371& given) {
      // An ordinary change of post is read anew from the server. A handover isn't: its name is
      // kept, and PostOf corrects the row until fresh ones arrive.
      if (given.goal_position != YRFamilyUitls::FamilyPost::leader_1) return Reload();
      newHead = given.goal_name;
      YRUtils::ShowNotice("str_family_04");
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    // Redraws just the post of each cell. This counts down a delegate's time and puts the ordinary
    // plate back when it has run out. It also brings the new head's plate after a handover, which
    // no reload follows.
    Every(1, [this] {
      ForEachCell([this](CZAVDataGrid& cell, const Member& member) { ShowPost(cell, member); });
    });
  }

  void TakePage(int page, bool hasData, bool wasAsked) override {
    // Page 0 brings fresh rows with posts of their own, so the remembered name must not override
    // them any longer. It goes before the base takes the page, so that cells filled from there on
    // already use the new rows.
    if (page == 0) newHead.clear();
    PagedList::TakePage(page, hasData, wasAsked);
  }
  void AskPage(int page) override {
    constexpr int rowsPerPage = 5;
    // Pages count from 0 in the list and from 1 in the request.
    Ask(YRBridge::SendFamilyMembersQuery_1363, family, page + 1, rowsPerPage);
  }

  RowKey KeyOf(const Member& member) const override { return member.role_name; }
  void FillCell(CZAVDataGrid& cell, const Member& member) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), PlayerOf(member));
    ShowContribution(cell, member);
    ShowPost(cell, member);
    ShowPowers(cell, member);
  }

  static void ShowContribution(CZAVDataGrid& cell, const Member& member) {
    constexpr float room = 300;
    SetText(
        cell, "lbl_contribution",
        fmt::format("{}{}   {}{}", XMLManager::GetString("Contribution_league_total"),
                    member.role_contribution_total, XMLManager::GetString("Contribution_league_yesterday"),
                    member.role_contribution_lastday));
    // Comes after the text is set, since the text decides how far the label has to shrink to fit
    // into the 300.
    YRUtils::ShrinkInto(*PartOf(cell, "lbl_contribution"), room);
  }

  /// A delegate has a plate of her own until her time is over.
  void ShowPost(CZAVDataGrid& cell, const Member& member) {
    // The flag comes with the row and stays 1 while the list is open, so the time is needed as
    // well. The row's time is brought to milliseconds to be compared with the server's clock; with
    // nothing left she gets the plate of her post again.
    const std::int64_t left =
        YRUtils::InMilliseconds(member.role_delegate_time) - YRUtils::GetCurrServerTime();
    const bool isDelegate = member.role_isdelegate == 1 && left > 0;
    PartOf(cell, "node_delegate")->SetVisible(isDelegate);
    if (!isDelegate) return YRUIUtils::ShowFamilyPost(cell, "spt_post", PostOf(member));
    SetText(cell, "lbl_delegate_time", YRUtils::GetTimeStr(left));
    PartOf<CZAVSprite>(cell, "spt_post")
        ->SetSpriteFilePathRelative("MIRELOT_M_RES/image/misc_new/spt/spt_league_logo.png");
  }

  /// What the player's own post lets her do to her.
  void ShowPowers(CZAVDataGrid& cell, const Member& member) {
    constexpr int leader = YRFamilyUitls::FamilyPost::leader_1;
    // Both posts are the corrected ones, so the buttons of a cell filled after a handover follow
    // the new order.
    const int own = Family().GetLeaguePost(), post = PostOf(member);
    const auto show = [&cell](std::string_view button, bool isOffered) {
      PartOf(cell, button)->SetVisibleAndRespondTouchRecur(isOffered);
    };
    show("btn_post", YRFamilyUitls::HasPowerToPromotionOrDemotionTo(own, post));
    // Smaller numbers are higher posts: with 2 she may expel a 3, but neither another 2 nor a 1.
    // Her own row never offers it, since there both numbers are the same.
    show("btn_expel", own < post);
    show("btn_leave", IsHerself(member));
    show("btn_password", own == leader && post == leader);
  }

  void OnMemberClicked(const Member& member) {
    if (!IsHerself(member)) YRUtils::OpenInteractLogic(member.role_name, GetRootLogic());
  }

  void OnPostClicked(const Member& member) {
    YRUtils::OpenOver(*this, UIView::UIFamilyPost, Param::roleinfo_grant_job(member));
  }

  void OnExpelClicked(const Member& member) {
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("league_refuse_name"),
                                       .names = {member.role_name},
                                       .answer = [this, name = member.role_name] {
                                         // The name was copied into the answer, because a reload
                                         // may replace the row while the question is open.
                                         Ask(YRBridge::SendFamilyExpulsion_1358, name);
                                       }});
  }

  void OnLeaveClicked(const Member& member) {
    // The head is stopped before the question. The button is offered on the player's own row, for
    // which PostOf reads the cache: after a handover she can leave as soon as the cache has her
    // new post, even if the row is still old.
    if (PostOf(member) == YRFamilyUitls::FamilyPost::leader_1) return YRUtils::ShowNotice("str_family_01");
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("confirm_quit_league"),
                                       .answer = [this] { Ask(YRBridge::SendFamilyExit_1357); }});
  }
};
REGISTER_LOGIC(YRLeagueFriendsListLogic);
