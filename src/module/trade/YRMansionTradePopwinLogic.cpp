/*
 * Works out what an amount of one good costs or brings, and hands the chosen amount to the
 * callback that came with the trade. The amount field's callback rewrites the total and lets the
 * button work only above zero. A purchase is checked against the player's yuanbao or money before
 * the window is left; a sale is not.
 */
#include "module/trade/MarketTrade.h"
#include "module/windows/AmountField.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"

/// Asks how many of a good the player buys or sells on the market.
class YRMansionTradePopwinLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> type{*this, "lbl_type"}, price{*this, "lbl_price"};
  Child<CZAVSprite> coin{*this, "spt_type"};
  Child<CZAVBtn> button{*this, "btn_trade"};
  AmountField amount{*this, [this] {
                       price->SetString(std::to_string(GetTotal()));
                       button->Enable(amount.Get() > 0);
                     }};
  // Declared after the amount field, whose callback reads it, so that callback must not run before
  // construction is over.
  const MarketTrade trade = YRUtils::Given(*this, Param::mansion_trade_info);

  std::int64_t GetTotal() const { return trade.price * amount.Get(); }

  void RegisterCallback() override {
    OnClick("btn_trade", &YRMansionTradePopwinLogic::OnTradeClickHandler);
    Follow(&YRMansionTradePopwinLogic::ShowMost);
  }
  void ShowMost() {
    if (trade.most) amount.SetHeld(trade.most());
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const std::string_view title =
        XMLManager::GetString(trade.isSale ? "trade_btn_title_sale" : "trade_btn_title_buy");
    type->SetString(std::string(title) + std::string(XMLManager::GetString("quantity_str")));
    button->SetNormalTitle(title);
    YRUIUtils::ShowThing(*GetView(), trade.thing, {.picture = "sprite_icon"});
    coin->SetSpriteNameUsingBatch(trade.inYuanbao ? "yuanbao.png" : "money.png");
    ShowMost();
    amount.Set(1);
  }

  void OnTradeClickHandler() {
    const auto& role = YRCacheManager::GetRoleInfoModel();
    // An exact balance is enough: 5 at 30 each need 150, and a purchase is refused from 149 down.
    if (!trade.isSale && GetTotal() > (trade.inYuanbao ? role.GetYuanbaoNum() : role.GetYinliangNum()))
      return trade.inYuanbao ? YRUtils::ShowNotice("mall_buy_yb_too_little") : YRUtils::YinLiangPoorHandler();
    // Copied into locals before the departure, so that the call after it reads nothing from this
    // window.
    const int count = amount.Get();
    const auto answer = trade.trade;
    if (const YRUtils::Departure left{*this}; left && answer) answer(count);
  }
};
REGISTER_LOGIC(YRMansionTradePopwinLogic);
