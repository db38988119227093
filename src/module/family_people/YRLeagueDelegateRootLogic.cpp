/*
 * Runs a screen of four tabs that share one button, one tip and one picture. ShowTab draws them
 * from the chosen tab and the cached family; it serves both as the callback of the tabs and as the
 * method given to Follow, so the tab is the only state kept here. The button goes by the tab: on
 * the first it applies after a question, on the second it fetches the applicants, whose reply
 * opens the review.
 */
#include <array>

#include "common/NodeEffects.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "module/family_people/DelegateReview.h"
#include "module/family_people/Views.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/ui/OneOf.h"

/// The hall of the delegates, who speak for the family at court: here one applies, and the heads of the
/// family decide. Two more tabs are not open yet.
class YRLeagueDelegateRootLogic final : public ZAVUILogicExtend, public FamilyScreen {
  enum Tab { Apply = 1, Review = 2 };
  enum State { UnderReview = 1, IsDelegate = 2, Rejected = 3 };

  BottomBarHere bar{*this};
  Need heads{*this, YRBridge::SendOwnFamilyQuery_1361};  // who decide
  Child<CZAVBtn> action{*this, "btn_ok"};
  Child<CZAVLabel> tip{*this, "lbl_tip"};
  Child<CZAVSprite> figure{*this, "spt_role"};
  Child<CZAVNode> badge{*this, "datagrid_new_message"};
  const int firstTab = YRUtils::Given(*this, Param::def_selected_idx_hanliyuan);
  OneOf tabs{*this, {"btn_apply", "btn_check", "btn_waijiao", "btn_meeting"}, [this](int) { ShowTab(); }};

  static YRLeagueCacheModel& Family() { return YRCacheManager::GetLeagueCacheModel(); }
  // The tabs count from 0, the enum from 1: the first button gives 0 + 1 = Apply.
  int GetTab() const { return tabs.Get() + 1; }

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
    OnClick("btn_ok", &YRLeagueDelegateRootLogic::OnActionClicked);
    OnReply(YRBridge::SendDelegateApplication_1418,
            [] { YRUtils::ShowNotificationNormal(XMLManager::GetString("league_info_15"), 1); });
    // The review screen doesn't ask for its data, so this one leaves only when the reply is there
    // to pass on.
    OnReply(YRBridge::SendDelegateApplicantsQuery_1419,
            [this](const YRBridge::DelegateApplicants_1419& applications) {
              YRUtils::LeaveFor(*this, UIView::UILeagueDelegateCheck,
                                Param::delegate_applications(applications));
            });
    Follow(&YRLeagueDelegateRootLogic::ShowTab);
  }

  // The parameter counts from 1 like Tab: coming back from the review brings 2, which chooses
  // index 1. With 0 or less the first tab opens.
  void CustomInitializeAfterDataAndResLoaded() override { tabs.Choose(firstTab > 0 ? firstTab - 1 : 0); }

  void ShowTab() {
    // The other two tabs show node_unopen instead, and the button does nothing on them.
    const bool isOpen = GetTab() == Apply || GetTab() == Review;
    PartOf(*GetView(), "node_role")->SetVisible(isOpen);
    PartOf(*GetView(), "node_unopen")->SetVisible(!isOpen);
    figure->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/misc_new/spt/{}.png", GetTab() == Apply    ? "spt_league_role_apply"
                                                               : GetTab() == Review ? "spt_league_role_check"
                                                                                    : "spt_league_unopen"));
    // The badge goes by the post alone, whatever the tab: both heads see the number.
    badge->SetVisible(Family().GetLeaguePost() <= YRFamilyUitls::FamilyPost::leader_2);
    SetText(*badge, "lbl_message_num", Family().GetLeagueDelegateCount());
    if (GetTab() == Apply) ShowOwnState();
    if (GetTab() == Review) {
      const std::string& own = YRCacheManager::GetRoleInfoModel().GetRoleName();
      // Here the names decide and not the post, and they have to be in the cache; `heads` names
      // the query for that. The button stays enabled for everybody, as others may look at the
      // applications too: just its title differs.
      const bool decides =
          own == Family().GetLeagueLeaderName() || own == Family().GetSecondLeagueLeaderName();
      ShowAction(decides ? "league_info_12" : "league_info_12_2", true, "league_info_18");
    }
  }

  /// As long as the server has said nothing else, she may apply.
  void ShowOwnState() {
    const int state = Family().GetDelegateState();
    // Each of the three known states blocks the button, a rejection included. Any other value,
    // such as 0, leaves it open.
    const bool mayApply = state != UnderReview && state != IsDelegate && state != Rejected;
    ShowAction(state == UnderReview  ? "league_info_9"
               : state == IsDelegate ? "league_info_13"
               : state == Rejected   ? "league_info_10"
                                     : "league_info_11",
               mayApply, "league_info_17");
  }

  void ShowAction(std::string_view title, bool isEnabled, std::string_view words) {
    YRUtils::UpdateButtonText(*action, XMLManager::GetString(title));
    action->Enable(isEnabled);
    tip->SetString(XMLManager::GetString(words));
  }

  void OnActionClicked() {
    // Looking at the applicants changes nothing, so it needs no question. An application does.
    if (GetTab() == Review) return Ask(YRBridge::SendDelegateApplicantsQuery_1419);
    if (GetTab() != Apply) return;
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("league_info_14"),
                                       .answer = [this] { Ask(YRBridge::SendDelegateApplication_1418); }});
  }
};
REGISTER_LOGIC(YRLeagueDelegateRootLogic);
