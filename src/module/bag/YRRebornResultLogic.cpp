/*
 * Plays the change from the old card to the new one on a single face node, then waits for the
 * player to leave. The old card comes as a copy from the screen before, the new one from the bag,
 * and the skill gained from the reply. Where leaving leads depends on the kind of card.
 */
#include "common/YRMusicManager.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/config/Cards.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "module/bag/CardWork.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/CardSuccess.h"

/// The card turns over and is the new one.
class YRRebornResultLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  CardSuccess success{*this};
  Child<CZAVNode> face{*this, "datagrid_role_info"};
  Child<CZAVLabel> lblDesc{*this, "lbl_desc"}, lblSkillBefore{*this, "lbl_skill_1"},
      lblSkillAfter{*this, "lbl_skill_2"};

  const YRBridge::CardReborn_1144 reborn = YRUtils::Given(*this, Param::reborn_result_ret);
  const CardPtr before = YRUtils::Given(*this, Param::reborn_result_target_before);
  // The new card is looked up under the uuid from before the rebirth, so the bag must still know
  // it by that.
  const CardPtr after = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(reborn.UUIDBeforeReborn);
  Script playback;

  void RegisterCallback() override {
    OnClick("btn_quit", &YRRebornResultLogic::OnQuitClicked);
    OnClick("spt_go", [this] {
      if (success.IsGoShown()) OnQuitClicked();
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!before || !after) return ZAVLogicUtil::CloseLogic(this);
    lblSkillBefore->SetString(YRUtils::GetSkillNameOrNone(before->GetRebornSkillId()));
    lblSkillAfter->SetString(YRUtils::GetSkillNameOrNone(reborn.rebornSkillID));
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_004_Success);
    playback = Play();
  }

  void Show(const CardPtr& card) {
    YRUIUtils::SetInfoInCardInfoNode(*face, card);
    lblDesc->SetString(card->GetCardConfig().desc);
  }

  Script Play() {
    Show(before);
    co_await Delay(0.3);
    face->RunAction(TurnBy(0.5, 0, -90));
    // As long as the turn, so the faces are swapped when the first half ends. The second half
    // starts from 90 degrees, and the stamp falls after 0.4 of its 0.5 seconds.
    co_await Delay(0.5);
    Show(after);
    face->RunAction(TurnBy(0.5, 90, -90));
    co_await Delay(0.4);
    success.DropStamp();
    co_await Delay(0.1);
    success.TurnLight();
    success.WipeIn();
    co_await Delay(1);
    success.ShowGo();
  }

  void OnQuitClicked() {
    // Only equipment sends the event, and does so after asking the screen to close.
    if (YRUtils::CardTypeIsRole(before->GetCardType())) return YRUtils::GoBack(*this);
    ZAVLogicUtil::CloseLogic(this);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::equipcard_rebornskill_changed);
  }
};
REGISTER_LOGIC(YRRebornResultLogic);
