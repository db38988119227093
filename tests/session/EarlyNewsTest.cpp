/*
 * Delivers all login news ahead of the login and entry replies, and checks that the player still
 * reaches a usable main screen.
 */
#include "common/Notices.h"
#include "define/Logics.h"
#include "tests/module/login/FromTheStart.h"

namespace {

struct EarlyNewsTest : FromTheStart {
  /// Everything that the server could tell a player.
  std::vector<Practice::Message> AllNews() {
    // The bodies are built from the world at the moment of the call, so both deliveries carry
    // current values.
    std::vector<Practice::Message> news;
    for (const auto& [id, state] : Practice::States::All(Practice::StatesFor::Login))
      news.push_back({id, 0, state.body(server.world).raw});
    return news;
  }
};

TEST_F(EarlyNewsTest, HoldsNobodyUp) {
  server.game.onTheWay = [this](const Practice::Message& message) {
    constexpr int login = 1000, entry = 1003;
    const bool isEarly = message.id == login || message.id == entry;
    // Other messages pass alone. For the two early ones the news goes first and the real reply
    // last.
    std::vector<Practice::Message> arriving = isEarly ? AllNews() : std::vector<Practice::Message>{};
    arriving.push_back(message);
    return arriving;
  };
  Start();
  LogIn();
  Run(3s);
  EXPECT_TRUE(IsInGame() && IsOpen(YRDefine::Logic::main));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  EXPECT_FALSE(player.Tappable().empty());
}

}  // namespace
