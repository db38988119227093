#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "module/draws/Selection.h"
#include "protocol/requests/Selection.h"
#include "util/Awards.h"
#include "util/Screen.h"

/// The lots are shaken before a free visit: a tap, a rattle, and the card is shown in the selection hall.
class YRXuanxiuReadyLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> ground{*this, "spt_bg"}, hint{*this, "spt_device"}, hand{*this, "spt_hand"};
  bool isBusy = false;  // from the tap to the answer
  bool isDone = false;  // the selection hall comes next
  std::string card;

  void RegisterCallback() override {
    OnClick("spt_bg", &YRXuanxiuReadyLogic::ExecXuanxiuHandler);
    OnClick("btn_return", &YRXuanxiuReadyLogic::ReturnHandler);
    OnMessage(1141, &YRXuanxiuReadyLogic::XuanxiuCallback);
    OnEvent("net_connection_time_out", &YRXuanxiuReadyLogic::Rest);
  }
  void CustomInitializeAfterDataAndResLoaded() override { Rest(); }

  void Rest() {
    isBusy = false;
    ground->SetIsRespondTouch(true);
    hint->StopAllActions();
    hint->SetVisible(true);
    hint->RunAction(RepeatForever(Sequence(ScaleTo(0.2, 1.1F), ScaleTo(0.2, 1))));
  }

  void ExecXuanxiuHandler() {
    if (isBusy) return;
    isBusy = true;
    ground->SetIsRespondTouch(false);
    hint->StopAllActions();
    hint->SetVisible(false);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_012_Shake);
    const auto hop = [](float way) { return Sequence(MoveBy(0.06, {0, way}), MoveBy(0.06, {0, -way})); };
    hand->RunAction(Sequence(Repeat(3, Sequence(hop(-40), hop(40))), [this] {
      const int* tier = YRUtils::GetParam(YRDefine::Param::xuanxiu_type);
      Ask(YRBridge::SendSelection_1141, tier ? *tier : YRDefine::xuanxiuType::normal);
    }));
  }

  void XuanxiuCallback(ZAVByteArray& pack) {
    const auto* const selection = ReplyOf<YRBridge::Selection_1141>(pack);
    Rest();
    if (!selection) return;
    card = selection->card;
    ReturnHandler();
  }

  void ReturnHandler() {
    if (isBusy) return;
    isDone = true;
    ZAVLogicUtil::CloseLogic(this);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    YRUtils::RemoveParam(YRDefine::Param::xuanxiu_type);
    if (!isDone) return;
    auto* const hall = YRUtils::Open(YRDefine::UIView::xuanxiu);
    if (!card.empty()) YRUtils::PlayAcquireCardHandler(card, hall);
  }
};
REGISTER_LOGIC(YRXuanxiuReadyLogic);
