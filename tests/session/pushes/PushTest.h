#pragma once

#include <fmt/ranges.h>

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "platform/Events.h"
#include "tests/session/SessionTest.h"

using Practice::Bytes, Practice::U8, Practice::I16, Practice::I32, Practice::I64, Practice::Text;
using Practice::List8, Practice::List16, Practice::List32;

/// Pushes by hand from the practice server to a player who is in the game.
class PushTest : public SessionTest {
 protected:
  struct Case {
    int id;
    Bytes body;
    /// What the main scene is asked for, then the events raised, in order.
    std::string said;
    std::function<void()> look;
  };

  std::shared_ptr<FakeMainScene> scene;

  PushTest() {
    LogIn();
    scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
    auto& deliver = The<EventQueue>().deliver;
    deliver = [this, next = std::move(deliver)](Event& event) {
      if (event.kind == MFT_UserDefined) events.push_back(event.name);
      next(event);
    };
  }

  void Push(const Bytes& body, int id) {
    server.Push(id, body);
    Run(200ms);
  }

  void Expect(const std::vector<Case>& cases) {
    for (const Case& push : cases) {
      SCOPED_TRACE(push.id);
      scene->calls.clear();
      events.clear();
      Push(push.body, push.id);
      scene->calls.insert(scene->calls.end(), events.begin(), events.end());
      EXPECT_EQ(fmt::format("{}", fmt::join(scene->calls, ", ")), push.said);
      if (push.look) push.look();
    }
  }

 private:
  std::vector<std::string> events;
};
