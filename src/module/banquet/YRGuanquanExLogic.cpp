/*
 * Shows the price of each of three grades and turns a click into an order. Choose first checks the
 * yuanbao for grades 2 and 3, then asks for confirmation, and only the confirmed answer sends the
 * grade through the open PowerList.
 */
#include "data/config/Powers.h"
#include "module/powers/OfficialPowers.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"

/// How grand is the banquet to be? The smallest is paid in silver, the others in yuanbao.
class YRGuanquanExLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  // The price is the second part of the entry: "a_500" gives 500.
  static std::int64_t PriceOf(int grade) {
    return Fields{ModelManager::GetJsonModel(YRDefine::JSON::guanquanEx).GetCashById(grade), "_"}.Number(1);
  }

  void RegisterCallback() override {
    // The button's tag is the grade, so the layout must tag them 1 to 3.
    for (const std::string_view button : {"btn_eat_1", "btn_eat_2", "btn_eat_3"})
      OnClick(button, [this](CZAVNode& chosen) { Choose(chosen.GetTag()); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    for (int grade = 1; grade <= 3; ++grade)
      if (const auto price = FindNode<CZAVLabel>(fmt::format("lbl_cash_{}", grade)))
        price->SetString(std::to_string(PriceOf(grade)));
  }

  void Choose(int grade) {
    const std::int64_t price = PriceOf(grade);
    const bool inSilver = grade == 1;
    // Holds its own copy of the price, because the prompt keeps this check after Choose has
    // returned.
    const auto isPoor = [price] { return YRCacheManager::GetRoleInfoModel().GetYuanbaoNum() < price; };
    if (!inSilver && isPoor())
      return YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("yuanbao_poor_2", price),
                                                .stands = isPoor,
                                                .answer = [] { YRUtils::OpenChargeWinHandler(); }});
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text = TextWith("guanquan_ex_confirm_msg", price, inSilver ? "yl" : "yb"), .answer = [grade] {
           // Without an open PowerList the confirmation sends nothing.
           if (auto* powers = FindLogic<PowerList>()) powers->Send("", std::to_string(grade), true);
         }});
  }
};
REGISTER_LOGIC(YRGuanquanExLogic);
