/*
 * Lists the names enrolled for today and shows how many they are. The list sends the request, and
 * the window around it only listens for the same reply to set its count, so the number stays blank
 * until the list has asked.
 */
#include "common/ServerTime.h"
#include "protocol/requests/Examinations.h"
#include "util/Screen.h"

/// Who is enrolled for today's examination.
class YRNonsuchPromotionMemberVerListLogic final : public PagedList<std::string> {
  void RegisterCallback() override {
    PagesFrom<YRBridge::ExamCandidates_1602>(YRBridge::SendExamCandidatesQuery_1602,
                                             &YRBridge::ExamCandidates_1602::names);
  }
  void AskPage(int /*page*/) override {
    // The server time is in milliseconds and FormatDate gets seconds. The page number is not sent.
    Ask(YRBridge::SendExamCandidatesQuery_1602,
        YRUtils::FormatDate(YRUtils::GetCurrServerTime() / 1000, "%Y%m%d"));
  }
  void FillCell(CZAVDataGrid& cell, const std::string& name) override { SetText(cell, "lbl_name", name); }
};
REGISTER_LOGIC(YRNonsuchPromotionMemberVerListLogic);

class YRNonsuchPromotionMemberListLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> count{*this, "lbl_num"};

  void RegisterCallback() override {
    OnReply(YRBridge::SendExamCandidatesQuery_1602,
            &YRNonsuchPromotionMemberListLogic::UpdateEnrollPeopleNum);
  }
  void UpdateEnrollPeopleNum(const YRBridge::ExamCandidates_1602& reply) {
    count->SetString(std::to_string(reply.names.size()));
  }
};
REGISTER_LOGIC(YRNonsuchPromotionMemberListLogic);
