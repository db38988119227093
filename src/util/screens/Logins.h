#pragma once

#include "framework/ZAVUILogicExtend.h"
#include "protocol/requests/Session.h"

namespace YRUtils {

/// For what the server does not tell by itself: asks once the screen has set itself up, and again after each
/// new connection, with which the game begins to know everything anew.
template <class Query>
void AskAtEachLogin(ZAVUILogicExtend& screen, const Query& query) {
  const auto ask = [&screen, query] { screen.Ask(query); };
  screen.AtSetUp(ask);
  screen.OnMessage(YRBridge::SendEnterGame_1003, ask);
}

}  // namespace YRUtils
