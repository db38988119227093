/*
 * Tells the outcome of one attack on the world boss. The battle comes as a parameter, the sentence
 * is chosen by whether the boss has fallen meanwhile, and two buttons open the advice on growing
 * stronger over it.
 */
#include "common/Markup.h"
#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "module/battle/Doors.h"
#include "module/boss/BattleEnd.h"
#include "module/boss/BossScreen.h"
#include "util/Fight.h"
#include "util/Screen.h"

/// After an attack on the world boss: what damage it did, and how to do more.
class YRBossBattleEndLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> words{*this, "node_1"};
  const BossBattleEnd battle = YRUtils::Given(*this, Param::UIBossBattleEnd);

  void RegisterCallback() override {
    OnClick("btn_hougong", [this] { YRUtils::OpenOver(*this, UIView::fight_team_compare); });
    OnClick("btn_bianqiang", [this] { YRUtils::OpenOver(*this, UIView::fight_upgrade); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    GetView()->SetCoversStage(true);
    // The boss's screen need not be open: without it, the sentence for a boss that still stands is
    // taken.
    const auto* boss = FindLogic<BossScreen>();
    const auto sentence = YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(
        TextWith(boss && boss->HasFallen() ? "boss_end_fallen" : "boss_end_1", battle.hurt_num), 460, 32, 30,
        {120, 50, 0});
    AddCentred(*words, CZAVFormatLabel::CreateFormatLabelFromConfig(sentence), {330, 64});
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_010_Win);
    YRUtils::SetFightState(false);
  }
  // The main scene's music returns however the window is closed.
  void OnDestroy() override { YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene); }
};
REGISTER_LOGIC(YRBossBattleEndLogic);
