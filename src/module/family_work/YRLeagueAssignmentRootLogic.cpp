#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "protocol/requests/Pushes.h"
#include "util/Screen.h"

/// The family's tasks, under the signs of four beasts.
class YRLeagueAssignmentRootLogic final : public ZAVMultiplexLogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};
  Need tasks{*this, YRBridge::SendAssignmentsQuery_1374};  // the lists follow the model
  Child<CZAVLabel> contribution{*this, "lbl_contribute"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
    // The server counts the companions that she can send.
    for (const int change : {YRBridge::Push::cards, YRBridge::Push::cardsRemoved})
      OnMessage(change, [this] { AskQuietly(YRBridge::SendAssignmentsQuery_1374); });
    Follow(&YRLeagueAssignmentRootLogic::ShowContribution);
  }

  void ShowContribution() {
    contribution->SetString(std::to_string(YRCacheManager::GetLeagueCacheModel().GetContributionRemain()));
  }
};
REGISTER_LOGIC(YRLeagueAssignmentRootLogic);
