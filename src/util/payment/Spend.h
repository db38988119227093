#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <tuple>
#include <utility>

#include "common/Texts.h"
#include "framework/ZAVUILogicExtend.h"
#include "util/payment/BuyChecks.h"
#include "util/screens/Dialogs.h"

namespace YRUtils {

/// What yuanbao are spent on: a text with the price in it, and the reason, which may go while the question
/// stands.
struct Spending {
  Reckoned<std::int64_t> price;
  KeptText text;  // its key
  std::function<bool()> stands = {};
};

/// Sends a request that costs yuanbao: first the purse is looked into, then the player is asked. Where the
/// price may change meanwhile, it is given as a function.
///
///     YRUtils::Spend(*this, {.price = [this] { return PriceOfNext(); },
///                            .text = "str_arena_buyplus",
///                            .stands = [this] { return FightsLeft() == 0; }},
///                    YRBridge::SendArenaFightPurchase_1246, 1);
template <Payable Request, class... Values>
void Spend(ZAVUILogicExtend& screen, Spending what, const Request& request, const Values&... values) {
  OpenConfirmBuyLogic(
      screen, {.text = [price = what.price, key = std::string(what.text)] { return TextWith(key, price()); },
               .stands = std::move(what.stands),
               .canPay = [price = what.price] { return CheckBuyHandler(price(), Currency::yuanbao); },
               .answer =
                   [&screen, request, kept = std::tuple<Kept<Values>...>(values...)] {
                     std::apply([&](const auto&... all) { screen.Ask(request, all...); }, kept);
                   }});
}
template <Payable Request, class... Values>
void Spend(ZAVUILogicExtend& screen, const Reckoned<std::int64_t>& price, std::string_view text,
           const Request& request, const Values&... values) {
  Spend(screen, Spending{.price = price, .text = text}, request, values...);
}

}  // namespace YRUtils
