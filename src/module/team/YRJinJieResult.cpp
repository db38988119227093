/*
 * Reveals the given card step by step in one script: the face pops up, a stamp falls, the light
 * turns and the story wipes in. The parts are hidden and the tap that goes back is locked before
 * the script starts, and the script unlocks the tap as its last step, so the scene can't be left
 * halfway.
 */
#include "common/YRMusicManager.h"
#include "data/config/Cards.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "module/team/CardWindows.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/CardSuccess.h"

/// Presents the card that has advanced. A tap leads on when all is told.
class YRJinJieResult final : public ZAVUILogicExtend {
  const CardPtr card = YRUtils::Given(*this, Param::jinjie_result_info);
  CardSuccess success{*this};
  Script playback;
  Child<CZAVNode> ground{*this, "node_view"}, face{*this, "datagrid_role_info"}, light{*this, "spt_light"},
      story{*this, "node_desc"};
  Child<CZAVLabel> description{*this, "lbl_desc"}, skill{*this, "lbl_skill_2"};

  void RegisterCallback() override {
    OnClick("node_view", [this] { YRUtils::GoBack(*this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    for (Child<CZAVNode>* node : {&face, &light, &story}) (*node)->SetVisible(false);
    ground->SetIsRespondTouch(false);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_004_Success);
    playback = Play();
  }

  Script Play() {
    co_await Delay(0.1);
    ShowCard();
    face->SetScale(0.1F);
    face->SetVisible(true);
    face->RunAction(BounceOut(ScaleTo(0.6, 1)));
    // This outlasts the 0.6 of the bounce, so the stamp falls on a face at rest. With the other
    // waits, the tap opens after 0.1 + 0.7 + 0.3 + 0.8 = 1.9.
    co_await Delay(0.7);
    success.DropStamp(0.3);
    light->SetScale(1.5F);
    success.TurnLight(5);
    co_await Delay(0.3);
    story->SetVisible(true);
    success.WipeIn(0.8);
    co_await Delay(0.8);
    success.ShowGo();
    ground->SetIsRespondTouch(true);
  }

  void ShowCard() {
    YRUIUtils::SetInfoInCardInfoNode(*face, card);
    // The face is given a null card as well; only the texts below have to read from one.
    if (!card) return;
    description->SetString(card->GetCardConfig().desc);
    if (const int awakened = card->GetCardAwakenSkillId())
      skill->SetString(YRUtils::GetSkillNameById(awakened));
  }
};
REGISTER_LOGIC(YRJinJieResult);
