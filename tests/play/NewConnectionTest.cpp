#include <algorithm>
#include <ranges>
#include <set>

#include "engine/nodes/Stage.h"
#include "engine/window/ApplicationHooks.h"
#include "framework/steps/AllViews.h"
#include "framework/steps/Background.h"
#include "tests/PalaceTest.h"

/// A phone comes back from the background with its connection gone. The client logs in by itself and forgets
/// what it knew, while its screens stay open: they must show and do the same as if the connection had held.
/// Every view takes part by having a layout.

namespace {

enum class Connection : std::uint8_t { Holds, IsLost };
using Texts = std::vector<std::string>;

/// What was to be seen after a tap on a button of a view.
struct Seen {
  std::string where;
  Texts texts;
};

class Visit final : public PalaceTest {
 public:
  explicit Visit(Connection connection) : connection(connection) {
    The<ApplicationHooks>().applicationWillEnterForeground = YRUtils::applicationWillEnterForeground;
  }

  static std::vector<NamedView> Views() {
    constexpr std::string_view others[] = {
        "UIBoss",                    // everybody fights on,
        "UIPriceSpikeMall",          // buys on,
        "UIFriends",                 // comes and goes
        "UIAnswerQuestionActivity",  // shuffles its answers
        "UIBedroom",                 // opens only while there is no prince
        "UILeagueDelegate"};         // opens from the family's hall, which has told who decides
    std::vector<NamedView> views = ViewsOfThePalace();
    std::erase_if(views, [&](const NamedView& view) { return std::ranges::count(others, view.name) > 0; });
    return views;
  }

  /// Comes back to the view, and taps each of its buttons.
  std::vector<Seen> LookAt(const NamedView& view) {
    std::vector<Seen> seen;
    ComeBackTo(view);
    seen.push_back({view.name, InView()});
    // Those that lead away are left out.
    std::set<std::string> tapped{"btn_return", "btn_close", "btn_close_mask", "btn_cancel"};
    // From the bottom up, for a tab further up asks for everything anew.
    const std::vector<std::string> buttons = Buttons();
    for (const std::string& button : std::views::reverse(buttons)) {
      if (!tapped.insert(button).second) continue;
      CloseWhatHasOpened();
      if (player.Screens() != standing) ComeBackTo(view);
      try {
        Tap(button);
      } catch (const CannotDo&) {
        continue;
      }
      Wait(600ms);
      seen.push_back({view.name + ": " + button, InView()});
    }
    return seen;
  }

 private:
  const Connection connection;
  std::vector<std::string> standing;

  void TestBody() override {}

  /// In few frames, for there are many views.
  void Wait(std::chrono::milliseconds time) {
    constexpr auto frame = 100ms;
    for (; time > 0ms; time -= frame) {
      loop.settle();
      loop.Step(frame.count());
    }
  }

  void ComeBackTo(const NamedView& view) {
    if (!FindLogic<MainScene>(YRDefine::Logic::main)) {
      LogIn();
      Wait(4s);
    }
    YRUtils::BackToMainLogic();
    Wait(100ms);
    Open({view.name, view.layout});
    Wait(500ms);
    server.chat.Cut();  // its line says so in any case
    if (connection == Connection::IsLost) server.game.Cut();
    SpendInBackground(1000, loop);
    Wait(5s);  // by then it has asked for everything
    standing = player.Screens();
  }

  /// Whether the node is a part of what has been opened over the main scene, but not of the bars and the talk
  /// that all pages borrow.
  static bool IsAbove(const CZAVNode& node) {
    using namespace YRDefine::Logic;  // NOLINT
    for (const CZAVNode* above = &node; above; above = above->GetParent()) {
      for (const std::string_view shared : {main, chat_roll, common_bottom, common_top})
        if (const auto* part = FindLogic<ZAVUILogicExtend>(shared); part && above == part->GetView())
          return false;
      if (above == &The<Stage>().Windows()) return true;
    }
    return false;
  }
  void CloseWhatHasOpened() {
    const std::vector<std::string> screens = player.Screens();
    if (screens == standing) return;
    for (const std::string& screen : screens)
      if (std::ranges::count(standing, screen) == 0) ZAVLogicUtil::CloseIfOpen(screen);
    Wait(100ms);
  }

  std::vector<std::string> Buttons() const {
    std::vector<std::string> names;
    for (const NodePtr& node : player.Tappable())
      if (IsAbove(*node)) names.push_back(node->GetNodeName());
    return names;
  }

  /// All but what the clock says, shares that it moves, and the levels, which only players have who are
  /// there.
  static void Collect(const CZAVNode& node, Texts& texts) {
    if (!node.GetIsVisible() || !IsAbove(node) || node.GetNodeName() == "lbl_lvl") return;
    const std::string text = node.GetShownText();
    if (!text.empty() && !IsTime(text)) texts.push_back(node.GetNodeName() + ": " + text);
    for (const NodePtr& child : node.GetChildren()) Collect(*child, texts);
  }
  static bool IsTime(std::string_view text) {
    for (std::size_t i = 1; i < text.size(); ++i)
      if ((text[i] == ':' || text[i] == 's' || text[i] == '%') &&
          std::isdigit(static_cast<unsigned char>(text[i - 1])))
        return true;
    return false;
  }
  Texts InView() const {
    Texts texts = Buttons();
    for (const NodePtr& window : The<Stage>().Windows().GetChildren())
      if (IsAbove(*window)) Collect(*window, texts);
    std::ranges::sort(texts);
    return texts;
  }
};

Texts Without(const Texts& all, const Texts& others) {
  Texts rest;
  std::ranges::set_difference(all, others, std::back_inserter(rest));
  return rest;
}

void Compare(const std::vector<Seen>& before, const std::vector<Seen>& after) {
  for (const Seen& known : before) {
    const auto found = std::ranges::find(after, known.where, &Seen::where);
    if (found == after.end()) {
      ADD_FAILURE() << known.where << " cannot be tapped";
      continue;
    }
    EXPECT_THAT(Without(known.texts, found->texts), testing::IsEmpty()) << known.where << " has lost them";
    EXPECT_THAT(Without(found->texts, known.texts), testing::IsEmpty())
        << known.where << " shows them instead";
  }
}

constexpr int parts = 8;
struct NewConnectionTest : testing::TestWithParam<int> {};

TEST_P(NewConnectionTest, LeavesEveryScreenAsItWas) {
  const std::vector<NamedView> views = Visit(Connection::Holds).Views();
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts) {
    const std::vector<Seen> before = Visit(Connection::Holds).LookAt(views[i]);
    Compare(before, Visit(Connection::IsLost).LookAt(views[i]));
  }
}

INSTANTIATE_TEST_SUITE_P(Views, NewConnectionTest, testing::Range(0, parts));

}  // namespace
