#include <algorithm>
#include <cmath>
#include <map>
#include <ranges>
#include <set>

#include "engine/nodes/ScrollView.h"
#include "framework/steps/Background.h"
#include "tests/play/EveryView.h"

/// A phone comes back from the background with its connection gone. The client logs in by itself and forgets
/// what it knew, while its screens stay open: they must show and do the same as if the connection had held.
/// Nor may anything vanish until the server has told all that the client has forgotten. Every view takes part
/// by having a layout.

namespace {

enum class Connection : std::uint8_t { Holds, IsLost };

class Visit final : public EveryView {
 public:
  explicit Visit(Connection connection) : connection(connection) {}

  static std::vector<NamedView> Views() {
    constexpr std::string_view others[] = {
        "UIBoss",                    // everybody fights on,
        "UIPriceSpikeMall",          // buys on,
        "UIFriends",                 // comes and goes
        "UIAnswerQuestionActivity",  // shuffles its answers
        "UIBedroom",                 // opens only while there is no prince
        "UILeagueDelegate",          // opens from the family's hall, which has told who decides,
        "UIWealAndWoe"};             // or from the palace, which has asked for the fortunes: see FortunesTest
    return ViewsBut(others);
  }

  /// Comes back to the view, and taps each of its buttons.
  std::vector<Seen> LookAt(const NamedView& view) {
    std::vector<Seen> seen;
    ComeBackTo(view);
    seen.push_back({view.name, InView()});
    std::set<std::string> tapped;
    // From the bottom up, for a tab further up asks for everything anew.
    const std::vector<std::string> buttons = Buttons();
    for (const std::string& button : std::views::reverse(buttons)) {
      if (LeadsAway(button) || !tapped.insert(button).second) continue;
      CloseWhatHasOpened();
      if (!Stands()) ComeBackTo(view);
      if (Take({button}, 600ms)) seen.push_back({view.name + ": " + button, InView()});
    }
    return seen;
  }

  /// Texts that are not to be seen for a while when the phone wakes and the server is slow.
  std::set<std::string> Vanishing(const NamedView& view) {
    constexpr Clock::Milliseconds answerTakes = 600;
    constexpr int answers = 40;
    Show(view);
    const Seen::Texts before = InView();
    Sleep();
    std::set<std::string> gone;
    for (int i = 0; i < answers; ++i) {
      std::ranges::set_difference(before, InView(), std::inserter(gone, gone.end()));
      loop.settle();
      loop.Step(answerTakes);
    }
    // Buttons rest meanwhile, an empty list asks again, and two texts are written each second.
    constexpr std::string_view eachSecond[]{"lbl_cd", "lbl_get_exp"};
    const Seen::Texts after = InView();
    std::erase_if(gone, [&](const std::string& text) {
      const std::size_t name = text.find(": ");
      return name == text.npos || name == 0 || std::ranges::count(after, text) == 0 ||
             std::ranges::count(eachSecond, std::string_view(text).substr(0, name)) > 0;
    });
    return gone;
  }

  /// The lists that jump when the phone wakes, while she is in their middle.
  std::vector<std::string> Jumping(const NamedView& view) {
    Show(view);
    std::map<std::shared_ptr<ScrollView>, float> places;
    FindLists(The<Stage>().Windows(), places);
    for (const auto& [list, place] : places) list->MoveTo(list->GetMaxOffset() / 2, false);
    Wait(1s);  // what comes further down
    for (auto& [list, place] : places) place = list->GetOffset();
    Sleep();
    Wait(5s);
    std::vector<std::string> jumping;
    for (const auto& [list, place] : places)
      if (std::abs(list->GetOffset() - place) > 1)
        jumping.push_back(
            fmt::format("{} from {} to {}", list->GetParent()->GetNodeName(), place, list->GetOffset()));
    return jumping;
  }

 private:
  const Connection connection;

  static void FindLists(CZAVNode& node, std::map<std::shared_ptr<ScrollView>, float>& lists) {
    if (!node.GetIsVisible()) return;
    const auto list = std::dynamic_pointer_cast<ScrollView>(node.shared_from_this());
    if (list && list->GetWay() != ScrollView::Way::Pages && list->GetMaxOffset() > 0) lists[list] = 0;
    for (const NodePtr& child : node.GetChildren()) FindLists(*child, lists);
  }

  void ComeBackTo(const NamedView& view) {
    Show(view);
    Sleep();
    Wait(5s);  // by then it has asked for everything
    Settle();
  }
  void Sleep() {
    server.chat.Cut();  // its line says so in any case
    if (connection == Connection::IsLost) server.game.Cut();
    SpendInBackground(1000, loop);
  }
};

void Compare(const std::vector<Seen>& before, const std::vector<Seen>& after) {
  for (const Seen& known : before) {
    const auto found = std::ranges::find(after, known.where, &Seen::where);
    if (found == after.end())
      ADD_FAILURE() << known.where << " cannot be tapped";
    else
      ExpectSame(known, *found);
  }
}

struct NewConnectionTest : ViewsTest {};

TEST_P(NewConnectionTest, LeavesEveryScreenAsItWas) {
  for (const NamedView& view : Part(Visit::Views())) {
    const std::vector<Seen> before = Visit(Connection::Holds).LookAt(view);
    Compare(before, Visit(Connection::IsLost).LookAt(view));
  }
}

TEST_P(NewConnectionTest, TakesNothingAwayMeanwhile) {
  for (const NamedView& view : Part(Visit::Views()))
    EXPECT_THAT(Visit(Connection::IsLost).Vanishing(view), testing::IsEmpty()) << view.name;
}

TEST_P(NewConnectionTest, LeavesHerPlaceInTheLists) {
  for (const NamedView& view : Part(Visit::Views()))
    EXPECT_THAT(Visit(Connection::IsLost).Jumping(view), testing::IsEmpty()) << view.name;
}

INSTANTIATE_TEST_SUITE_P(Views, NewConnectionTest, ViewsTest::parts);

}  // namespace
