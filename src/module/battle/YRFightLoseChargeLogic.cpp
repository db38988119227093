/*
 * Picks one piece of advice from the state of the team and the purse, shows it beside an offer to
 * charge, and leads to the matching screen. FindAdvice runs once, as the logic is built; the texts
 * and the tap on the button both use that result, so the button does what it says even if the
 * caches change meanwhile.
 */
#include "common/NodeEffects.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "module/mainscene/MainScene.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/things/Cards.h"

/// Tells a player of the early levels, who has lost a battle, what would make her stronger now. Both ways
/// lead back to the main scene and on from there.
class YRFightLoseChargeLogic final : public ZAVUILogicExtend {
  // The button and the text are keys for XMLManager, not the words themselves.
  struct Advice {
    std::string_view button, text;
    bool leadsToStory = false;
  };

  Child<CZAVBtn> go{*this, "btn_go"};
  Child<CZAVSprite> charge{*this, "btn_charge"};
  Child<CZAVLabel> adviceText{*this, "lbl_left"}, chargeText{*this, "lbl_right"};
  const Advice advice = FindAdvice();

  /// The first that helps.
  static Advice FindAdvice() {
    // The silver must exceed this: 3800 isn't enough, 3801 is.
    constexpr std::int64_t silverToStrengthen = 3800;
    if (YRUtils::EmptyPosForNewTeamer()) return {"team_str_4", "team_str_5"};
    if (YRUtils::IsAnyTeamerNotEquiped()) return {"bag_equip", "bag_equip_msg"};
    if (YRCacheManager::GetRoleInfoModel().GetYinliangNum() > silverToStrengthen)
      return {"bag_btnname_strength", "bag_msg1"};
    // The fallback when none of the checks applies, and the only advice that leads to the story.
    return {"watching_upgrade", "watching_msg", true};
  }

  void RegisterCallback() override {
    OnClick("btn_go", &YRFightLoseChargeLogic::OnBtnGoClick);
    OnClick("btn_charge", &YRFightLoseChargeLogic::OnBtnChargeClick);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (YRCacheManager::GetVipCacheModel().GetVIPLevel() > 0) {
      chargeText->SetString(XMLManager::GetString("vip_upgrade_msg"));
      charge->SetSpriteFilePathRelative("MIRELOT_M_RES/image/misc_new/btn/btn_fightlose_vip.png");
    }
    charge->RunAction(RepeatForever(Sequence(ScaleTo(0.7, 1.2F), ScaleTo(0.7, 0.9F))));
    YRUtils::UpdateButtonText(*go, XMLManager::GetString(advice.button));
    adviceText->SetString(XMLManager::GetString(advice.text));
  }

  void OnBtnGoClick() {
    // The other three kinds of advice all open the line-up.
    if (!advice.leadsToStory) return YRUtils::OpenFromMainScene(YRDefine::UIView::lineup);
    YRUtils::BackToMainLogic();
    // Pending events are dispatched between the return and the search for the main scene. Without
    // a main scene nothing more happens.
    ZAVAppUtil::DispatchEventNow();
    if (auto* main = FindLogic<MainScene>()) main->EnterWatchActingHandler();
  }

  void OnBtnChargeClick() {
    YRUtils::BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    YRUtils::OpenChargeWinHandler(YRUtils::GetMainLogic());
  }
};
REGISTER_LOGIC(YRFightLoseChargeLogic);
