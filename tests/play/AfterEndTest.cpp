#include <set>

#include "engine/base/Clock.h"
#include "practice/Refusals.h"
#include "tests/play/Walk.h"

/// What has ended is not offered any more. Each view, and each window behind its buttons, stands open while
/// the days pass; no tap may then be answered with "too late".

namespace {

class Latecomer final : public Walk {
 public:
  /// The activities are rows of one name.
  explicit Latecomer(const NamedView& view) : Walk(view, view.name == "UIActivity" ? 20 : 1) {}

  /// Where something says how long it lasts.
  std::vector<Way> FindPlaces() {
    Go({});
    if (TellsTime()) places.emplace_back();
    Explore();
    return std::move(places);
  }

  void StayAt(const Way& way) {
    if (!Go(way)) return;
    PassDays();
    const std::vector<std::string> names = Buttons();
    for (const std::string& button : std::set(names.begin(), names.end())) {
      if (LeadsAway(button)) continue;
      CloseWhatHasOpened();
      if (!Stands() && !Go(way)) return;  // it has closed by itself, and does not open again
      const std::size_t before = server.received.size();
      if (Take({button})) Take({"btn_ok"});
      for (std::size_t i = before; i < server.received.size(); ++i)
        EXPECT_FALSE(MeansTooLate(server.received[i].refusal))
            << InWords(view, way) << ": after its end, " << button << " still sends "
            << server.received[i].id;
    }
  }

 private:
  std::vector<Way> places;

  void OnTap(const Way& way, bool hasMoved) override {
    if (hasMoved && TellsTime()) places.push_back(way);
  }
  static bool MeansTooLate(int refusal) {
    return refusal == Practice::eventIsOver || refusal == Practice::notThisHour ||
           refusal == Practice::noLongerThere;
  }
  /// More than any activity lasts. The server's clock is asked for every half minute.
  void PassDays() {
    constexpr Clock::Milliseconds day = 24 * 3'600'000;
    The<Clock>().SetDate(The<Clock>().Date() + 6 * day);
    for (int second = 0; second < 35; ++second) {
      loop.settle();
      loop.Step(1000);
    }
  }
};

constexpr int parts = 32;
struct AfterEndTest : testing::TestWithParam<int> {};

TEST_P(AfterEndTest, NothingIsOfferedAnyMore) {
  const std::vector<NamedView> views = ViewsBut({});
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts)
    for (const Way& place : Latecomer(views[i]).FindPlaces()) Latecomer(views[i]).StayAt(place);
}

INSTANTIATE_TEST_SUITE_P(Views, AfterEndTest, testing::Range(0, parts));

}  // namespace
