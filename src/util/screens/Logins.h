#pragma once

#include <string_view>

#include "framework/ZAVUILogicExtend.h"
#include "protocol/requests/Session.h"

namespace YRDefine::Event {
/// On the server's clock.
inline constexpr std::string_view newDay{"newDay"};
}  // namespace YRDefine::Event

namespace YRUtils {

/// For what the server does not tell by itself: asks once the screen has set itself up, again after each new
/// connection, with which the game begins to know everything anew, and with each new day, which gives back
/// what a day holds.
template <class Query, class... Values>
void AskAtEachLogin(ZAVUILogicExtend& screen, const Query& query, const Values&... values) {
  const auto ask = [&screen, query, values...] { screen.Ask(query, values...); };
  screen.AtSetUp(ask);
  screen.OnMessage(YRBridge::SendEnterGame_1003, ask);
  screen.OnEvent(YRDefine::Event::newDay, ask);
}

}  // namespace YRUtils
