#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Game.h"
#include "framework/GameLoop.h"
#include "framework/LogicManager.h"
#include "framework/steps/Player.h"
#include "practice/PracticeServer.h"

using namespace std::chrono_literals;  // NOLINT: tests only

namespace Practice {
/// As a failed test shows them.
inline void PrintTo(const Bytes& bytes, std::ostream* out) { *out << testing::PrintToString(bytes.raw); }
}  // namespace Practice

/// The whole client with the practice server at its other end, in a few milliseconds:
///
///     TEST_F(GameTest, NobodyCanWhisperToAPlayerWhoIsAway) {
///       server.Answer(1071, Text("Lady Wen"), U8(0), I16(35));
///       ...
///       Tap("btn_whisper");
///       Run(200ms);
///       EXPECT_TRUE(Sees("Lady Wen"));
///     }
///
/// A request that the practice server does not know, or with other fields than it knows, fails the test, and
/// so does a name that leads nowhere: of a text, a node, a style or a class of the layout, a table's column,
/// an interface.
class GameTest : public testing::Test {
 protected:
  GameTest();
  ~GameTest() override;

  void Run(std::chrono::milliseconds time) { loop.Run(time.count()); }

  void Tap(std::string_view nodeName, int number = 1) { player.Tap(nodeName, number); }
  void Type(std::string_view fieldName, std::string_view text) { player.Type(fieldName, text); }
  bool Sees(std::string_view text) const { return player.Sees(text); }

  /// Whether a screen, or a part of one, is there.
  static bool IsOpen(std::string_view logicName) { return LogicManager::FindLogic(logicName) != nullptr; }
  /// Raises an event of the game, and lets the screens hear it.
  void Raise(std::string_view event) {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(event);
    Run(20ms);
  }

  /// The node in view; fails the test and gives an inert one when there is none.
  template <class Node = CZAVNode>
  Node& Find(std::string_view nodeName, int number = 1) {
    if (const auto node = std::dynamic_pointer_cast<Node>(player.Find(nodeName, number))) return *node;
    ADD_FAILURE() << "there is no " << nodeName << " in view";
    return static_cast<Node&>(*inert.emplace_back(std::make_shared<Node>()));
  }

  Game game;
  GameLoop loop;
  PracticeServer server;
  Player player;
  /// What the client has logged.
  std::vector<std::string> log;

 private:
  std::filesystem::path folder;
  std::vector<NodePtr> inert;
};
