/*
 * Holds the three family tabs and decides when their lists load again. Other code marks a list
 * dirty through the setters, and the mark is used up when its tab is next shown. The applicants'
 * tab and its badge follow the player's post in the league cache.
 */
#include <array>

#include "common/CountBadge.h"
#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

/// The people of the family on three tabs: the members, what has happened, and who wants to join. The last
/// one is only for those who have a post.
class YRLeagueMemberRootLogic final : public ZAVMultiplexLogicExtend,
                                      public FamilyMembersScreen,
                                      public FamilyScreen {
  // These values index both lists and isDirty, so a new tab needs its place in each, in the same
  // order.
  enum Page { Members, Records, Applicants };
  static constexpr std::array lists{"YRLeagueFriendsListLogic", "YRLeagueInfoListLogic",
                                    "YRLeagueApplyInfoListLogic"};

  BottomBarHere bar{*this};
  Child<CZAVNode> badge{*this, "datagrid_new_message"};
  std::array<bool, lists.size()> isDirty{};  // the list loads anew when its tab is next shown

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
    OnClick("btn_add_member", &YRLeagueMemberRootLogic::OnRecruitClicked);
    OnReply(YRBridge::SendFamilyAdvert_1377,
            [](const YRBridge::FamilyAdvert_1377&) { YRUtils::ShowNotice("league_recruit_succeed"); });
    OnEvent(YRDefine::Event::updateapplynumber, [this] {
      SetDirty(Applicants, true);
      // Reloads at once if the applicants' tab is open; otherwise its mark waits for
      // OnPageChanged.
      LoadAnew(GetCurPageIndex());
    });
    Follow(&YRLeagueMemberRootLogic::ShowApplicants);
  }

  void SetMemberListDataDirty(bool dirty) override { SetDirty(Members, dirty); }
  void SetRecordListDataDirty(bool dirty) override { SetDirty(Records, dirty); }
  void SetDirty(Page page, bool dirty) { isDirty[page] = dirty; }

  void OnPageLoaded(int page) override { isDirty[static_cast<std::size_t>(page)] = false; }
  void OnPageChanged(int /*before*/, int page) override { LoadAnew(page); }
  void LoadAnew(int page) {
    const auto number = static_cast<std::size_t>(page);
    // Reads and clears the mark in one step, so several changes before a visit cost a single
    // reload.
    if (!std::exchange(isDirty[number], false)) return;
    if (auto* list = dynamic_cast<ZAVDataListLogicExtend*>(FindSubLogicObject(lists[number])))
      list->ReloadFromStart();
  }

  void ShowApplicants() {
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    const bool mayDecide = family.GetLeaguePost() != YRFamilyUitls::FamilyPost::normal;
    GetTabBtnByIndex(Applicants)->SetVisibleAndRespondTouchRecur(mayDecide);
    YRUIUtils::UpdateMsgNotifyNumHandler(&*badge, mayDecide ? family.GetLeagueApplyNumber() : 0);
    // Without this, a player who loses her post while on tab 2 would stay on a page whose button
    // is gone.
    if (!mayDecide && GetCurPageIndex() == Applicants) ChangePageByPageIndex(Members);
  }

  void OnRecruitClicked() {
    constexpr std::int64_t rest = 600;
    const std::int64_t last = YRCacheManager::GetRoleInfoModel().GetLastRecruitTime();
    // Server time is in milliseconds, the last advert in seconds. With the last one at 1000, a
    // click at 1600 is still refused and one at 1601 goes through.
    if (YRUtils::GetCurrServerTime() / 1000 - last <= rest)
      return YRUtils::ShowNotice("league_recruit_limit");
    Ask(YRBridge::SendFamilyAdvert_1377);
  }
};
REGISTER_LOGIC(YRLeagueMemberRootLogic);
