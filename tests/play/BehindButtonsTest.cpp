#include <algorithm>
#include <iterator>
#include <map>
#include <set>

#include "framework/steps/Background.h"
#include "tests/play/Walk.h"

/// The windows behind a view's buttons, and those behind theirs, stand a phone's sleep that takes the
/// connection: what was there before is there afterwards. What changes by itself, with the connection held,
/// is no witness. Every view takes part by having a layout.

namespace {

enum class Connection : std::uint8_t { Holds, IsLost };

class Visit final : public Walk {
 public:
  using Changes = std::map<std::string, Seen::Texts>;  // by the way that led there

  Visit(const NamedView& view, Connection connection) : Walk(view), connection(connection) {}

  /// What comes or goes with a sleep in each place behind the view's buttons.
  Changes FindChanges() {
    Explore();
    return std::move(found);
  }

 private:
  const Connection connection;
  Changes found;

  void OnTap(const Way& way, bool hasMoved) override {
    const Seen::Texts before = InView();
    if (!hasMoved || before.empty()) return;
    Sleep();
    const Seen::Texts after = InView();
    Seen::Texts changes;
    std::ranges::set_symmetric_difference(before, after, std::back_inserter(changes));
    if (!changes.empty()) found[InWords(view, way)] = std::move(changes);
  }

  void Sleep() {
    server.chat.Cut();  // its line says so in any case
    if (connection == Connection::IsLost) server.game.Cut();
    SpendInBackground(1000, loop);
    Wait(5s);  // by then it has asked for everything
  }
};

/// The node, or the words of one that has no name.
std::string_view WitnessOf(std::string_view text) {
  const std::size_t end = text.find(": ");
  return end == 0 ? text : text.substr(0, end);
}

struct BehindButtonsTest : ViewsTest {};

TEST_P(BehindButtonsTest, ASleepChangesNothing) {
  constexpr std::string_view others[]{
      "UIBoss",               // everybody fights on
      "UIInteract",           // is about somebody, for whom "UIFriends" opens it
      "UIExcitingActivity"};  // leads to other views, which take part themselves
  for (const NamedView& view : Part(ViewsBut(others))) {
    Visit::Changes found = Visit(view, Connection::IsLost).FindChanges();
    if (found.empty()) continue;
    std::set<std::string, std::less<>> moving{"lbl_cd"};  // "Free in 1 day" is soon counted in hours
    for (const auto& [where, texts] : Visit(view, Connection::Holds).FindChanges())
      for (const std::string& text : texts) moving.emplace(WitnessOf(text));
    for (auto& [where, texts] : found) {
      std::erase_if(texts, [&](const std::string& text) { return moving.contains(WitnessOf(text)); });
      EXPECT_THAT(texts, testing::IsEmpty()) << where;
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Views, BehindButtonsTest, ViewsTest::parts);

}  // namespace
