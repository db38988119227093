#include <algorithm>
#include <ranges>
#include <set>

#include "practice/PushOrder.h"
#include "tests/play/EveryView.h"

/// What a request changes is pushed before its reply, right behind it or a moment later, as the server likes:
/// the player must see the same in the end. Every view takes part by having a layout.

namespace {

using When = Practice::PushOrder::When;

class Visit final : public EveryView {
 public:
  explicit Visit(When pushes) { server.world.Get<Practice::PushOrder>().when = pushes; }

  static std::vector<NamedView> Views() {
    const Visit game(When::First);
    constexpr std::string_view others[]{
        "UIBoss",    // everybody fights on
        "UIArena"};  // makes room for her rest after a fight, which moves its list
    return ViewsBut(others);
  }

  /// Does what each button of the view is for, and closes what tells of it.
  std::vector<Seen> Use(const NamedView& view) {
    std::vector<Seen> seen;
    Show(view);
    Settle();
    std::set<std::string> used;
    // From the bottom up, for a tab further up asks for everything anew.
    const std::vector<std::string> buttons = Buttons();
    for (const std::string& button : std::views::reverse(buttons)) {
      if (LeadsAway(button) || !used.insert(button).second) continue;
      if (!Stands()) Show(view);
      if (!Take({button})) continue;  // a day's rest has begun to count down then
      for (int question = 0; question < 2 && HasOpenedMore() && Take({"btn_ok"});) ++question;
      CloseWhatHasOpened();
      if (Stands()) seen.push_back({view.name + ": " + button, InView()});
    }
    return seen;
  }
};

struct PushOrderTest : ViewsTest {};

TEST_P(PushOrderTest, ChangesNothingInTheEnd) {
  for (const NamedView& view : Part(Visit::Views())) {
    const std::vector<Seen> first = Visit(When::First).Use(view);
    for (const When when : {When::Last, When::Late}) {
      SCOPED_TRACE(when == When::Last ? "pushes right behind the reply" : "pushes a moment later");
      const std::vector<Seen> now = Visit(when).Use(view);
      for (const Seen& known : first)
        if (const auto found = std::ranges::find(now, known.where, &Seen::where); found != now.end())
          ExpectSame(known, *found);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Views, PushOrderTest, ViewsTest::parts);

}  // namespace
