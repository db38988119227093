#pragma once

#include <functional>
#include <string_view>

#include "framework/ZAVUILogicExtend.h"
#include "protocol/requests/Session.h"

namespace YRDefine::Event {
/// On the server's clock.
inline constexpr std::string_view newDay{"newDay"};
}  // namespace YRDefine::Event

namespace YRUtils {

/// Does it after each new connection, with which the game begins to know everything anew, and with each new
/// day, which gives back what a day holds.
inline void AskAgainAtEachLogin(ZAVLogicExtend& screen, const std::function<void()>& ask) {
  screen.OnMessage(YRBridge::SendEnterGame_1003, ask);
  screen.OnEvent(YRDefine::Event::newDay, ask);
}

/// For what the server does not tell by itself: asks once the screen has set itself up, and again then.
inline void AskAtEachLogin(ZAVLogicExtend& screen, const std::function<void()>& ask) {
  screen.AtSetUp(ask);
  AskAgainAtEachLogin(screen, ask);
}
template <class Query, class... Values>
  requires(Query::id > 0)
void AskAtEachLogin(ZAVUILogicExtend& screen, const Query& query, const Values&... values) {
  AskAtEachLogin(screen, [&screen, query, values...] { screen.Ask(query, values...); });
}

}  // namespace YRUtils
