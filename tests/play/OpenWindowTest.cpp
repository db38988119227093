#include <algorithm>

#include "practice/Goods.h"
#include "tests/play/Differences.h"
#include "tests/play/Walk.h"

/// As `OpenViewTest`, for the windows behind a view's buttons, and for what she has ticked and chosen there:
/// a new level and more of all she has must show there as if she had come afterwards.

namespace {

/// A window or a page behind a button, and what can be tapped there without leaving it: boxes to tick, rows
/// to choose, more and less of something.
struct Place {
  Way way;
  std::vector<Button> choices = {};
};

/// An amount that she has chosen stays, however many she gets. One that the window offers follows.
bool ChoosesAmount(const Button& button) {
  constexpr std::string_view names[]{"btn_add",      "btn_reduce",    "btn_max",     "txf_num",
                                     "btn_buy_plus", "btn_buy_minus", "btn_buy_max", "tfd_num"};
  return std::ranges::count(names, button.name) > 0;
}
/// When new cards come before those that she looks at, she keeps her place in the list.
bool KeepsPlace(const NamedView& view, const Way& way) {
  return view.name == "bag" && way.back().name.starts_with("btn_tab_");
}

enum class Order : std::uint8_t { StandsOpen, OpensAnew };
enum class World : std::uint8_t { Moves, StandsStill };

class Visit final : public Walk {
 public:
  explicit Visit(const NamedView& view, Order order = Order::StandsOpen, World world = World::StandsStill)
      : Walk(view), order(order), world(world) {}

  std::vector<Place> FindPlaces() {
    Explore();
    return std::move(found);
  }
  std::vector<Seen> Look(const std::vector<Place>& places) {
    Show(view);
    for (const Place& place : places) {
      YRUtils::BackToMainLogic();
      Wait(100ms);
      if (order == Order::OpensAnew) Happen();
      const bool isThere = Go(place.way) && Choose(place.choices);
      if (order == Order::StandsOpen) Happen();
      if (isThere && !IsOpen("YRFightLogic")) seen.push_back({InWords(view, place.way), InView()});
    }
    return std::move(seen);
  }

 private:
  const Order order;
  const World world;
  std::vector<Place> found{{}};
  std::vector<Seen> seen;

  void OnTap(const Way& way, bool hasMoved) override {
    if (hasMoved && way.size() == 1 && !KeepsPlace(view, way)) found.push_back({way});
    if (hasMoved || ChoosesAmount(way.back())) return;
    const auto place = std::ranges::find(found, PlaceOf(way), &Place::way);
    if (place != found.end()) place->choices.push_back(way.back());
  }

  bool Choose(const std::vector<Button>& choices) {
    for (const Button& choice : choices) Take(choice, 400ms);  // unless the one before has switched it off
    return Stands();
  }

  void Happen() {
    if (world == World::Moves)
      server.Do([](Practice::Reply& reply) {
        auto& level = reply.World<Practice::Player>().level;
        level = static_cast<std::int16_t>(level + (level < 50 ? 25 : 1));
        reply.PushState(3012);
        Given(reply, "E_300000,A_7000000,D_1004_80,D_1041_7,D_1045_3,D_1301_3,D_6159_40,C_4005_1,C_21001_2");
      });
    Wait(1s);
    ZAVLogicUtil::CloseIfOpen("YRLevelUpLogic");
    Wait(100ms);
  }
};

Differences Compare(const NamedView& view, const std::vector<Place>& places, World world) {
  const std::vector<Seen> open = Visit(view, Order::StandsOpen, world).Look(places),
                          anew = Visit(view, Order::OpensAnew, world).Look(places);
  return DifferencesOf(open, anew);
}

struct OpenWindowTest : ViewsTest {};

TEST_P(OpenWindowTest, IsAsTrueAsOneThatOpensAnew) {
  std::vector<NamedView> views = QuietViews();
  // There she puts the first card of a list into her team, which is another one when more have come.
  std::erase_if(views, [](const NamedView& view) { return view.name == "lineup"; });
  for (const NamedView& view : Part(views)) {
    const std::vector<Place> places = Visit(view).FindPlaces();
    ExpectNone(Compare(view, places, World::Moves),
               [&] { return Compare(view, places, World::StandsStill); });
  }
}

INSTANTIATE_TEST_SUITE_P(Views, OpenWindowTest, ViewsTest::parts);

}  // namespace
