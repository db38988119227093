#pragma once

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

#include "common/ScreenStack.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "platform/Events.h"
#include "practice/Bytes.h"
#include "tests/session/SessionTest.h"

using Practice::I16, Practice::I32, Practice::U8, Practice::Text, Practice::List32;

/// A window over the main scene of a player who is in the game.
class WindowTest : public SessionTest {
 protected:
  std::shared_ptr<FakeMainScene> scene;
  /// Those that the game raises for itself, in order.
  std::vector<std::string> events;

  WindowTest() {
    LogIn();
    scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
    auto& deliver = The<EventQueue>().deliver;
    deliver = [this, next = std::move(deliver)](Event& event) {
      const bool isOfTheGame = event.kind == MFT_UserDefined && !event.name.starts_with("msg_dlg_");
      if (isOfTheGame) events.push_back(event.name);
      next(event);
    };
  }

  static bool IsOpen(std::string_view logicName) { return LogicManager::FindLogic(logicName) != nullptr; }
  auto Raised(std::string_view event) const { return std::ranges::count(events, event); }
};
