/*
 * Shows the treasury through two separate logics. The root shows the player's yuanbao, silver and
 * contribution out of the caches and opens the donation view. The list fetches the members from
 * the server page by page, and starts over when a donation event or a membership push tells that
 * its rows are out of date.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyScreen.h"
#include "module/family_work/Views.h"
#include "protocol/requests/FamilyLists.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/FamilyRows.h"

/// The family's treasury: who gives how much, and the buildings that bless its members.
class YRLeagueCapitalRootLogic final : public ZAVMultiplexLogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};
  Child<CZAVNode> yuanbao{*this, "datagrid_yb_own"}, silver{*this, "datagrid_yl_own"};
  Child<CZAVLabel> contribution{*this, "lbl_contribute"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
    OnClick("btn_donation", [this] { YRUtils::OpenOver(*this, UIView::league_donation); });
    Follow(&YRLeagueCapitalRootLogic::ShowPurse);
  }

  void ShowPurse() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, role.GetYuanbaoNum());
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
    contribution->SetString(std::to_string(YRCacheManager::GetLeagueCacheModel().GetContributionRemain()));
  }
};
REGISTER_LOGIC(YRLeagueCapitalRootLogic);

/// The members with what they have given, in all and yesterday.
class YRLeagueCapitalListLogic final : public PagedList<YRBridge::FamilyMember> {
  // Read once, when the list is made; each page is asked for with this same id.
  const int family = YRCacheManager::GetLeagueCacheModel().GetLeagueId();

  void RegisterCallback() override {
    using Members = YRBridge::FamilyMembers_1363;
    // The three member pointers show the paged list where a reply keeps its rows, its page number
    // and its count of pages.
    PagesFrom<Members>(YRBridge::SendFamilyMembersQuery_1363, &Members::member_datas, &Members::page_index,
                       &Members::total_pages);
    OnRowClick("node_role_info", &YRLeagueCapitalListLogic::OnMember);
    OnEvent(YRDefine::Event::updateRoleDonationInfoEvent, [this] { Reload(); });
    OnMessage(YRBridge::Push::membership, [this] { Reload(); });
  }

  void AskPage(int page) override {
    constexpr int perPage = 5, givers = 2;
    // Pages count from 0 here and from 1 in the request: page 2 goes out as 3, which at five a
    // page means the eleventh to the fifteenth member.
    Ask(YRBridge::SendFamilyMembersQuery_1363, family, page + 1, perPage, givers);
  }

  RowKey KeyOf(const YRBridge::FamilyMember& member) const override { return member.role_name; }
  void FillCell(CZAVDataGrid& cell, const YRBridge::FamilyMember& member) override {
    YRUIUtils::SetLeagueMemberNode(cell, member);
    // Hidden after the shared row filler has run, so that the filler cannot show the button again.
    PartOf(cell, "btn_add_friend")->SetVisible(false);
  }

  void OnMember(const YRBridge::FamilyMember& member) {
    YRUtils::OpenInteractLogic(member.role_name, GetRootLogic());
  }
};
REGISTER_LOGIC(YRLeagueCapitalListLogic);
