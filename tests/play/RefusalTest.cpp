#include <algorithm>
#include <cstdlib>
#include <map>
#include <set>
#include <span>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/ScrollView.h"
#include "tests/play/EveryView.h"

/// A request is refused, and the player reads why. Then all is as it was, and the same tap does what it would
/// have done at first. Every button of every view takes part, and those of the windows that it opens, by
/// having a layout. What a view asks when it opens is refused, too: it says so, asks again by itself, and
/// looks as ever in the end. `PALACE_VIEWS=mail` keeps to the views whose names begin so.

namespace {

constexpr std::int16_t refusal = 102, withReason = 107;

/// The chat server's, the question for the time, and word that she has read a letter.
bool IsByTheWay(int request) {
  constexpr int firstOfGame = 1000, byTheWay[] = {1004, 1022};
  return request <= firstOfGame || std::ranges::count(byTheWay, request) > 0;
}

/// As the player finds it: by its name, and which it is of those with that name, from 1.
struct Button {
  std::string name;
  int number = 1;

  bool operator==(const Button&) const = default;
};
/// The buttons that lead from a view to where the player stands.
using Way = std::vector<Button>;

/// What has come of a tap.
struct Outcome {
  std::set<int> requests;
  Seen seen;
  std::vector<Button> buttons;
  bool hasOpened = false;
};

class Visit final : public EveryView {
 public:
  Visit(const NamedView& view, const Way& way) : view(view), way(way) {
    Show(view);
    atFirst = player.Screens();
    Walk();
  }

  static std::vector<NamedView> Views() {
    constexpr std::string_view others[] = {"UIBoss",             // everybody fights on,
                                           "UIPriceSpikeMall"};  // or buys on, all the time
    return ViewsBut(others);
  }

  /// A row's button for the first rows only: the others do the same.
  std::vector<Button> Buttons() const {
    constexpr int rows = 2;
    std::vector<Button> buttons;
    std::map<std::string, int> numbers;
    for (const std::string& name : EveryView::Buttons())
      if (const int number = ++numbers[name]; number <= rows) buttons.push_back({name, number});
    return buttons;
  }

  /// Nothing when it can't be tapped.
  std::optional<Outcome> Try(const Button& button) {
    const std::size_t sent = server.received.size();
    if (!Take(button)) return std::nullopt;
    Outcome outcome{.seen = {{}, InView()}, .buttons = Buttons(), .hasOpened = HasOpenedMore()};
    for (const auto& request : std::span(server.received).subspan(sent))
      if (!IsByTheWay(request.id)) outcome.requests.insert(request.id);
    return outcome;
  }

  /// Tries it while the server refuses these requests. What has opened or closed by that is undone.
  void TryInVain(const Button& button, const std::set<int>& requests) {
    const std::string where = Where(button, requests);
    const bool isTab = Bring(button);
    const Seen before{where, InView()};
    for (const int id : requests) server.Refuse(id, refusal);
    Take(button);
    EXPECT_TRUE(Sees("That cannot be done")) << where << " is refused without a word";
    for (const int id : requests) server.TakeOrder(fmt::format("allow {}", id));
    CloseWhatHasOpened();
    if (!Stands())
      ComeBack();
    else if (!isTab)  // which opens in any case
      ExpectSame(before, {where + " when refused", InView()});
  }

  std::string Where(const Button& button, const std::set<int>& requests) const {
    std::string where = view.name;
    for (const Button& one : way) where += fmt::format(" > {} #{}", one.name, one.number);
    return fmt::format("{} > {} #{} ({})", where, button.name, button.number, fmt::join(requests, ", "));
  }

 private:
  const NamedView& view;
  const Way& way;
  std::vector<std::string> atFirst;  // the screens

  void Walk() {
    for (const Button& button : way) Take(button);
    Settle();
  }
  /// A question has closed with its answer, or the view has made room for another.
  void ComeBack() {
    if (player.Screens() != atFirst) Show(view);
    Walk();
  }
  bool Take(const Button& button) {
    try {
      Tap(button.name, button.number);
    } catch (const CannotDo&) {
      return false;
    }
    Wait(800ms);
    return true;
  }
  /// Into view, as a tap would. True for a tab, such as the pictures of the activities.
  bool Bring(const Button& button) const {
    int number = 0;
    for (const NodePtr& node : player.Tappable()) {
      if (node->GetNodeName() != button.name || ++number != button.number) continue;
      for (CZAVNode* above = node->GetParent(); above; above = above->GetParent())
        if (auto* scroll = dynamic_cast<ScrollView*>(above)) scroll->Reveal(*node, false);
      const auto* const tab = dynamic_cast<const CZAVBtn*>(node.get());
      return button.name == "datagrid_activity_item" || (tab && tab->GetLook() == CZAVBtn::Look::Tab);
    }
    return false;
  }
};

void Explore(const NamedView& view, const Way& way, const std::vector<Button>& buttons) {
  constexpr std::size_t longestWay = 1;
  constexpr std::string_view leadAway[] = {"btn_return", "btn_close", "btn_close_mask", "btn_cancel"};
  for (const Button& button : buttons) {
    if (std::ranges::count(leadAway, button.name) > 0 || std::ranges::count(way, button) > 0) continue;
    const std::optional<Outcome> wanted = Visit(view, way).Try(button);
    if (!wanted) continue;
    if (!wanted->requests.empty()) {
      Visit visit(view, way);
      visit.TryInVain(button, wanted->requests);
      const std::string where = visit.Where(button, wanted->requests);
      if (const auto second = visit.Try(button))
        ExpectSame(wanted->seen, {where + " after a refusal", second->seen.texts});
      else
        ADD_FAILURE() << where << " can't be tapped after a refusal";
    } else if (wanted->hasOpened && way.size() < longestWay) {
      Way further = way;
      further.push_back(button);
      Explore(view, further, wanted->buttons);
    }
  }
}

/// What a view asks when it opens, and how it looks then and after a while.
struct Opened {
  std::set<int> requests;
  Seen atFirst, later;
  bool saysThatItHasNotCome = false;
};

class Opening final : public EveryView {
 public:
  /// At first the server refuses these.
  Opened Watch(const NamedView& view, const std::set<int>& refused, std::int16_t code = refusal) {
    Opened opened;
    GoHome();
    const std::size_t sent = server.received.size();
    for (const int id : refused) server.Refuse(id, code);
    Open({view.name, view.layout});
    Wait(1s);
    for (const auto& request : std::span(server.received).subspan(sent))
      if (!IsByTheWay(request.id)) opened.requests.insert(request.id);
    opened.atFirst = {view.name, InView()};
    opened.saysThatItHasNotCome =
        Sees(XMLManager::GetString("answer_missing")) || Sees(XMLManager::GetString("list_refused"));

    for (const int id : refused) server.TakeOrder(fmt::format("allow {}", id));
    Wait(6s);  // by then it has asked again
    opened.later = {fmt::format("{} whose {} came late", view.name, fmt::join(refused, ", ")), InView()};
    return opened;
  }
};

constexpr int parts = 24;
struct RefusalTest : testing::TestWithParam<int> {};

TEST_P(RefusalTest, ChangesNothing) {
  const std::vector<NamedView> views = Visit::Views();
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts) {
    const std::vector<Button> buttons = Visit(views[i], {}).Buttons();
    Explore(views[i], {}, buttons);
  }
}

/// They claim nothing without it.
bool IsSilentWithout(std::string_view view) {
  constexpr std::string_view views[] = {
      "UIExcitingActivity",  // has words of its own for that
      "UIPalaceFight",
      "UIPalaceFightPvP",  // lists that end with "Look for others"
      "UIStrangers",
      "UIGroupWheel",
      "UIJiaoYueFang",              // news of others
      "achievement",                // counts
      "UIRegainStrengthActivity"};  // a page of the activities, which has no way out
  return std::ranges::count(views, view) > 0;
}

TEST_P(RefusalTest, AtTheOpeningOnlyDelays) {
  std::vector<NamedView> views = Visit::Views();
  std::erase_if(views, [](const NamedView& view) {
    return view.name == "raid_fast" ||  // begins the sweep
           view.name == "UIScanSlave";  // opens from the leaderboard, which says whose servants they are
  });
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts) {
    const Opened usual = Opening().Watch(views[i], {});
    if (usual.requests.empty()) continue;
    for (const std::int16_t code : {refusal, withReason}) {
      const Opened refused = Opening().Watch(views[i], usual.requests, code);
      EXPECT_TRUE(refused.saysThatItHasNotCome || refused.atFirst.texts == usual.atFirst.texts ||
                  IsSilentWithout(views[i].name))
          << views[i].name << " claims what it can't know without "
          << fmt::format("{} ({})", fmt::join(usual.requests, ", "), code);
      ExpectSame(usual.later, refused.later);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Views, RefusalTest, testing::Range(0, parts));

}  // namespace
