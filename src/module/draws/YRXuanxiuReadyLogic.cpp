#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "module/draws/Doors.h"
#include "module/draws/Selection.h"
#include "protocol/requests/Selection.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

/// The lots are shaken before a free visit: a tap, a rattle, and the card is shown in the selection hall.
class YRXuanxiuReadyLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> ground{*this, "spt_bg"}, hint{*this, "spt_device"}, hand{*this, "spt_hand"};
  bool isBusy = false;  // from the tap to the answer
  const int door = YRUtils::Given(*this, YRDefine::Param::xuanxiu_type);

  void RegisterCallback() override {
    OnClick("spt_bg", &YRXuanxiuReadyLogic::ExecXuanxiuHandler);
    OnClick("btn_return", [this] {
      if (!isBusy) YRUtils::LeaveFor(*this, YRDefine::UIView::xuanxiu);
    });
    OnReply(YRBridge::SendSelection_1141, &YRXuanxiuReadyLogic::XuanxiuCallback, [this] { Rest(); });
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
      Ask(YRBridge::SendSelection_1141, door > 0 ? door : YRDefine::xuanxiuType::normal);
    }));
  }

  void XuanxiuCallback(const YRBridge::Selection_1141& selection) {
    const std::string card = selection.card;
    auto* const hall = YRUtils::LeaveFor(*this, YRDefine::UIView::xuanxiu);
    if (hall && !card.empty()) YRUtils::PlayAcquireCardHandler(card, hall);
  }
};
REGISTER_LOGIC(YRXuanxiuReadyLogic);
