#pragma once

#include <string>
#include <utility>

#include "util/screens/Dialogs.h"

/// Whether the player wants to pay that price for somebody, on the market or elsewhere.
inline void AskToBuyServant(ZAVLogicExtend& asker, const std::string& roleName, int price,
                            AnswerHandler answer) {
  YRUtils::OpenLargeWormTipsLogic(asker, {.text = XMLManager::GetString("str_tips_22"),
                                          .names = {std::to_string(price), roleName},
                                          .answer = std::move(answer)});
}
