#include <algorithm>
#include <cstdlib>
#include <set>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/ScrollView.h"
#include "tests/play/Walk.h"

/// A request is refused, and the player reads why. Then all is as it was, and the same tap does what it would
/// have done at first. Every button of every view takes part, and those of the windows that it opens, by
/// having a layout. What a view asks when it opens is refused, too: it says so, asks again by itself, and
/// looks as ever in the end. `PALACE_VIEWS=mail` keeps to the views whose names begin so.

namespace {

constexpr std::int16_t refusal = 102, withReason = 107;

/// What has come of a tap.
struct Outcome {
  std::set<int> requests;
  Seen seen;
  std::vector<Button> buttons;
  bool hasOpened = false;
};

class Visit final : public Walk {
 public:
  /// Of a row's buttons the first two: the others do the same.
  Visit(const NamedView& view, const Way& way) : Walk(view, 2), way(way) {
    Go({});
    atFirst = player.Screens();
    TakeAll(way);
    Settle();
  }

  static std::vector<NamedView> Views() {
    constexpr std::string_view others[] = {"UIBoss",             // everybody fights on,
                                           "UIPriceSpikeMall"};  // or buys on, all the time
    return ViewsBut(others);
  }

  using Walk::ButtonsToTry;
  /// Nothing when it can't be tapped.
  std::optional<Outcome> Try(const Button& button) {
    if (!Take(button, 800ms)) return std::nullopt;
    constexpr int plot = 1407;  // how it stands by now; its panel opens in any case
    std::set<int> asked = IdsOf(Asked());
    asked.erase(plot);
    return Outcome{std::move(asked), {{}, InView()}, ButtonsToTry(), HasOpenedMore()};
  }

  /// Tries it while the server refuses these requests. What has opened or closed by that is undone.
  void TryInVain(const Button& button, const std::set<int>& requests) {
    const std::string where = Where(button, requests);
    const bool isTab = Bring(button);
    const Seen before{where, InView()};
    for (const int id : requests) server.Refuse(id, refusal);
    Take(button, 800ms);
    EXPECT_TRUE(Sees("That cannot be done")) << where << " is refused without a word";
    for (const int id : requests) server.TakeOrder(fmt::format("allow {}", id));
    CloseWhatHasOpened();
    if (!Stands())
      ComeBack();
    else if (!isTab)  // which opens in any case
      ExpectSame(before, {where + " when refused", InView()});
  }

  std::string Where(const Button& button, const std::set<int>& requests) const {
    Way further = way;
    further.push_back(button);
    return fmt::format("{} ({})", InWords(view, further), fmt::join(requests, ", "));
  }

 private:
  const Way& way;
  std::vector<std::string> atFirst;  // the screens

  /// A question has closed with its answer, or the view has made room for another.
  void ComeBack() {
    if (player.Screens() != atFirst) Show(view);
    TakeAll(way);
    Settle();
  }
  /// Into view, as a tap would. True for a tab, such as the pictures of the activities.
  bool Bring(const Button& button) const {
    int number = 0;
    for (const NodePtr& node : player.Tappable()) {
      if (node->GetNodeName() != button.name || ++number != button.number) continue;
      for (CZAVNode* above = node->GetParent(); above; above = above->GetParent())
        if (auto* scroll = dynamic_cast<ScrollView*>(above)) scroll->Reveal(*node, false);
      const auto* const tab = dynamic_cast<const CZAVBtn*>(node.get());
      return IsTab(button.name) || (tab && tab->GetLook() == CZAVBtn::Look::Tab);
    }
    return false;
  }
};

void Explore(const NamedView& view, const Way& way, const std::vector<Button>& buttons) {
  constexpr std::size_t longestWay = 1;
  for (const Button& button : buttons) {
    if (std::ranges::count(way, button) > 0) continue;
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
    for (const int id : refused) server.Refuse(id, code);
    Show(view);
    Wait(500ms);
    opened.requests = IdsOf(Asked());
    LookAt(opened, view, refused, 6s);
    return opened;
  }

  /// The same for a view that stands open while the game logs in anew.
  Opened WatchLogin(const NamedView& view, const std::set<int>& refused) {
    Opened opened;
    Show(view);
    for (const int id : refused) server.Refuse(id, refusal);
    SleepWithoutConnection();
    Wait(5s);
    LookAt(opened, view, refused, 12s);
    return opened;
  }

  /// After the refusal the server keeps silent once, then it answers. Whether something is still missing.
  bool LacksAfterSilence(const NamedView& view, const std::set<int>& requests) {
    GoHome();
    for (const int id : requests) server.Refuse(id, refusal);
    Show(view);
    Wait(500ms);
    for (const int id : requests) server.Ignore(id);
    Wait(6s);
    for (const int id : requests) server.TakeOrder(fmt::format("allow {}", id));
    Wait(40s);
    return SaysThatItHasNotCome();
  }

 private:
  bool SaysThatItHasNotCome() const {
    return Sees(XMLManager::GetString("answer_missing")) || Sees(XMLManager::GetString("list_refused"));
  }
  void LookAt(Opened& opened, const NamedView& view, const std::set<int>& refused,
              std::chrono::milliseconds untilAskedAgain) {
    opened.atFirst = {view.name, InView()};
    opened.saysThatItHasNotCome = SaysThatItHasNotCome();

    for (const int id : refused) server.TakeOrder(fmt::format("allow {}", id));
    Wait(untilAskedAgain);
    opened.later = {fmt::format("{} whose {} came late", view.name, fmt::join(refused, ", ")), InView()};
  }
};

struct RefusalTest : ViewsTest {};

TEST_P(RefusalTest, ChangesNothing) {
  for (const NamedView& view : Part(Visit::Views())) {
    const std::vector<Button> buttons = Visit(view, {}).ButtonsToTry();  // one world at a time
    Explore(view, {}, buttons);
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
  for (const NamedView& view : Part(views)) {
    const Opened usual = Opening().Watch(view, {});
    if (usual.requests.empty()) continue;
    for (const std::int16_t code : {refusal, withReason}) {
      const Opened refused = Opening().Watch(view, usual.requests, code);
      EXPECT_TRUE(refused.saysThatItHasNotCome || refused.atFirst.texts == usual.atFirst.texts ||
                  IsSilentWithout(view.name))
          << view.name << " claims what it can't know without "
          << fmt::format("{} ({})", fmt::join(usual.requests, ", "), code);
      ExpectSame(usual.later, refused.later);
    }
    EXPECT_TRUE(usual.saysThatItHasNotCome || !Opening().LacksAfterSilence(view, usual.requests))
        << view.name << " stays shut when what it asks again gets lost";
  }
}

TEST_P(RefusalTest, AtALoginOnlyDelays) {
  for (const NamedView& view : Part(Visit::Views())) {
    const std::set<int> requests = Opening().Watch(view, {}).requests;
    if (requests.empty()) continue;
    const Opened usual = Opening().WatchLogin(view, {});
    const Opened refused = Opening().WatchLogin(view, requests);
    EXPECT_TRUE(refused.saysThatItHasNotCome || refused.atFirst.texts == usual.atFirst.texts)
        << view.name << " claims after a login what it can't know without "
        << fmt::format("{}", fmt::join(requests, ", "));
    ExpectSame(usual.later, refused.later);
  }
}

INSTANTIATE_TEST_SUITE_P(Views, RefusalTest, ViewsTest::parts);

}  // namespace
