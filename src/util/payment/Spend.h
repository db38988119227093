#pragma once

#include <cstdint>
#include <string_view>
#include <tuple>

#include "common/Texts.h"
#include "framework/ZAVUILogicExtend.h"
#include "util/payment/BuyChecks.h"
#include "util/screens/Dialogs.h"

namespace YRUtils {

/// Sends a request that costs yuanbao: first the purse is looked into, then the player is asked, with the
/// price in the text.
///
///     YRUtils::Spend(*this, price, "str_arena_buyplus", YRBridge::SendArenaFightPurchase_1246, 1);
template <Payable Request, class... Values>
void Spend(ZAVUILogicExtend& screen, std::int64_t price, std::string_view text, const Request& request,
           const Values&... values) {
  if (!CheckBuyHandler(price, Currency::yuanbao)) return;
  OpenConfirmBuyLogic(screen, {.text = TextWith(text, price),
                               .answer = [&screen, request, kept = std::tuple<Kept<Values>...>(values...)] {
                                 std::apply([&](const auto&... all) { screen.Ask(request, all...); }, kept);
                               }});
}

}  // namespace YRUtils
