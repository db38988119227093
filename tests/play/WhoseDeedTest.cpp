#include <algorithm>
#include <map>
#include <span>

#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/mail/Mailbox.h"
#include "practice/princes/Children.h"
#include "practice/World.h"
#include "tests/play/Walk.h"

/// Whatever the player does is for the one whom she sees. While a view or a window behind its buttons stands
/// open a child is born, and a friend, a letter, cards and things arrive: where that doesn't show, the next
/// button asks for the same as ever. Then all cards are taken away: nothing is done with one that is gone.

namespace {

using Requests = std::multimap<int, std::string>;  // their bodies, by what they ask

class Doer final : public Walk {
 public:
  struct Deed {
    Way way;
    bool isWithCard = false;
  };

  explicit Doer(const NamedView& view) : Walk(view) {
    constexpr std::int64_t unmistakable = 7'000'000'000;  // goods and letters have small numbers, too
    for (auto& card : server.world.Get<Practice::Cards>().all) card.uuid += unmistakable;
  }

  std::vector<Deed> FindDeeds() {
    Explore();
    return std::move(deeds);
  }

  Requests Do(const Way& way) { return Go(WithoutLast(way)) ? TakeLast(way) : Requests{}; }
  /// Nothing where it shows.
  Requests DoAfterArrivals(const Way& way) {
    if (!Go(WithoutLast(way))) return {};
    const Seen::Texts before = InFront();
    server.Do(&Arrive);
    Wait(1s);
    return InFront() == before ? TakeLast(way) : Requests{};
  }
  bool CanDoWithoutCards(const Way& way) {
    if (!Go(WithoutLast(way))) return false;
    const auto gone = Cards();
    server.Do([&](Practice::Reply& reply) { Practice::TakeCards(reply, gone); });
    Wait(500ms);
    return IsWithAny(gone, TakeLast(way));
  }

 private:
  std::vector<Deed> deeds;
  std::size_t seen = 0;  // requests

  static Way WithoutLast(const Way& way) { return {way.begin(), way.end() - 1}; }
  static void Arrive(Practice::Reply& reply) {
    Practice::AddChild(reply, "Plum", 0);
    Practice::Given(reply, "D_1109_2,D_4201_1,C_5001_1_1,C_3002_1_1");
    Practice::Deliver(reply, {.from = "Mei", .text = "Look!"});
    Practice::Befriend(reply, reply.World<Practice::People>()["Mei"]);
  }

  Requests SentSince(std::size_t before) const {
    constexpr int time = 1004, letterIsRead = 1022, firstOfGame = 1000;
    Requests sent;
    for (const auto& one : std::span(server.received).subspan(before))
      if (one.id > firstOfGame && one.id != time && one.id != letterIsRead)
        sent.emplace(one.id, one.body.raw);
    return sent;
  }
  Requests TakeLast(const Way& way) {
    const std::size_t before = server.received.size();
    Take(way.back());
    return SentSince(before);
  }
  void OnTap(const Way& way, bool /*hasMoved*/) override {
    const Requests sent = SentSince(std::exchange(seen, server.received.size()));
    if (!sent.empty()) deeds.push_back({way, IsWithAny(Cards(), sent)});
  }

  std::vector<std::int64_t> Cards() {
    std::vector<std::int64_t> ids;
    for (const auto& card : server.world.Get<Practice::Cards>().all) ids.push_back(card.uuid);
    return ids;
  }
  static bool IsWithAny(const std::vector<std::int64_t>& cards, const Requests& requests) {
    return std::ranges::any_of(requests, [&](const auto& request) {
      return std::ranges::any_of(cards, [&body = request.second](std::int64_t card) {
        return body.find(I64(card).raw) != body.npos || body.find(std::to_string(card)) != body.npos;
      });
    });
  }
};

constexpr int parts = 32;
struct WhoseDeedTest : testing::TestWithParam<int> {};

TEST_P(WhoseDeedTest, IsForWhatSheSees) {
  const std::vector<NamedView> views = ViewsBut({});
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts)
    for (const auto& [way, isWithCard] : Doer(views[i]).FindDeeds()) {
      if (const Requests later = Doer(views[i]).DoAfterArrivals(way); !later.empty())
        for (const auto& [id, body] : Doer(views[i]).Do(way))
          EXPECT_TRUE(!later.contains(id) ||
                      std::ranges::count(later, std::pair<const int, std::string>(id, body)))
              << InWords(views[i], way) << " asks for something else with " << id;
      EXPECT_FALSE(isWithCard && Doer(views[i]).CanDoWithoutCards(way))
          << InWords(views[i], way) << " is done with a card that is gone";
    }
}

INSTANTIATE_TEST_SUITE_P(Views, WhoseDeedTest, testing::Range(0, parts));

}  // namespace
