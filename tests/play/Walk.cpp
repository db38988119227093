/*
 * Taps its way through a view and what its buttons open, at most two taps deep. Explore reaches
 * each starting point through Go, which shows the view anew and repeats the taps so far. Each tap
 * that works goes to OnTap, where DeedFinder keeps those that made requests, except on tabs.
 */
#include "tests/play/Walk.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

namespace {

class DeedFinder final : public Walk {
 public:
  // By now found exists and OnTap is this class's own, so the walk can run here.
  DeedFinder(const NamedView& view, int ofOneName) : Walk(view, ofOneName) { Explore(); }
  std::vector<Deed> found;

 private:
  void OnTap(const Way& way, bool /*hasMoved*/) override {
    const std::set<int> asked = IdsOf(Asked());
    if (!asked.empty() && !IsTab(way.back().name)) found.push_back({way, asked});
  }
};

}  // namespace

std::vector<Deed> DeedsOf(const NamedView& view, int ofOneName) { return DeedFinder(view, ofOneName).found; }

std::string InWords(const NamedView& view, const Way& way) {
  std::string words = view.name;
  for (const auto& [name, number] : way)
    words += fmt::format(" > {}{}", name, number > 1 ? fmt::format(" #{}", number) : "");
  return words;
}

void Walk::Explore(const Way& way) {
  constexpr std::size_t deepest = 2;
  const bool isOnPage = !way.empty() && IsTab(way.back().name);
  bool isFresh = Go(way);
  const std::vector<std::string> names = Buttons();
  for (const Button& button : ButtonsToTry()) {
    const bool hasOwnWay = isOnPage && IsTab(button.name);
    if (hasOwnWay || std::ranges::count(way, button) > 0) continue;
    if (!Stands() || Buttons() != names) isFresh = Go(way);
    // On a view just shown a failed tap is final; on a used one it gets another try from the
    // start.
    if (!Take(button) && (isFresh || !Go(way) || !Take(button))) continue;
    isFresh = false;
    Way further = way;
    further.push_back(button);
    const bool hasMoved = !Stands() || IsTab(button.name) || Buttons() != names;
    OnTap(further, hasMoved);
    if (hasMoved && further.size() < deepest) Explore(further);
  }
}

std::vector<Button> Walk::ButtonsToTry() const {
  std::vector<Button> buttons;
  std::map<std::string, int> numbers;
  // Equal names count up from 1: with ofOneName at 2, a third "btn_ok" is left out.
  for (const std::string& name : Buttons())
    if (const int number = ++numbers[name]; number <= ofOneName && !LeadsAway(name))
      buttons.push_back({name, number});
  return buttons;
}

bool Walk::Go(const Way& way) {
  Show(view);
  Wait(500ms);
  const bool isThere = TakeAll(way);
  Settle();
  return isThere;
}

bool Walk::TakeAll(const Way& way) {
  return std::ranges::all_of(way, [this](const Button& button) { return Take(button); });
}
