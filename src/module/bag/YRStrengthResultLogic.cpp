/*
 * Compares the card as it was with the one now in the bag and plays the difference. The levels and
 * percentages at both ends go into an UpgradeInfo, whose passes a script plays one after another,
 * redrawing the values at each; then old and new values appear side by side. A tap on the
 * background can cut the passes short and leads to the same ending. The go sign takes the player
 * back to strengthening once it is shown.
 */
#include "common/YRMusicManager.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/config/Cards.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "module/bag/CardWork.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/CardSuccess.h"
#include "util/ui/ExpRun.h"

/// What strengthening has done: the card's experience runs through every level gained, and its values grow
/// with it.
class YRStrengthResultLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  CardSuccess success{*this};
  Child<CZAVNode> face{*this, "datagrid_role_info"};

  const YRBridge::StrengthMessage_1143 ret = YRUtils::Given(*this, Param::strength_result_ret);
  const CardPtr before = YRUtils::Given(*this, Param::strength_result_target);
  // Taken from the bag, so this is the card after strengthening, while `before` is the copy made
  // ahead of the request.
  const CardPtr card = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(ret.targetID);

  UpgradeInfo upgradeInfo;
  Script playback;
  bool isRunning = false, hasSkipped = false;

  void RegisterCallback() override {
    OnClick("spt_go", &YRStrengthResultLogic::OnGoClicked);
    OnClick("spt_bg", &YRStrengthResultLogic::FastEnd);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    success.TurnLight();
    if (!before || !card) return ZAVLogicUtil::CloseLogic(this);
    SetBottomByCardType();
    YRUIUtils::SetInfoInCardInfoNode(*face, before);
    YRUIUtils::SetAttrNodeCountInCardInfoNode(*face, card->GetCardType());
    SetText(*GetView(), "lbl_desc", card->GetCardConfig().desc);
    // Without a new level the title names the next one: for a card still at 12 it says 13.
    if (!HasRisen())
      SetText(*GetView(), "lbl_title", TextWith("strength_result_closer", card->GetCardLevel() + 1));
    upgradeInfo = {.isUpgrade = ret.isUpgrade,
                   .dataBefore = {before->GetCardLevel(), before->GetCurExpPercent()},
                   .dataAfter = {card->GetCardLevel(), card->GetCurExpPercent()}};
    // Both ends must be filled in before this; ProgressMove then runs through the passes.
    upgradeInfo.PlanMove();
    YRMusicManager::PlayEffect(IsRole() ? YRDefine::MusicEffectType::Mirelot_SE_006_Character
                                        : YRDefine::MusicEffectType::Mirelot_SE_005_Equip);
    playback = ProgressMove();
  }

  bool HasRisen() const { return card->GetCardLevel() > before->GetCardLevel(); }
  bool IsRole() const { return YRUtils::CardTypeIsRole(card->GetCardType()); }
  NodePtr Part(std::string_view name) { return PartOf(*GetView(), name); }

  void SetBottomByCardType() {
    Part("node_values")->SetVisible(IsRole());
    Part("node_effects")->SetVisible(!IsRole());
  }

  /// The card as it is at another level; the player's own stays as it is.
  CardPtr AtLevel(int level) const {
    const auto copy = std::make_shared<YRCardItemModel>(*card);
    copy->SetCardLevelForCopy(level);
    copy->SetAtkDfsValueDirty(true);
    return copy;
  }

  void ShowLevel(int level) {
    const CardPtr shown = AtLevel(level);
    YRUIUtils::SetLevelLabelInCardInfoNode(*face, level);
    if (IsRole()) {
      YRUIUtils::SetAttackNodeInCardInfoNode(*face, shown->GetAttackRange());
      YRUIUtils::SetDefenseNodeInCardInfoNode(*face, shown->GetDefenseRange());
    } else {
      const EquipCardEffect effect = shown->GetEquipCardEffect();
      YRUIUtils::SetEquipAttrNodeInCardInfoNode(*face, effect.effect_type, effect.effect_desc);
    }
  }

  Script ProgressMove() {
    co_await Delay(0.01);
    isRunning = true;
    int level = upgradeInfo.dataBefore.level;
    for (const UpgradeInfo::Pass& pass : upgradeInfo.moveInfo.ary) {
      // One level a pass, starting from the old one: from level 3, three passes show 3, 4 and 5.
      // The wait below equals the bar's moving time, so one move is over before the next pass
      // resets the bar.
      ShowLevel(level++);
      YRUIUtils::SetProgressInCardInfoNode_ChangeTo(*face, pass.percentBefore);
      YRUIUtils::SetProgressInCardInfoNode_MoveTo(*face, pass.percentAfter, pass.time);
      co_await Delay(pass.time);
    }
    // Cleared before the ending, so that a tap from here on neither stops nor repeats it.
    isRunning = false;
    co_await ShowFinalResult();
  }

  /// A tap, once, spares the player the rest of the run.
  void FastEnd() {
    // The exchange marks the skip as used and gives the earlier value, so a second tap does
    // nothing.
    if (std::exchange(hasSkipped, true) || !isRunning) return;
    isRunning = false;
    // The script stops before the final state is set; otherwise its next pass would overwrite that
    // state, and it would show the ending a second time.
    playback.Stop();
    ShowLevel(upgradeInfo.dataAfter.level);
    // The bar's move is stopped first, or it would carry on over the value set next.
    YRUIUtils::StopProgressInCardInfoNode(*face);
    YRUIUtils::SetProgressInCardInfoNode_ChangeTo(*face, upgradeInfo.dataAfter.expPercent);
    playback = ShowFinalResult();
  }

  Script ShowFinalResult() {
    // Both sides are copies of the present card, set to the old and the new level; from `before`
    // only the level is used here.
    Compare("left", *AtLevel(upgradeInfo.dataBefore.level));
    Compare("right", *AtLevel(upgradeInfo.dataAfter.level));
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_004_Success);
    // The stamp is for a level gained; more experience alone gets just the wipe.
    if (HasRisen()) success.DropStamp();
    success.WipeIn();
    co_await Delay(1);
    success.ShowGo();
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }

  void Compare(std::string_view side, YRCardItemModel& shown) {
    const auto row = [&](std::string_view name) { return Part(fmt::format("{}_{}", name, side)); };
    YRUIUtils::SetDataLabelInAttrNode(*row("node_lv"), shown.GetCardLevel());
    if (IsRole()) {
      YRUIUtils::SetDataLabelInAttrNode(*row("node_attack"), shown.GetAttackRange());
      YRUIUtils::SetDataLabelInAttrNode(*row("node_defense"), shown.GetDefenseRange());
    } else {
      const EquipCardEffect effect = shown.GetEquipCardEffect();
      YRUIUtils::SetEquipCardAttrNodeInfo(*row("node_attr"), effect.effect_type, effect.effect_desc);
    }
  }

  /// On to the next strengthening of the same card.
  void OnGoClicked() {
    // Hands back the strengthened card, not the old copy; until ShowGo has run, a click does
    // nothing.
    if (success.IsGoShown()) YRUtils::GoBack(*this, Param::strength_model(card));
  }
};
REGISTER_LOGIC(YRStrengthResultLogic);
