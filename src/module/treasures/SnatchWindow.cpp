/*
 * Runs the window before a snatch, from the stakes to the start of the battle. The derived window
 * supplies the stakes and the way to ask for a battle, while this base shows them and handles the
 * replies. An ordinary and a guided battle have separate requests, but both replies end in Fight,
 * which closes the window and calls PlaySnatch. The two free functions also serve code outside the
 * window.
 */
#include "module/treasures/SnatchWindow.h"

#include "data/cache/GuideProgress.h"
#include "util/Fight.h"

void SnatchWindow::RegisterCallback() {
  OnClick("btn_close_", [this] { ZAVLogicUtil::CloseLogic(this); });
  OnClick("btn_battle", &SnatchWindow::OnBattleHandler);
  OnReply(YRBridge::SendTreasureFight_1182,
          [this](const YRBridge::TreasureFight_1182& battle) { Fight(battle.result, battle.battleId); });
  // This reply carries only the battle's id, so the result is set here: a guided snatch counts as
  // having taken the fragment.
  OnReply(YRBridge::SendTreasureFightOfGuide_1186, [this](std::int64_t battleId) {
    constexpr int taken = 1;
    Fight(taken, battleId);
  });
}

void SnatchWindow::CustomInitializeAfterDataAndResLoaded() {
  if (rival.roleName.empty()) return ZAVLogicUtil::CloseLogic(this);  // nobody was chosen
  SetText(*GetView(), "lbl_my_name", Player().GetRoleName());
  SetText(*GetView(), "lbl_enemy_name", rival.roleName);
  const Stakes stakes = GetStakes();
  Write("lbl_win_exp", "win_des", stakes.winExp);
  Write("lbl_win_yl", "win_des", stakes.winSilver);
  Write("lbl_lose_exp", "win_des", stakes.loseExp);
  Write("lbl_lose_yl", "lose_des", stakes.loseSilver);
}
void SnatchWindow::Write(std::string_view label, std::string_view sign, std::int64_t amount) {
  SetText(*GetView(), label, std::string(XMLManager::GetString(sign)) + std::to_string(amount));
}

void SnatchWindow::OnBattleHandler() {
  // In the guide the request goes out directly, past AskForBattle of the derived window.
  YRNewUserGuideManager::GetIsInUserGuideState() ? Ask(YRBridge::SendTreasureFightOfGuide_1186)
                                                 : AskForBattle();
}
/// The window is gone before the battle opens.
void SnatchWindow::Fight(int result, std::int64_t battleId) {
  ZAVLogicUtil::CloseLogic(this);
  PlaySnatch(battleId, result, rival);
}

void SnatchDespiteTruce(ZAVLogicExtend& asker, std::function<void()> attack) {
  // Without a truce the attack runs at once and nothing is asked. Otherwise it is handed on as the
  // answer, along with the check itself rather than its present result.
  if (!YRUtils::CheckIsInNoBattleState()) return attack();
  YRUtils::OpenWormTipsLogic(asker, {.text = XMLManager::GetString("no_battle_states"),
                                     .cancelTitle = XMLManager::GetString("message_btn_1"),
                                     .okTitle = XMLManager::GetString("message_btn_2"),
                                     .stands = &YRUtils::CheckIsInNoBattleState,
                                     .answer = std::move(attack),
                                     .parent = asker.GetRootLogic()});
}

void PlaySnatch(std::int64_t battleId, int result, const SnatchRival& rival) {
  // The list may not be open, in which case the battle plays over the main screen.
  ZAVLogicExtend* const holders = LogicManager::FindLogic(YRDefine::Logic::rob_treasure_player_list);
  YRUtils::PlayFight(battleId, holders ? holders : YRUtils::GetMainLogic(),
                     {Param::rob_treasure_result_iden(result), Param::vs_preview_info(rival)});
}
