#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <iterator>
#include <map>
#include <optional>
#include <utility>

#include "practice/World.h"
#include "tests/play/Walk.h"

/// What she has earned with a tap is hers in the end, although what the game asks for by itself after it is
/// refused once, or the phone falls asleep. Every button of every view takes part, and those of the windows
/// behind them.

namespace {

enum class Trouble : std::uint8_t { None, Refusal, Sleep };
using Purse = std::map<std::string, std::int64_t>;

class Visit final : public Walk {
 public:
  explicit Visit(const NamedView& view) : Walk(view) {}

  /// What she has more, or less, in the end. Nothing when the deed can't be done. `later` is what the game
  /// asks by itself after the tap's own request; without trouble this finds it out.
  std::optional<Purse> Do(const Deed& deed, Trouble trouble, std::set<int>& later) {
    if (!Go(PlaceOf(deed.way))) return {};
    const Purse before = Has();
    if (trouble == Trouble::Refusal) server.refusesOnce = later;
    if (!Take(deed.way.back(), 200ms)) return {};
    if (trouble == Trouble::Sleep) SleepWithoutConnection();
    Wait(40s);
    if (const std::vector<Received> asked = Asked(); trouble == Trouble::None && !asked.empty()) {
      later = IdsOf(asked);
      later.erase(asked.front().id);
    }
    GoHome();
    Wait(35s);
    server.refusesOnce.clear();
    return Difference(before, Has());
  }

 private:
  Purse Has() {
    const auto& her = server.world.Get<Practice::Player>();
    Purse purse{{"yuanbao", her.yuanbao}, {"silver", her.AllSilver()}, {"renown", her.renown},
                {"honour", her.honour},   {"tokens", her.arenaTokens}, {"charm", her.charm},
                {"level", her.level},     {"experience", her.exp},     {"cards", std::ssize(Cards())}};
    for (const auto& item : server.world.Get<Practice::Items>().all)
      purse[fmt::format("item {}", item.id)] += item.count;
    return purse;
  }
  const std::vector<Practice::Card>& Cards() { return server.world.Get<Practice::Cards>().all; }

  static Purse Difference(const Purse& before, const Purse& after) {
    Purse gained;
    for (const auto& [what, count] : after) gained[what] += count;
    for (const auto& [what, count] : before) gained[what] -= count;
    std::erase_if(gained, [](const auto& one) { return one.second == 0; });
    return gained;
  }
};

struct OwedTest : ViewsTest {};

void ExpectThatItComes(const NamedView& view, const Deed& deed) {
  std::set<int> later;
  const auto after = [&](Trouble trouble) { return Visit(view).Do(deed, trouble, later); };
  const auto earned = after(Trouble::None);
  if (!earned || earned->empty()) return;
  if (after(Trouble::None) != earned) return;  // what she gets is a matter of luck
  const std::string where = fmt::format("{} ({})", InWords(view, deed.way), fmt::join(later, ", "));
  if (!later.empty()) {
    EXPECT_EQ(after(Trouble::Refusal), earned) << where << " and a refusal";
  }
  EXPECT_EQ(after(Trouble::Sleep), earned) << where << " and a sleep";
}

TEST_P(OwedTest, ComesInTheEnd) {
  constexpr std::string_view others[]{"UIFamilyReport"};  // it opens only from a stronghold
  for (const NamedView& view : Part(ViewsBut(others))) {
    // Its cells open a page each, such as the lotteries.
    const int ofOneName = view.name == "UIActivity" ? 20 : 1;
    for (const Deed& deed : DeedsOf(view, ofOneName)) ExpectThatItComes(view, deed);
  }
}

INSTANTIATE_TEST_SUITE_P(Views, OwedTest, ViewsTest::parts);

}  // namespace
