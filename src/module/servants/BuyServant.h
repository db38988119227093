#pragma once

#include <functional>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "util/screens/Dialogs.h"

/// Whether the player wants to pay for somebody, on the market or elsewhere. The price is nothing once the
/// offer has gone.
inline void AskToBuyServant(ZAVLogicExtend& asker, const std::string& roleName,
                            const std::function<std::optional<int>()>& price, AnswerHandler answer) {
  YRUtils::OpenLargeWormTipsLogic(
      asker,
      {.text = XMLManager::GetString("str_tips_22"),
       .names = [price, roleName] { return std::vector{std::to_string(price().value_or(0)), roleName}; },
       .stands = [price] { return price().has_value(); },
       .answer = std::move(answer)});
}
