#include <algorithm>
#include <span>

#include "practice/Goods.h"
#include "practice/princes/Children.h"
#include "practice/World.h"
#include "tests/play/Walk.h"

/// Whatever she does in a window is for the one whom it shows, though a child is born meanwhile, and nothing
/// is done with a card that she no longer has. Every button of every view takes part that leads to a deed for
/// a child or with a card.

namespace {

using Ids = std::vector<std::int64_t>;

class Deeds final : public Walk {
 public:
  explicit Deeds(const NamedView& view) : Walk(view) {
    constexpr std::int64_t unmistakable = 7'000'000'000;  // goods and letters have small numbers, too
    for (auto& card : server.world.Get<Practice::Cards>().all) card.uuid += unmistakable;
  }

  std::vector<Way> Find() {
    Explore();
    return std::move(deeds);
  }

  void DoAfterBirth(const Way& way) {
    if (!Go(WithoutLast(way))) return;
    const Seen::Texts before = InView();
    server.Do([](Practice::Reply& reply) { Practice::AddChild(reply, "Plum", 0); });
    Wait(500ms);
    if (InView() == before) Do(way, {Children().back()}, "is for a child whom nothing shows");
  }

  void DoWithoutCards(const Way& way) {
    if (!Go(WithoutLast(way))) return;
    const Ids gone = Cards();
    server.Do([&](Practice::Reply& reply) { Practice::TakeCards(reply, gone); });
    Wait(500ms);
    Do(way, gone, "is done with a card that is gone");
  }

 private:
  std::vector<Way> deeds;
  std::size_t seen = 0;  // requests

  static Way WithoutLast(const Way& way) { return {way.begin(), way.end() - 1}; }
  Ids Children() {
    Ids ids;
    for (const auto& child : server.world.Get<Practice::Children>().all) ids.push_back(child.id);
    return ids;
  }
  Ids Cards() {
    Ids ids;
    for (const auto& card : server.world.Get<Practice::Cards>().all) ids.push_back(card.uuid);
    return ids;
  }

  void OnTap(const Way& way, bool /*hasMoved*/) override {
    const std::size_t before = std::exchange(seen, server.received.size());
    if (HasNamed(Children(), before) || HasNamed(Cards(), before)) deeds.push_back(way);
  }
  void Do(const Way& way, const Ids& others, std::string_view fault) {
    const std::size_t before = server.received.size();
    Take(way.back());
    EXPECT_FALSE(HasNamed(others, before)) << InWords(view, way) << " " << fault;
  }

  bool HasNamed(const Ids& ids, std::size_t since) const {
    const auto names = [&](const auto& request) {
      return std::ranges::any_of(ids, [&](std::int64_t id) {
        const std::string& body = request.body.raw;
        return body.find(I64(id).raw) != body.npos || body.find(Text(std::to_string(id)).raw) != body.npos;
      });
    };
    return std::ranges::any_of(std::span(server.received).subspan(since), names);
  }
};

constexpr int parts = 16;
struct WhoseDeedTest : testing::TestWithParam<int> {};

TEST_P(WhoseDeedTest, IsForWhatItsWindowShows) {
  const std::vector<NamedView> views = ViewsBut({});
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts)
    for (const Way& deed : Deeds(views[i]).Find()) {
      Deeds(views[i]).DoAfterBirth(deed);
      Deeds(views[i]).DoWithoutCards(deed);
    }
}

INSTANTIATE_TEST_SUITE_P(Views, WhoseDeedTest, testing::Range(0, parts));

}  // namespace
