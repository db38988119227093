/*
 * Shows how an election went, with the votes of each candidate and her share of them all. The
 * window adds nothing of its own; the list asks for the result and keeps the total that comes with
 * it, from which each cell works out its share.
 */
#include <algorithm>

#include "data/config/Family.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/family/FamilyScreen.h"
#include "module/family_people/ElectionList.h"
#include "protocol/requests/FamilyElection.h"

/// How the members have voted.
class YRLeaderVoteResultLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRLeaderVoteResultLogic);

class YRLeaderVoteResultListLogic final
    : public ElectionList<YRBridge::ElectionResult, YRBridge::ElectionResult_1388> {
 public:
  YRLeaderVoteResultListLogic() : ElectionList("datagrid_family_vote_result") {}

 private:
  int votes = 0;  // of all candidates

  void RegisterCallback() override { TakePages(YRBridge::SendElectionResultQuery_1388); }
  void AskPage(int) override { Ask(YRBridge::SendElectionResultQuery_1388); }
  // TakePages calls this for each reply, so total and candidates come from the same answer.
  void TakeRest(const YRBridge::ElectionResult_1388& result) override { votes = result.votes; }

  void FillCell(CZAVDataGrid& cell, const YRBridge::ElectionResult& candidate) override {
    ElectionList::FillCell(cell, candidate);
    // A post that the configuration doesn't know leaves the label alone.
    if (const auto* post =
            ModelManager::GetJsonModel(YRDefine::JSON::league_role).GetItemInfoByPost(candidate.role_post))
      SetText(cell, "lbl_post", post->sname);
    SetText(cell, "lbl_votes", candidate.role_votes);
    const bool hasVotes = candidate.role_votes != 0;
    PartOf(cell, "spt_no_vote")->SetVisible(!hasVotes);
    PartOf(cell, "node_progress")->SetVisible(hasVotes);
    // A percentage: 3 of 12 votes give 3 * 100 / 12 = 25. Before anybody has voted it is 0, which
    // avoids a division by 0.
    const float share =
        votes > 0 ? static_cast<float>(candidate.role_votes) * 100 / static_cast<float>(votes) : 0;
    PartOf<CZAVProgressBar>(cell, "progress")->ChangeTo(std::clamp(share, 0.0F, 100.0F));
  }
};
REGISTER_LOGIC(YRLeaderVoteResultListLogic);
