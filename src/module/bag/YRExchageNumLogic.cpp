#include "data/config/Items.h"
#include "module/bag/ExchangeNumber.h"
#include "module/windows/AmountField.h"
#include "util/Screen.h"
#include "util/ui/Things.h"

/// Asks how many full sets of a fragment to exchange.
class YRExchageNumLogic final : public ZAVUILogicExtend, public ExchangeNumber {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblPrice{*this, "lbl_price"};
  Child<CZAVBtn> ok{*this, "btn_ok"}, minus{*this, "btn_buy_minus"}, plus{*this, "btn_buy_plus"};
  AmountField amount{
      *this, [this] { ShowButtons(); }, {"tfd_num", "btn_buy_minus", "btn_buy_plus", "btn_buy_max"}};
  int possible = 0;
  std::function<void(int)> DoBtnClickFn;

  void RegisterCallback() override {
    OnClick("btn_ok", [this] {
      if (possible > 0 && DoBtnClickFn) DoBtnClickFn(amount.Get());
    });
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
  }

  void SetMetaData(const ItemRow& fragment, int bagCount, int exCount,
                   std::function<void(int)> exchange) override {
    DoBtnClickFn = std::move(exchange);
    possible = exCount > 0 ? bagCount / exCount : 0;
    YRUIUtils::ShowThing(*GetView(), YRUIUtils::ShownItem(fragment),
                         {.picture = "sprite_head", .frame = "sprite_quality"});
    lblPrice->SetString(fmt::format("{}/{}", bagCount, exCount));
    amount.SetHeld(possible);
    amount.Set(1);
  }

  void ShowButtons() {
    ok->Enable(possible > 0);
    minus->Enable(amount.Get() > 1);
    plus->Enable(amount.Get() < possible);
    if (possible == 0) YRUtils::ShowNotice("mall_exchange_count_too_little");
  }
};
REGISTER_LOGIC(YRExchageNumLogic);
