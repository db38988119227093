/*
 * Puts the stakes and the request of a rematch into the common snatch window. The kind of preview
 * decides between a treasure fight, which names a fragment, and a plain duel, whose reply closes
 * this window.
 */
#include <algorithm>
#include <cmath>

#include "data/cache/YRBufferCacheModel.h"
#include "module/treasures/SnatchWindow.h"

/// Offers to fight somebody again whom the player has met. No screen opens it.
class YRRobTreasureResultLogic final : public SnatchWindow {
  const SnatchAgain again = YRUtils::Given(*this, YRDefine::Param::rob_treasure_result_preview);

  void RegisterCallback() override {
    SnatchWindow::RegisterCallback();
    OnReply(YRBridge::SendDuel_1171,
            [this] { ZAVLogicUtil::CloseLogic(this); });  // the session plays that battle
  }

  Stakes GetStakes() const override {
    const int level = Player().GetRoleLv(), exp = LevelTable(level).robExp;
    const double bonus = 1 + YRCacheManager::GetBufferCacheModel().GetExpBuffer();
    // At level 50 against 53, with robExp 100 and a buffer of 0.5, a victory brings (100 + 3) *
    // 1.5 = 154.5, rounded to 155. A rival of lower level counts as 0 extra, not as a deduction.
    return {.winExp = std::llround((exp + std::max(0, rival.roleLv - level)) * bonus),
            .winSilver = 0,
            .loseExp = std::llround(exp * 0.2),
            .loseSilver = std::llround(Player().GetUnbindYinliangNum() * 0.1)};
  }

  void AskForBattle() override {
    if (again.preview_type == YRDefine::battlePreViewType::from_rob_field)
      Ask(YRBridge::SendTreasureFight_1182, again.roleName, again.propId);
    else
      Ask(YRBridge::SendDuel_1171, again.roleName);
  }
};
REGISTER_LOGIC(YRRobTreasureResultLogic);
