#pragma once

#include "tests/session/SessionTest.h"

using Practice::Bytes, Practice::U8, Practice::I16, Practice::I32, Practice::I64, Practice::Text;

/// A player in the game, on a screen that opens the small windows over itself.
class WindowsTest : public SessionTest {
 protected:
  std::shared_ptr<ZAVUILogicExtend> asker;

  WindowsTest() {
    LogIn();
    asker = OpenFake("YRBossMainLogic");
  }

  /// The body of the last request of that id.
  Bytes Sent(int id) const {
    const auto* last = server.Last(id);
    return last ? last->body : Bytes{};
  }
  template <class Node>
  std::string Shown(std::string_view nodeName) {
    return Find<Node>(nodeName).GetShownText();
  }
};
