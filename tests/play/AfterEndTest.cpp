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
      for (const std::string& tap : {button, std::string("btn_ok")}) {
        if (!Take({tap})) break;
        for (const Received& request : Asked())
          EXPECT_FALSE(MeansTooLate(request.refusal))
              << InWords(view, way) << ": after its end, " << button << " still sends " << request.id;
      }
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
    Wait(35s, 1s);
  }
};

struct AfterEndTest : ViewsTest {};

TEST_P(AfterEndTest, NothingIsOfferedAnyMore) {
  for (const NamedView& view : Part(ViewsBut({})))
    for (const Way& place : Latecomer(view).FindPlaces()) Latecomer(view).StayAt(place);
}

INSTANTIATE_TEST_SUITE_P(Views, AfterEndTest, ViewsTest::parts);

}  // namespace
