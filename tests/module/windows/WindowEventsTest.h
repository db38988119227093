#pragma once

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "platform/Events.h"
#include "tests/module/windows/WindowsTest.h"

using Practice::List32;

/// Windows that tell their opener by an event that they have closed.
class WindowEventsTest : public WindowsTest {
 protected:
  /// Those that the game raises for itself, in order.
  std::vector<std::string> events;

  WindowEventsTest() {
    auto& deliver = The<EventQueue>().deliver;
    deliver = [this, next = std::move(deliver)](Event& event) {
      const bool isOfTheGame = event.kind == MFT_UserDefined && !event.name.starts_with("msg_dlg_");
      if (isOfTheGame) events.push_back(event.name);
      next(event);
    };
  }

  auto Raised(std::string_view event) const { return std::ranges::count(events, event); }
};
