#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "protocol/requests/Session.h"
#include "util/Screen.h"

/// The family's tasks, under the signs of four beasts.
class YRLeagueAssignmentRootLogic final : public ZAVMultiplexLogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};
  Child<CZAVLabel> contribution{*this, "lbl_contribute"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
    // A new connection knows nothing of what is done.
    OnMessage(YRBridge::SendEnterGame_1003, &YRLeagueAssignmentRootLogic::AskForProgress);
    Follow(&YRLeagueAssignmentRootLogic::ShowContribution, {YRDefine::Event::updateRoleDonationInfoEvent});
  }
  void CustomInitializeAfterDataAndResLoaded() override { AskForProgress(); }

  /// The lists follow the model, which the reply fills.
  void AskForProgress() { Ask(YRBridge::SendAssignmentsQuery_1374); }

  void ShowContribution() {
    contribution->SetString(std::to_string(YRCacheManager::GetLeagueCacheModel().GetContributionRemain()));
  }
};
REGISTER_LOGIC(YRLeagueAssignmentRootLogic);
