/*
 * Turns the held count of an item into a number of whole exchanges and lets the player pick how
 * many to make. The caller hands over the item, the amount one exchange takes and a function;
 * confirming calls that function with the chosen number.
 */
#include "data/cache/YRItemBagCacheModel.h"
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
  int item = 0, taken = 0;  // the fragments, and how many one exchange takes
  int possible = 0;
  std::function<void(int)> DoBtnClickFn;

  void RegisterCallback() override {
    OnClick("btn_ok", [this] {
      if (possible > 0 && DoBtnClickFn) DoBtnClickFn(amount.Get());
    });
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRExchageNumLogic::ShowHeld);
  }

  void SetMetaData(const ItemRow& fragment, int exCount, std::function<void(int)> exchange) override {
    DoBtnClickFn = std::move(exchange);
    item = fragment.id;
    taken = exCount;
    YRUIUtils::ShowThing(*GetView(), YRUIUtils::ShownItem(fragment),
                         {.picture = "sprite_head", .frame = "sprite_quality"});
    ShowHeld();
    // ShowHeld has set the limit before the amount starts at 1; the notice then tells a player who
    // has too little for even one exchange.
    amount.Set(1);
    if (possible == 0) YRUtils::ShowNotice("mall_exchange_count_too_little");
  }

  void ShowHeld() {
    const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(item);
    // Whole sets only: 17 held at 5 a set gives 3, and the 2 left over do not count. The test
    // avoids a division by zero and makes nothing possible instead.
    possible = taken > 0 ? held / taken : 0;
    lblPrice->SetString(fmt::format("{}/{}", held, taken));
    amount.SetHeld(possible);
    ShowButtons();
  }

  void ShowButtons() {
    ok->Enable(possible > 0);
    minus->Enable(amount.Get() > 1);
    plus->Enable(amount.Get() < possible);
  }
};
REGISTER_LOGIC(YRExchageNumLogic);
