/*
 * Lists who has applied to the family and sends the player's verdict on each. A verdict doesn't
 * change its row on the spot: the list is loaded anew after the answer, be it a success or a
 * refusal by the server. A successful agreement also marks the member and record lists of the
 * surrounding screen as out of date.
 */
#include "common/ServerTime.h"
#include "module/family/FamilyMembers.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"

/// Who wants to join the family.
class YRLeagueApplyInfoListLogic final : public PagedList<YRBridge::FamilyApplicant> {
  using Applicant = YRBridge::FamilyApplicant;
  using Self = YRLeagueApplyInfoListLogic;
  // These numbers go out with the request and come back as agree_type, so they have to match the
  // server's.
  enum Verdict : std::uint8_t { Agree = 1, Refuse = 2 };

  void RegisterCallback() override {
    using Reply = YRBridge::FamilyApplicants_1378;
    PagesFrom<Reply>(YRBridge::SendFamilyApplicantsQuery_1378, &Reply::event_datas, &Reply::page_index,
                     &Reply::total_pages);
    OnRowClick("node_role_info", &Self::OnApplicantClicked);
    OnRowClick("btn_agree", &Self::OnAgreeClicked);
    OnRowClick("btn_refuse", &Self::OnRefuseClicked);
    // The list is asked for anew after a refusal, too: somebody else may have decided meanwhile.
    OnReply(YRBridge::SendFamilyApplicantAnswer_1354, &Self::OnAnswered, [this] { Reload(); });
  }

  void AskPage(int page) override {
    constexpr int rowsPerPage = 5;
    // The list counts pages from 0, the request from 1.
    Ask(YRBridge::SendFamilyApplicantsQuery_1378, page + 1, rowsPerPage);
  }

  RowKey KeyOf(const Applicant& applicant) const override { return applicant.role_name; }
  void FillCell(CZAVDataGrid& cell, const Applicant& applicant) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), PlayerOf(applicant));
    SetText(cell, "lbl_time",
            fmt::format("{}{}", YRUtils::GetChineseTimeStr(applicant.role_applytime),
                        XMLManager::GetString("league_event_apply_9")));
  }

  void OnApplicantClicked(const Applicant& applicant) {
    YRUtils::OpenInteractLogic(applicant.role_name, GetRootLogic());
  }
  void OnAgreeClicked(const Applicant& applicant) {
    Ask(YRBridge::SendFamilyApplicantAnswer_1354, Agree, applicant.role_name);
  }
  void OnRefuseClicked(const Applicant& applicant) {
    Ask(YRBridge::SendFamilyApplicantAnswer_1354, Refuse, applicant.role_name);
  }

  void OnAnswered(const YRBridge::FamilyApplicantAnswer_1354& answer) {
    // Only an agreement brings a new member, so a refused applicant leaves the other lists valid.
    // If the members' screen isn't there, there is nothing to mark.
    if (auto* people = FindLogic<FamilyMembersScreen>(); people && answer.agree_type == Agree) {
      people->SetMemberListDataDirty(true);
      people->SetRecordListDataDirty(true);
    }
    Reload();
  }
};
REGISTER_LOGIC(YRLeagueApplyInfoListLogic);
