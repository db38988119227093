/*
 * Answers the client's requests to list, wear and give up titles. What she owns is in Titles, and
 * what she wears is a string in Player, one for each of the two kinds. Changes to what she wears
 * pass through Wear, which also pushes 3029. Titles of activities are read through StillHers,
 * which first drops those whose time is over.
 */
#include <fmt/format.h>

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/player/Newcomer.h"
#include "practice/World.h"

/// The titles that the player can wear: those that officials have conferred on her, and those of activities,
/// which last for a time.
namespace Practice {
namespace {

struct Conferred {
  std::string title, official;
  std::uint8_t rank;
};
struct OfActivity {
  std::int16_t id;
  std::int64_t end;  // in seconds
};

// The ends are reckoned from the moment this is made: 3002 lasts 70 hours from then, 3005 five
// minutes.
struct Titles {
  std::vector<Conferred> conferred{{"1002_2003", "Lady Shu", 12}, {"1005_2005", "Lord Shen", 9}};
  std::vector<OfActivity> ofActivities;
  Titles() {
    constexpr std::int64_t hour = 3600;
    const std::int64_t now = The<Clock>().DateSeconds();
    ofActivities = {{3002, now + 70 * hour}, {3005, now + 300}};
  }
};

// The member pointer chooses both the field to write and the kind sent to the client, 18 for
// specialTitle and 17 otherwise. The push comes before the assignment because the title is moved
// away there.
void Wear(Reply& reply, std::string Player::* place, std::string title) {
  const bool isSpecial = place == &Player::specialTitle;
  reply.Push(3029, U8(isSpecial ? 18 : 17), Text(title));
  reply.World<Player>().*place = std::move(title);
}

// An empty title takes off the one she wears, so it skips the search; any other must be among
// those conferred.
void WearConferred(Reply& reply, std::string_view title) {
  const auto& titles = reply.World<Titles>().conferred;
  if (!title.empty() && std::ranges::find(titles, title, &Conferred::title) == titles.end())
    return reply.Refuse(noLongerThere);
  Wear(reply, &Player::title, std::string(title));
}

void GiveUp(Reply& reply, std::string_view title) {
  // Nothing erased means that she does not hold the title, and the request is refused before the
  // worn title is touched.
  if (std::erase_if(reply.World<Titles>().conferred, [&](const auto& one) { return one.title == title; }) ==
      0)
    return reply.Refuse(noLongerThere);
  if (reply.World<Player>().title == title) Wear(reply, &Player::title, "");
}

void ListConferred(Reply& reply) {
  std::vector<Bytes> rows;
  for (const Conferred& one : reply.World<Titles>().conferred)
    rows.push_back({Text(one.title), Text(one.official), U8(one.rank)});
  reply.Add(List32(rows));
}

// Erases from the stored list itself and hands out a reference to it. A title whose end equals the
// present second is already gone.
std::vector<OfActivity>& StillHers(Reply& reply) {
  auto& titles = reply.World<Titles>().ofActivities;
  std::erase_if(titles, [](const auto& one) { return one.end <= The<Clock>().DateSeconds(); });
  return titles;
}

// An id of 0 takes the special title off. Otherwise the text joins the id and the end, so 3005
// ending at second 5000 becomes "3005_5000".
void WearOfActivity(Reply& reply, std::int16_t id) {
  if (id == 0) return Wear(reply, &Player::specialTitle, "");
  const auto& titles = StillHers(reply);
  const auto found = std::ranges::find(titles, id, &OfActivity::id);
  if (found == titles.end()) return reply.Refuse(noLongerThere);
  Wear(reply, &Player::specialTitle, fmt::format("{}_{}", id, found->end));
}

void ListOfActivities(Reply& reply) {
  std::vector<Bytes> rows;
  for (const OfActivity& one : StillHers(reply)) rows.push_back({I16(one.id), I32(one.end)});
  reply.Add(List32(rows));
}

const Newcomer noTitleYet{[](Services& world) {
  world.Get<Titles>().conferred.clear();
  world.Get<Titles>().ofActivities.clear();
}};

const Answers titleAnswers{
    {1013, WearConferred},    {1014, WearOfActivity}, {1015, ListConferred},
    {1016, ListOfActivities}, {1017, GiveUp},
};

}  // namespace
}  // namespace Practice
