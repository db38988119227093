/*
 * Asks before an intrigue, has it played by the server and shows its effect afterwards.
 * IntrigueWindow takes the victim's name from the parameter that its intrigue names and hands it
 * to Play when the player agrees. PaidIntrigue checks the price and sends the request, and its
 * reply leads to Succeed, which closes the window and sends out the intrigue's event. The window
 * for poison has a second request, for the guide.
 */
#include "module/intrigues/Intrigues.h"

#include "common/NodeEffects.h"
#include "data/cache/GuideProgress.h"
#include "util/Guide.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/ui/TextLabels.h"

void TellIntrigue(CZAVNode& place, const Intrigue& intrigue, const std::string& victim, float centreY) {
  const std::vector<std::string> names(4, victim);  // the texts name her up to four times
  // The place is used again for each intrigue, so the new text replaces the last one.
  place.RemoveAllChildren();
  YRUIUtils::CreateFormatLabelByWordId(place, intrigue.message, names, place.GetContentSize().width, centreY);
}

/// Asks before an intrigue is played. The three windows differ in what they play.
class IntrigueWindow : public ZAVUILogicExtend {
 protected:
  explicit IntrigueWindow(const Intrigue& intrigue) : intrigue(intrigue) {}

  virtual void Play(const std::string& victim) = 0;
  void Succeed() {
    ZAVLogicUtil::CloseLogic(this);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(intrigue.succeeded);
  }

 private:
  // Must stay above victim, whose initialiser reads it. The reference holds because it points into
  // the constant table of intrigues.
  const Intrigue& intrigue;
  const std::string victim = YRUtils::Given(*this, intrigue.victim);

  void RegisterCallback() override {
    OnClick("btn_sure", [this] { Play(victim); });
    OnClick("btn_close_", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};

// The number is an index into intrigues, so 0 is the rumour, 1 the poison and 2 the
// misunderstanding. It must fit the request beside it, or the window would report one intrigue
// after playing another.
template <std::size_t number, const auto& request>
class PaidIntrigue : public IntrigueWindow {
 protected:
  PaidIntrigue() : IntrigueWindow(intrigues[number]) {
    OnReply(request, [this] { Succeed(); });
  }
  void Play(const std::string& victim) override {
    constexpr int price = 500;
    // If the check fails nothing is sent, and the window stays open.
    if (YRUtils::CheckBuyHandler(price, YRUtils::Currency::silver)) Ask(request, victim);
  }
};

struct YRTipsRumorLogic final : PaidIntrigue<0, YRBridge::SendRumour_1203> {};
struct YRTipsMisunderstandLogic final : PaidIntrigue<2, YRBridge::SendFalseLetter_1205> {};
REGISTER_LOGIC(YRTipsRumorLogic);
REGISTER_LOGIC(YRTipsMisunderstandLogic);

/// The guide shows this one, free of charge.
class YRTipsEmpoisonLogic final : public PaidIntrigue<1, YRBridge::SendPoison_1204> {
 public:
  YRTipsEmpoisonLogic() {
    OnReply(YRBridge::SendPoisonOfGuide_1220, [this] {
      YRUtils::PostNewGuideJustWatchDoneEvent();
      Succeed();
    });
  }

 private:
  void Play(const std::string& victim) override {
    // While the guide runs, the price check is passed over and the request carries no name.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) return Ask(YRBridge::SendPoisonOfGuide_1220);
    PaidIntrigue::Play(victim);
  }
};
REGISTER_LOGIC(YRTipsEmpoisonLogic);

/// Shows the intrigue that was just played.
class YRPalaceFightApplyEffectLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> effect{*this, "node_effect"}, content{*this, "node_content"};
  Child<CZAVSprite> picture{*this, "spt_effect"};
  const PlayedIntrigue played = YRUtils::Given(*this, Param::palace_fight_effect_type);

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto intrigue = std::ranges::find(intrigues, played.kind, &Intrigue::kind);
    // A kind that the table doesn't know leaves the view without text, picture or movement.
    if (intrigue == intrigues.end()) return;
    TellIntrigue(*content, *intrigue, played.roleName, content->GetContentSize().height / 2);
    picture->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/misc/spt_event_{}.jpg", played.kind));
    YRUtils::PopIn(*effect);
  }
};
REGISTER_LOGIC(YRPalaceFightApplyEffectLogic);
