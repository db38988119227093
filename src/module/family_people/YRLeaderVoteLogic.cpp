/*
 * Runs the vote for the head of a family and, in a second window, the consent to its outcome. The
 * list of candidates keeps the marked row and the period of the election, and the voting window
 * looks the list up whenever it needs either. Both windows close when the server has answered
 * their request.
 */
#include "module/family/FamilyScreen.h"
#include "module/family_people/ElectionList.h"
#include "protocol/requests/FamilyElection.h"
#include "util/screens/Subject.h"
#include "util/ui/rows/FamilyRows.h"

class YRLeaderVoteListLogic final
    : public ElectionList<YRBridge::ElectionCandidate, YRBridge::ElectionState_1386> {
 public:
  YRLeaderVoteListLogic() : ElectionList("datagrid_family_vote") {}

 private:
  void RegisterCallback() override { TakePages(YRBridge::SendElectionQuery_1386); }
  // The query takes no page, so the number is dropped.
  void AskPage(int) override { Ask(YRBridge::SendElectionQuery_1386); }

  void FillCell(CZAVDataGrid& cell, const YRBridge::ElectionCandidate& candidate) override {
    // The base fills the player's card and the mark; without this call a tap would leave no
    // visible mark on a new cell.
    ElectionList::FillCell(cell, candidate);
    YRUIUtils::ShowFamilyPost(cell, "spt_post", candidate.role_post);
  }
};
REGISTER_LOGIC(YRLeaderVoteListLogic);

/// The members elect the head of their family.
class YRLeaderVoteLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    const auto isOn = [] {
      const auto* const candidates = FindLogic<YRLeaderVoteListLogic>();
      // A list that doesn't exist yet counts as an election still on. Otherwise the window would
      // close before its candidates are there.
      return !candidates || candidates->IsOn();
    };
    YRUtils::StayOpenWhile(*this, isOn, "family_vote_over");
    OnClick("btn_vote", [this] {
      const auto* candidates = FindLogic<YRLeaderVoteListLogic>();
      const std::string name = candidates ? candidates->GetMarkedName() : "";
      // The name is empty if no row is marked or there is no list; neither may reach the server as
      // a vote.
      if (name.empty()) return YRUtils::ShowNotice("str_no_role_selected");
      Ask(YRBridge::SendElectionVote_1387, name);
    });
    OnReply(YRBridge::SendElectionVote_1387, [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};
REGISTER_LOGIC(YRLeaderVoteLogic);

/// The members next to the head confirm the elected one.
class YRConfirmVoteLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_ok", [this] { Ask(YRBridge::SendElectionConsent_1417); });
    OnReply(YRBridge::SendElectionConsent_1417, [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};
REGISTER_LOGIC(YRConfirmVoteLogic);
