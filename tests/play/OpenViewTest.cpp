#include <algorithm>
#include <iterator>

#include "practice/family/House.h"
#include "practice/Goods.h"
#include "tests/play/Differences.h"
#include "tests/play/EveryView.h"

/// A view that stands open while something happens must show the same as one that opens afterwards. Every
/// view takes part by having a layout.

namespace {

using Practice::Reply;

/// What happens without the player's doing, each told by its push alone.
struct Happening {
  std::string_view name;
  void (*tell)(Reply& reply) = nullptr;
  std::chrono::seconds asleep = 0s;  // with the connection cut
  bool isMidnight = false;
  bool closesViews = false;                  // some of them
  std::string_view news = "YRLevelUpLogic";  // the window that tells of it
};

/// It can happen again and again.
const Happening gains{"a new level and more of all she has", [](Reply& reply) {
                        auto& level = reply.World<Practice::Player>().level;
                        level = static_cast<std::int16_t>(level + (level < 50 ? 25 : 1));
                        reply.PushState(3012);
                        Given(reply,
                              "E_300000,A_7000000,D_1004_80,D_1118_2,D_1301_3,D_6159_40,C_4005_1,C_21001_2");
                      }};
const Happening favours{.name = "a payment, a new VIP level and another rank",
                        .tell =
                            [](Reply& reply) {
                              auto& player = reply.World<Practice::Player>();
                              player.vipLevel = 9;
                              reply.World<Practice::Turnover>().recharged += 500;
                              reply.PushState(3032);
                              reply.Push(3080, I32(0));
                              player.officerRank = 11;
                              reply.Push(3029, U8(2), Text(std::to_string(player.officerRank)));
                            },
                        .news = "YRCommonTipsLogic"};
const Happening post{"another post", [](Reply& reply) {
                       constexpr std::uint8_t given = 3, ordinary = 9;
                       reply.World<Practice::House>().Herself().post = ordinary;
                       reply.Push(3044, U8(given), U8(ordinary), I32(0), Text(""));
                     }};
const Happening poverty{"the loss of all she has", [](Reply& reply) {
                          auto& player = reply.World<Practice::Player>();
                          player.yuanbao = player.silver = player.boundSilver = 0;
                          reply.PushState(3001);
                          reply.PushState(3014);
                          for (const Practice::Item& item : std::vector(reply.World<Practice::Items>().all))
                            TakeItem(reply, item.id, item.count);
                          std::vector<std::int64_t> spare;
                          for (const Practice::Card& card : reply.World<Practice::Cards>().all)
                            if (card.places == "0,0,0") spare.push_back(card.uuid);
                          TakeCards(reply, spare);
                        }};
const Happening exile{.name = "the loss of her family",
                      .tell =
                          [](Reply& reply) {
                            constexpr std::uint8_t left = 2;
                            reply.World<Practice::Player>().family = 0;
                            reply.Push(3044, U8(left), U8(0), I32(0), Text(""));
                          },
                      .closesViews = true};
const Happening sleeps[]{{.name = "a minute's sleep", .asleep = 60s},
                         {.name = "an hour's sleep", .asleep = 1h},
                         {.name = "a night's sleep", .asleep = 11h}};
const Happening midnight{.name = "midnight", .isMidnight = true};

enum class View : std::uint8_t { StandsOpen, OpensAnew };
enum class World : std::uint8_t { Moves, StandsStill };

class Visit final : public EveryView {
 public:
  Visit(const NamedView& view, View order, World world) : view(view), order(order), world(world) {}

  std::vector<Seen> Look() {
    Show(view);
    Settle();
    std::vector<Button> places, pages;
    for (const std::string& name : Buttons()) {
      const Button button{name, ++count[name]};
      if (IsTab(name)) pages.push_back(button);
      if (button.number == 1 && !LeadsAway(name)) places.push_back(button);
    }
    LookAfter(gains, {});
    for (const Happening& one : sleeps) LookAfter(one, {});
    for (const Button& page : pages) LookAfter(sleeps[2], page);
    for (const Button& place : places) LookAfterLostAnswer(place);
    UseUp(places);
    LookAfter(midnight, {});
    for (const Button& page : pages) LookAfter(midnight, page);
    for (const Happening& one : {favours, post, poverty, exile}) LookAfter(one, {});
    return std::move(seen);
  }

 private:
  const NamedView view;
  const View order;
  const World world;
  std::vector<Seen> seen;
  std::map<std::string, int> count;  // of the buttons, by their names

  /// Activities come and go: then the same button leads to another one.
  bool HaveRowsLeft(const Button& tab) const {
    return IsTab(tab.name) && std::ranges::count(Buttons(), tab.name) != count.at(tab.name);
  }

  /// In the bag a row stays when its last item has gone, so that the next one does not slide under her
  /// finger.
  bool KeepsEmptyRows() const { return view.name == "bag"; }

  /// At the view itself, or at what the button leads to.
  void LookAfter(const Happening& happening, const Button& button) {
    if (KeepsEmptyRows() && happening.name == poverty.name) return;
    if (order == View::OpensAnew) {
      YRUtils::BackToMainLogic();
      Happen(happening);
    }
    Show(view);
    bool isThere = button.name.empty() || Take(button, 600ms);
    if (order == View::StandsOpen) {
      const std::vector<std::string> screens = player.Screens();
      Happen(happening);
      if (happening.closesViews) isThere &= screens == player.Screens();
    }
    if (isThere && !HaveRowsLeft(button) && !IsOpen("YRFightLogic"))
      seen.push_back({fmt::format("{} {} {} after {}", view.name, button.name, button.number, happening.name),
                      InView()});
  }

  /// The phone falls asleep before the answer to the tap is there.
  void LookAfterLostAnswer(const Button& button) {
    if (KeepsEmptyRows()) return;
    Show(view);
    Settle();
    if (!Take(button, 0ms)) return;
    world == World::Moves ? SleepWithoutConnection() : Wait(6s);
    if (!Stands()) return;
    bool isThere = true;
    if (order == View::OpensAnew) {
      Show(view);
      isThere = !IsTab(button.name) || Take(button, 600ms);
    }
    if (isThere)
      seen.push_back({fmt::format("{} {} asleep right after the tap", view.name, button.name), InView()});
  }

  void Happen(const Happening& happening) {
    if (world == World::Moves) {
      if (happening.tell) server.Do(happening.tell);
      if (happening.isMidnight) PassMidnight();
      if (happening.asleep > 0s) SleepWithoutConnection(happening.asleep);
    }
    Wait(1s);
    ZAVLogicUtil::CloseIfOpen(happening.news);
    Wait(100ms);
  }

  void PassMidnight() {
    constexpr Clock::Milliseconds minute = 60'000, day = 24 * 60 * minute;
    const Clock::Milliseconds now = The<Clock>().Date();
    The<Clock>().SetDate(now - now % day + day - minute + now % minute);
    Wait(95s, 1s);
  }

  /// The player does what there is to do, so that a new day has something to give back.
  void UseUp(const std::vector<Button>& buttons) {
    constexpr int enough = 3;
    Show(view);
    for (const Button& button : buttons)
      for (int time = 0; time < enough; ++time) {
        CloseWhatHasOpened();
        if (!Stands()) Show(view);
        if (Take(button, 600ms)) Take({"btn_ok"}, 600ms);
      }
    Show(view);  // one of them may have led out of the game
  }
};

/// What only the old view shows, or only the new one.
Differences Compare(const NamedView& view, World world) {
  const std::vector<Seen> open = Visit(view, View::StandsOpen, world).Look(),
                          anew = Visit(view, View::OpensAnew, world).Look();
  return DifferencesOf(open, anew);
}

struct OpenViewTest : ViewsTest {};

TEST_P(OpenViewTest, IsAsTrueAsOneThatOpensAnew) {
  for (const NamedView& view : Part(QuietViews()))
    ExpectNone(Compare(view, World::Moves), [&] { return Compare(view, World::StandsStill); });
}

INSTANTIATE_TEST_SUITE_P(Views, OpenViewTest, ViewsTest::parts);

}  // namespace
