/*
 * Lets the player send a substitute into a boss battle: the two boxes are read when she confirms,
 * and one request carries them with the boss's id. Either outcome of the request leads to Close,
 * which leaves the rest to the battle's screen. Whether she has the privilege is asked only on
 * confirming; without it that same screen makes the offer and nothing is sent.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Boss.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "module/boss/BossScreen.h"
#include "protocol/requests/WorldBoss.h"
#include "util/Screen.h"

/// The player chooses a substitute for a battle that she cannot attend, and what that one may do.
class YRBossTipsLogic final : public ZAVUILogicExtend {
  Child<CZAVCheckBox> withFamily{*this, "btn_select1"}, second{*this, "btn_select2"};
  Child<CZAVLabel> explanation{*this, "label_yltips"};
  const int bossId = std::max(YRUtils::Given(*this, Param::BossId), 1);

  void RegisterCallback() override {
    OnClick("btn_select1", [this] {
      // With a league id of 0 she has no family to go with, so the box is cleared again before the
      // notice.
      if (YRCacheManager::GetLeagueCacheModel().GetLeagueId() != 0) return;
      withFamily->Select(false);
      YRUtils::ShowNotice("boss_auto_5");
    });
    OnClick("btn_ok", &YRBossTipsLogic::OnOkClicked);
    OnReply(YRBridge::SendBossSubstitute_1559, &YRBossTipsLogic::Close, &YRBossTipsLogic::Close);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // The lookup may find no row for this boss; the text then counts with 0.
    const BossTimeRow* time = ModelManager::GetJsonModel(YRDefine::JSON::bossTimer).GetBossTimerModel(bossId);
    explanation->SetString(fmt::format("{}2%", TextWith("boss_auto_tips_1", time ? time->sextend : 0)));
  }

  /// The mode that the battle's screen asks for then says how it went.
  void Close() {
    if (auto* battle = FindLogic<BossScreen>()) battle->EndSubstituteChoice();
  }

  void OnOkClicked() {
    if (BossScreen::HasPrivilege(BossScreen::Privilege::Substitute))
      Ask(YRBridge::SendBossSubstitute_1559, bossId, withFamily->GetIsSelected(), second->GetIsSelected());
    else if (auto* battle = FindLogic<BossScreen>())
      battle->OfferVip(BossScreen::Privilege::Substitute);
  }
};
REGISTER_LOGIC(YRBossTipsLogic);
