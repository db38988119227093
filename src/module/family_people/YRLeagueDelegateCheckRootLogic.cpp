/*
 * Shows the applications for the office of delegate and lets the two heads pass or reject them.
 * Nothing is fetched here: both logics read the reply that the opener passes as
 * delegate_applications, one for the number of pending cases, the other for the rows. A decision
 * goes to the server by name. Its answer updates the list's own copy, and the window takes the new
 * count from the same message.
 */
#include <algorithm>

#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "module/family_people/DelegateReview.h"
#include "module/family_people/Doors.h"
#include "util/Screen.h"
#include "util/ui/rows/FamilyRows.h"
#include "util/ui/rows/PlayerOf.h"

/// Who wants to speak for the family at court. Everybody may look, its two heads decide.
class YRLeagueDelegateCheckRootLogic final : public ZAVUILogicExtend, public FamilyScreen {
  BottomBarHere bar{*this};
  // Just the number at the start; later ones come with the server's answers.
  const int pending = YRUtils::Given(*this, Param::delegate_applications).pending;

  void RegisterCallback() override {
    OnClick("btn_return", [this] {
      // Goes back to the tab from which this screen was opened. The parameter counts from 1, so 2
      // is the tab of the review.
      YRUtils::LeaveFor(*this, UIView::UILeagueDelegate, Param::def_selected_idx_hanliyuan(2));
    });
    // A part of this screen decides.
    OnMessage(YRBridge::SendDelegateApplicantAnswer_1420,
              [this](const YRBridge::DelegateApplicantAnswer_1420& decided) { ShowCount(decided.pending); });
  }
  void CustomInitializeAfterDataAndResLoaded() override { ShowCount(pending); }

  void ShowCount(int count) { SetText(*GetView(), "lbl_count", TextWith("league_info_16", count)); }
};
REGISTER_LOGIC(YRLeagueDelegateCheckRootLogic);

class YRLeagueDelegateCheckLogic final : public RowList<YRBridge::DelegateApplicant> {
  using Applicant = YRBridge::DelegateApplicant;
  enum Verdict : std::uint8_t { Pass = 1, Reject = 2 };
  // Not the numbers of Verdict: a verdict of Pass is 1, while the state Passed is 2. Don't compare
  // one with the other; OnDecided translates.
  enum State : std::uint8_t { Pending = 1, Passed = 2, Rejected = 3 };

  // A copy of its own, which OnDecided changes and Rows gives out. The parameter itself keeps the
  // states from the time of opening.
  std::vector<Applicant> applicants = YRUtils::Given(*this, Param::delegate_applications).applicants;
  // Smaller numbers are higher posts, so this holds for both heads. It is worked out once, when
  // the list is made.
  const bool decides =
      YRCacheManager::GetLeagueCacheModel().GetLeaguePost() <= YRFamilyUitls::FamilyPost::leader_2;

  void RegisterCallback() override {
    OnRowClick("btn_pass", &YRLeagueDelegateCheckLogic::OnPassClicked);
    OnRowClick("btn_reject", &YRLeagueDelegateCheckLogic::OnRejectClicked);
    OnReply(YRBridge::SendDelegateApplicantAnswer_1420, &YRLeagueDelegateCheckLogic::OnDecided);
  }

  std::vector<Applicant> Rows() override { return applicants; }

  // Rows are told apart by role id, but a decision is sent and answered by name.
  RowKey KeyOf(const YRBridge::DelegateApplicant& applicant) const override { return applicant.roleid; }
  void FillCell(CZAVDataGrid& cell, const Applicant& applicant) override {
    YRUIUtils::ShowFamilyPost(cell, "spt_post", applicant.duty);
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), PlayerOf(applicant));
    SetText(cell, "lbl_contribution", fmt::format("{}/{}", applicant.leftContibute, applicant.maxContribut));
    SetText(cell, "lbl_power", applicant.cost);

    // A cell shows either the buttons or a stamp. On a pending row a head gets the buttons and
    // anyone else the stamp "checking"; a decided row shows "pass" or "reject" to all. A state
    // outside the three gives an empty stamp, which hides the tag and loads no picture.
    const bool isOpen = decides && applicant.state == Pending;
    PartOf(cell, "node_btns")->SetVisibleAndRespondTouchRecur(isOpen);
    const std::string_view stamp = applicant.state == Pending    ? "checking"
                                   : applicant.state == Passed   ? "pass"
                                   : applicant.state == Rejected ? "reject"
                                                                 : "";
    const auto tag = PartOf<CZAVSprite>(cell, "spt_tag");
    tag->SetVisible(!isOpen && !stamp.empty());
    if (!stamp.empty())
      tag->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_league_{}.png", stamp));
  }

  void OnPassClicked(const Applicant& applicant) { Decide(applicant, Pass, "league_info_19"); }
  void OnRejectClicked(const Applicant& applicant) { Decide(applicant, Reject, "league_info_20"); }
  void Decide(const Applicant& applicant, Verdict verdict, std::string_view question) {
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString(question),
                                       .names = {applicant.name},
                                       .stands =
                                           [this, name = applicant.name] {
                                             // Looks her up again by name, since the row may have
                                             // changed while the question was open. It stands only
                                             // as long as she is on the list and still pending, so
                                             // a case decided meanwhile isn't decided twice from
                                             // here.
                                             const auto found =
                                                 std::ranges::find(applicants, name, &Applicant::name);
                                             return found != applicants.end() && found->state == Pending;
                                           },
                                       .answer =
                                           [this, verdict, name = applicant.name] {
                                             Ask(YRBridge::SendDelegateApplicantAnswer_1420, verdict, name);
                                           }});
  }

  void OnDecided(const YRBridge::DelegateApplicantAnswer_1420& decided) {
    const auto found = std::ranges::find(applicants, decided.name, &Applicant::name);
    // An answer about somebody who isn't on the list changes nothing. Whatever isn't Pass counts
    // as a rejection.
    if (found != applicants.end()) found->state = decided.verdict == Pass ? Passed : Rejected;
  }
};
REGISTER_LOGIC(YRLeagueDelegateCheckLogic);
