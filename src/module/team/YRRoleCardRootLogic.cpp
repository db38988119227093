#include "data/config/Cards.h"
#include "module/bag/CardWork.h"
#include "module/team/CardWindows.h"
#include "module/team/PickInBag.h"
#include "util/Cards.h"
#include "util/Screen.h"

using YRDefine::UIConfig::rolecard;
namespace UIView = YRDefine::UIView;
namespace UIConfig = YRDefine::UIConfig;

/// All about one role card. What the card is stands in its list, "YRRoleCardLogic"; here are the ways on from
/// it, for a card that the player can do something with.
class YRRoleCardRootLogic final : public ZAVUILogicExtend {
  const CardPtr card = YRUtils::CopyParam(YRDefine::Param::Target_Card_Cache_Model);
  std::function<void()> next;  // what opens when this screen is gone
  Child<CZAVNode> bottom{*this, "node_bottom"};
  Child<CZAVBtn> advance{*this, "btn_jinjie"};

  void RegisterCallback() override {
    OnClick("btn_close_rolecard", &YRRoleCardRootLogic::OnCloseBtnClicked);
    OnClick("btn_go_strength", &YRRoleCardRootLogic::GoStrength);
    OnClick("btn_change", &YRRoleCardRootLogic::GoChange);
    OnClick("btn_jinjie", &YRRoleCardRootLogic::OnJinJieBtnClicked);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!card || !YRUtils::GetNeedShowBtns()) bottom->SetVisibleAndRespondTouchRecur(false);
    advance->Enable(card && card->CanJinjie());
  }

  void OnDestroy() override {
    if (next) std::exchange(next, nullptr)();
  }

  ReturnTarget Here() const { return {UIView::rolecard, rolecard, card}; }
  void Leave() { ZAVLogicUtil::CloseLogic(this); }

  void OnCloseBtnClicked() {
    Leave();
    if (LogicManager::FindLogic("YRBagRootLogic")) return;
    if (YRUtils::GetParam(YRDefine::Param::roleCardInfoLogicOpenedFrom)) {
      const ReturnTarget back = YRUtils::TakeParam(YRDefine::Param::roleCardInfoLogicOpenedFrom);
      ZAVLogicUtil::OpenLogic(back.uiview, back.uiconfig, YRUtils::GetMainLogic());
    }
    YRUtils::RemoveParam(YRDefine::Param::Target_Card_Cache_Model);
  }

  void GoStrength() {
    if (card->IsMaxLevelAndFullExp()) return YRUtils::ShowNotice("max_level");
    YRUtils::AddParam(YRDefine::Param::strengthenLogicOpenedFrom, Here());
    YRUtils::AddParam(YRDefine::Param::strength_model, card);
    ZAVLogicUtil::OpenLogic(UIView::strength, UIConfig::strength, YRUtils::GetMainLogic());
    Leave();
  }

  void GoChange() {
    PickInBag({.button = "btn_replace", .leaves = card, .back = Here()});
    Leave();
  }

  void OnJinJieBtnClicked() {
    next = [card = card] {
      YRUtils::AddParam(YRDefine::Param::jinjie_card_info, card);
      ZAVLogicUtil::OpenLogic(UIView::UIJinJie, UIConfig::UIJinJie, YRUtils::GetMainLogic());
    };
    Leave();
  }
};
REGISTER_LOGIC(YRRoleCardRootLogic);
