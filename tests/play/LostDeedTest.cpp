#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <utility>

#include "tests/play/Differences.h"
#include "tests/play/Walk.h"

/// The server has done what she asked, but the phone fell asleep before its answer was there. What she finds
/// when it wakes is as true as what opens anew. Every button of every view takes part, and those of the
/// windows behind them.

namespace {

enum class Answer : std::uint8_t { Comes, IsLost };

class Visit final : public Walk {
 public:
  explicit Visit(const NamedView& view) : Walk(view) {}

  /// How the view and the window in which she did it differ from what opens anew.
  Differences Do(const Deed& deed, Answer answer) {
    const Way place = PlaceOf(deed.way);
    Go({});
    if (!TakeAll(place)) return {};
    const std::vector<std::string> screens = player.Screens();
    server.losesAnswers = answer == Answer::IsLost;
    const bool isDone = Take(deed.way.back());
    std::exchange(server.losesAnswers, false) ? SleepWithoutConnection() : Wait(7s);
    if (!isDone || IsOpen("YRFightLogic")) return {};

    const std::string where = fmt::format("{} ({})", InWords(view, deed.way), fmt::join(deed.requests, ", "));
    std::vector<Seen> open, anew;
    if (!place.empty() && player.Screens() == screens)
      open.push_back({"the window after " + where, InView()});
    CloseWhatHasOpened();
    if (Stands()) open.push_back({where, InView()});
    Go({});
    anew.push_back({where, InView()});
    if (TakeAll(place) && player.Screens() == screens)
      anew.push_back({"the window after " + where, InView()});
    return DifferencesOf(open, anew);
  }
};

std::vector<NamedView> Views() {
  std::vector<NamedView> views = QuietViews();
  std::erase_if(views, [](const NamedView& view) {
    return view.name == "UIPalaceFightPvP" ||  // the server picks other rivals each time
           view.name == "UIArena" ||           // its list stands where a tap has moved it
           view.name == "bag" ||               // keeps the row of what is used up
           view.name == "UIExcitingActivity";  // leads to other views, which take part themselves
  });
  return views;
}

struct LostDeedTest : ViewsTest {};

TEST_P(LostDeedTest, IsSeenAfterTheSleep) {
  for (const NamedView& view : Part(Views()))
    for (const Deed& deed : DeedsOf(view)) {
      const auto doIt = [&](Answer answer) { return Visit(view).Do(deed, answer); };
      ExpectNone(doIt(Answer::IsLost), [&] { return doIt(Answer::Comes); });
    }
}

INSTANTIATE_TEST_SUITE_P(Views, LostDeedTest, ViewsTest::parts);

}  // namespace
