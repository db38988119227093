#include <algorithm>
#include <map>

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

  Requests Do(const Way& way) { return Go(PlaceOf(way)) ? TakeLast(way) : Requests{}; }
  /// Nothing where it shows.
  Requests DoAfterArrivals(const Way& way) {
    if (!Go(PlaceOf(way))) return {};
    const Seen::Texts before = InFront();
    server.Do(&Arrive);
    Wait(1s);
    return InFront() == before ? TakeLast(way) : Requests{};
  }
  bool CanDoWithoutCards(const Way& way) {
    if (!Go(PlaceOf(way))) return false;
    const auto gone = Cards();
    server.Do([&](Practice::Reply& reply) { Practice::TakeCards(reply, gone); });
    Wait(500ms);
    return IsWithAny(gone, TakeLast(way));
  }

 private:
  std::vector<Deed> deeds;

  static void Arrive(Practice::Reply& reply) {
    Practice::AddChild(reply, "Plum", 0);
    Practice::Given(reply, "D_1109_2,D_4201_1,C_5001_1_1,C_3002_1_1");
    Practice::Deliver(reply, {.from = "Mei", .text = "Look!"});
    Practice::Befriend(reply, reply.World<Practice::People>()["Mei"]);
  }

  Requests Sent() const {
    Requests sent;
    for (const Received& one : Asked()) sent.emplace(one.id, one.body.raw);
    return sent;
  }
  Requests TakeLast(const Way& way) { return Take(way.back()) ? Sent() : Requests{}; }
  void OnTap(const Way& way, bool /*hasMoved*/) override {
    const Requests sent = Sent();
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

struct WhoseDeedTest : ViewsTest {};

TEST_P(WhoseDeedTest, IsForWhatSheSees) {
  for (const NamedView& view : Part(ViewsBut({})))
    for (const auto& [way, isWithCard] : Doer(view).FindDeeds()) {
      if (const Requests later = Doer(view).DoAfterArrivals(way); !later.empty()) {
        for (const auto& [id, body] : Doer(view).Do(way))
          EXPECT_TRUE(!later.contains(id) ||
                      std::ranges::count(later, std::pair<const int, std::string>(id, body)))
              << InWords(view, way) << " asks for something else with " << id;
      }
      EXPECT_FALSE(isWithCard && Doer(view).CanDoWithoutCards(way))
          << InWords(view, way) << " is done with a card that is gone";
    }
}

INSTANTIATE_TEST_SUITE_P(Views, WhoseDeedTest, ViewsTest::parts);

}  // namespace
