#include "common/NodeEffects.h"
#include "common/WhileOpen.h"
#include "data/config/Items.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "framework/ReplyWait.h"
#include "module/windows/BuyAndUse.h"
#include "module/windows/MessageText.h"
#include "module/windows/Reason.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Mall.h"
#include "protocol/requests/Princes.h"
#include "util/screens/TaskIcon.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/Prices.h"

namespace {

/// What she does with these is asked once she has them. All others are used at once.
constexpr bool IsOnlyBought(int item) {
  constexpr int roleName = 1108, camp = 1117, familyName = 1118;
  return item == roleName || item == camp || item == familyName;
}

}  // namespace

/// Offers an item that the player needs and lacks: what it does, and what it costs in the mall.
class YRConfirmBuyAndUseLogic final : public ZAVUILogicExtend, public BuyAndUseWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblName{*this, "lbl_name"}, lblPrice{*this, "lbl_price"}, lblDebate{*this, "lbl_debate"};
  Child<CZAVNode> nodePrice{*this, "node_price"}, nodeDebate{*this, "node_debate"};
  Child<CZAVSprite> sptLine{*this, "spt_line"}, sptProp{*this, "spt_prop"}, sptQuality{*this, "spt_quality"};
  Child<CZAVFormatLabel> nodeContent{*this, "node_content"};
  Child<CZAVBtn> ok{*this, "btn_ok"};
  int propId = 0;
  Price price;  // that stands there
  Reason reason;
  std::function<void()> callback;

  void RegisterCallback() override {
    OnClick("btn_ok", &YRConfirmBuyAndUseLogic::OnOkBtnClicked);
    Follow(&YRConfirmBuyAndUseLogic::Draw);
    OnReply(YRBridge::SendMallYuanbaoBuy_1161, &YRConfirmBuyAndUseLogic::OnBought);
    OnReply(YRBridge::SendUseForYuanbao_1166, &YRConfirmBuyAndUseLogic::OnBought);
    // The awards of these two items are shown by the couple's evening.
    const auto close = [this] { ZAVLogicUtil::CloseLogic(this); };
    OnReply(YRBridge::SendPregnancyEnd_1652, close, close);
    OnReply(YRBridge::SendUnbornGender_1653, close, close);
  }

  void UpdateView(ZAVLogicExtend& asker, int itemId, std::function<void()> bought,
                  std::function<bool()> stands) override {
    propId = itemId;
    reason = Reason(asker, std::move(stands));
    callback = WhileOpen(asker, std::move(bought));
    YRUtils::UpdateButtonText(
        *ok, XMLManager::GetString(IsOnlyBought(itemId) ? "buy_missing_item" : "mall_buy_and_use"));
    const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(itemId);
    if (!item) return;
    nodeContent->SetText(MessageText(item->desc, {.lineWidth = 316, .numbersStandOut = true}));
    sptProp->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(item->icon));
    YRUIUtils::SetSptFrameWithQuality(*sptQuality, item->quality, false);
    lblName->SetString(item->name);
    Draw();
  }

  void Draw() {
    if (propId == 0 || IsLeaving()) return;
    if (!reason.Stands()) {
      // What she has just bought may have ended it before the reply is here.
      if (!The<ReplyWait>().IsAnswerDue(*this)) reason.End(*this);
      return;
    }
    const MallRow* good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).Find(propId);
    if (!good) return;
    price = YRUIUtils::PriceOf(*good);
    const std::string digits = std::to_string(price.amount);
    nodePrice->SetVisible(true);
    lblPrice->SetString(digits);
    lblPrice->SetColor(price.offer ? Colour{166, 166, 166} : Theme::ink);
    nodeDebate->SetVisibleRecur(price.offer.has_value());
    if (!price.offer) return;
    lblDebate->SetString(std::to_string(*price.offer));
    sptLine->SetScaleX(static_cast<float>(digits.size()));  // it is as long as one digit
  }

  void OnOkBtnClicked() {
    const Price read = price;
    Draw();
    if (IsLeaving()) return;
    if (!YRUIUtils::IsStill(read, price)) return;
    if (IsOnlyBought(propId)) return Ask(YRBridge::SendMallYuanbaoBuy_1161, propId, 1);
    switch (propId) {
      case 4112:  // no prince after all
        return Ask(YRBridge::SendPregnancyEnd_1652);
      case 4113:  // the other sex for an unborn prince
        return Ask(YRBridge::SendUnbornGender_1653);
      default:
        return Ask(YRBridge::SendUseForYuanbao_1166, propId);
    }
  }

  /// This window closes first: the purchase may open one of its own.
  void OnBought() {
    ZAVLogicUtil::CloseLogicNow(this);
    if (callback) callback();
  }
};
REGISTER_LOGIC(YRConfirmBuyAndUseLogic);
