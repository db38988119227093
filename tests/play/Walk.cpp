#include "tests/play/Walk.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <span>

namespace {

bool IsTab(const std::string& button) {
  return button.starts_with("btn_tab") || button == "datagrid_activity_item";
}
/// The chat server's, the question for the time, and word that she has read a letter.
bool IsByTheWay(int request) { return request <= 1000 || request == 1004 || request == 1022; }

class DeedFinder final : public Walk {
 public:
  DeedFinder(const NamedView& view, int ofOneName) : Walk(view, ofOneName) { Explore(); }
  std::vector<Deed> found;

 private:
  void OnTap(const Way& way, bool /*hasMoved*/) override {
    const std::vector<int> asked = Asked();
    if (!asked.empty() && !IsTab(way.back().name)) found.push_back({way, {asked.begin(), asked.end()}});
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
  std::map<std::string, int> numbers;
  for (const std::string& name : names) {
    const Button button{name, ++numbers[name]};
    if (button.number > ofOneName || LeadsAway(name) || std::ranges::count(way, button) > 0) continue;
    if (isOnPage && IsTab(name)) continue;  // that page has its own way
    if (!Stands() || Buttons() != names) isFresh = Go(way);
    if (!Take(button) && (isFresh || !Go(way) || !Take(button))) continue;
    isFresh = false;
    Way further = way;
    further.push_back(button);
    const bool hasMoved = !Stands() || IsTab(name) || Buttons() != names;
    OnTap(further, hasMoved);
    if (hasMoved && further.size() < deepest) Explore(further);
  }
}

bool Walk::Go(const Way& way) {
  Show(view);
  Wait(500ms);
  const bool isThere = std::ranges::all_of(way, [this](const Button& button) { return Take(button); });
  Settle();
  return isThere;
}

bool Walk::LeadsAway(std::string_view button) {
  return button == "btn_return" || button == "btn_cancel" || button.starts_with("btn_close");
}

bool Walk::Take(const Button& button, std::chrono::milliseconds timeAfter) {
  askedBefore = server.received.size();
  try {
    Tap(button.name, button.number);
  } catch (const CannotDo&) {
    return false;
  }
  Wait(timeAfter);
  return true;
}

std::vector<int> Walk::Asked() const {
  std::vector<int> asked;
  for (const auto& request : std::span(server.received).subspan(askedBefore))
    if (!IsByTheWay(request.id)) asked.push_back(request.id);
  return asked;
}
