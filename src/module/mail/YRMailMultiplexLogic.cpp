#include "framework/lists/TickedTabs.h"
#include "module/treasures/Snatch.h"
#include "util/Fight.h"
#include "util/Screen.h"

/// The mailbox. It outlives the mail that is read over it, so it also hears what the mail's buttons led to.
class YRMailMultiplexLogic final : public TickedTabs {
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnMessage(YRBridge::SendTreasureFight_1182, &YRMailMultiplexLogic::OnSnatched);
  }

  void OnSnatched(const YRBridge::TreasureFight_1182& battle) {
    YRUtils::PlayFight(battle.battleId, this, {YRDefine::Param::rob_treasure_result_iden(battle.result)});
  }
};
REGISTER_LOGIC(YRMailMultiplexLogic);
