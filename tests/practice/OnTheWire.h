/*
 * Joins the client's real sockets to a practice server in the same process and records what
 * arrives. A test connects, sends, and calls Run, which drives both ends by turns and hands out
 * the events; without it nothing is recorded.
 */
#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"
#include "net/ZAVSockets.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/Events.h"
#include "practice/PracticeServer.h"

/// The client's connections without its screens, and the practice server at their other end.
class OnTheWire : public testing::Test {
 protected:
  Game game;
  PracticeServer server;
  ZAVSockets& sockets = The<ZAVSockets>();
  std::vector<std::string> events;                   // names, in order
  std::vector<std::shared_ptr<ZAVByteArray>> packs;  // of the messages among them

  OnTheWire() {
    The<Device>().hasNetwork = true;
    // An event without a message adds only its name, so an index in `events` need not fit `packs`.
    The<EventQueue>().deliver = [this](const Event& event) {
      events.push_back(event.name);
      if (event.pack) packs.push_back(event.pack);
    };
  }

  void Run(int milliseconds) {
    // Time passes in steps of 20, so Run(30) takes 40. Dispatch comes last, to deliver what the
    // same step has brought.
    for (int passed = 0; passed < milliseconds; passed += 20) {
      server.Settle();
      The<Clock>().Advance(20);
      The<GlobalScheduler>().Run();
      The<EventQueue>().Dispatch();
    }
  }

  void Connect(bool retry = false) {
    sockets.ConnectGameServer("game_server", "127.0.0.1", PortOf(server.game), retry);
  }

  static std::string PortOf(const Practice::MessageServer& to) {
    const std::string address = to.Address();
    return address.substr(address.find(':') + 1);
  }
};
