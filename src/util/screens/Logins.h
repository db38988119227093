#pragma once

#include <functional>

#include "framework/ZAVUILogicExtend.h"

namespace YRUtils {

/// Does it after each new connection, with which the game begins to know everything anew, and with each new
/// day, which gives back what a day holds.
inline void AskAgainAtEachLogin(ZAVLogicExtend& screen, const std::function<void()>& ask) {
  screen.AtLogin(ask);
}

/// For what the server does not tell by itself: asks once the screen has set itself up, and again then.
inline void AskAtEachLogin(ZAVLogicExtend& screen, const std::function<void()>& ask) {
  screen.AtSetUp(ask);
  screen.AtLogin(ask);
}
template <class Query, class... Values>
  requires(Query::id > 0)
void AskAtEachLogin(ZAVUILogicExtend& screen, const Query& query, const Values&... values) {
  AskAtEachLogin(screen, [&screen, query, values...] { screen.Ask(query, values...); });
}

}  // namespace YRUtils
