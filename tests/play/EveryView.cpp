/*
 * Plays the part of someone who opens views and taps buttons, and reads from the node tree what is
 * on the stage. Show starts from the bare main scene and opens one view; Take taps a button in it.
 * Both first note in askedBefore how many requests the server has received, so Asked tells only of
 * what came after the latest of them. The screens recorded by Settle are the measure for Stands,
 * HasOpenedMore and CloseWhatHasOpened. Buttons, InView, InFront and TellsTime look below the
 * stage's Windows and leave out the shared parts.
 */
#include "tests/play/EveryView.h"

#include <algorithm>
#include <cstdlib>
#include <optional>

#include "common/Fields.h"
#include "engine/nodes/Stage.h"
#include "framework/Areas.h"

namespace {

/// The bars and the talk that all pages borrow, and the main scene.
std::vector<const CZAVNode*> SharedParts() {
  using namespace YRDefine::Logic;  // NOLINT
  // These are plain pointers into views that are open now, so each look gathers them anew.
  std::vector<const CZAVNode*> parts;
  for (const std::string_view shared : {main, chat_roll, common_bottom, common_top})
    if (const auto* part = FindLogic<ZAVUILogicExtend>(shared)) parts.push_back(part->GetView());
  return parts;
}

// Climbs from the node to the root. A shared part met on the way rules the node out even if it
// hangs below Windows; a node that never reaches Windows doesn't count either.
bool IsAbove(const CZAVNode& node, const std::vector<const CZAVNode*>& shared) {
  for (const CZAVNode* above = &node; above; above = above->GetParent()) {
    if (std::ranges::count(shared, above) > 0) return false;
    if (above == &The<Stage>().Windows()) return true;
  }
  return false;
}

/// Damage and gains fly by.
bool IsFlying(std::string_view name, std::string_view text) {
  // Both "+5" and " +5" fly by, but only in a node without a name.
  if (text.starts_with(' ')) text.remove_prefix(1);
  return name.empty() && (text.starts_with('-') || text.starts_with('+'));
}

/// What is scrolled away need not be up to date.
void Collect(const CZAVNode& node, Rect view, const std::vector<const CZAVNode*>& shared,
             Seen::Texts& texts) {
  const std::string& name = node.GetNodeName();
  if (!node.GetIsVisible() || std::ranges::count(shared, &node) > 0) return;
  // Returning here skips the children of such a node as well.
  if (name == "lbl_lvl" || name.starts_with("lbl_time_")) return;
  const std::string text = node.GetShownText();
  // A text counts as in view when the centre of its node is.
  if (!text.empty() && !SaysTime(text) && !IsFlying(name, text) && view.Contains(CentreOnStage(node)))
    texts.push_back(name + ": " + text);
  // Narrowed only after the node's own text was judged, so clipping concerns just its children. As
  // view is a copy, siblings keep the wider area.
  if (node.ClipsTouch()) view = CommonArea(view, AreaOnStage(node));
  for (const NodePtr& child : node.GetChildren()) Collect(*child, view, shared, texts);
}

// Unlike Collect, this also finds times that are scrolled out of view, and a visible lbl_time_
// node counts whatever it says.
bool HasTime(const CZAVNode& node, const std::vector<const CZAVNode*>& shared) {
  if (!node.GetIsVisible() || std::ranges::count(shared, &node) > 0) return false;
  return SaysTime(node.GetShownText()) || node.GetNodeName().starts_with("lbl_time_") ||
         std::ranges::any_of(node.GetChildren(),
                             [&](const NodePtr& child) { return HasTime(*child, shared); });
}

// Both lists must be sorted, as those of InView are; those of InFront are not. Duplicates count:
// two equal texts less one leave one.
Seen::Texts Without(const Seen::Texts& all, const Seen::Texts& others) {
  Seen::Texts rest;
  std::ranges::set_difference(all, others, std::back_inserter(rest));
  return rest;
}

}  // namespace

bool LeadsAway(std::string_view button) {
  return button == "btn_return" || button == "btn_cancel" || button.starts_with("btn_close");
}
bool IsTab(std::string_view button) {
  return button.starts_with("btn_tab") || button == "datagrid_activity_item";
}

bool SaysTime(std::string_view text) {
  // Looks for a digit with one of these signs right behind it: "12:30", "45s" and "80%" match,
  // "Free in 1 day" does not. The cast is needed because isdigit must not be given a negative
  // char.
  for (std::size_t i = 1; i < text.size(); ++i)
    if (std::string_view(":ms%").find(text[i]) != std::string_view::npos &&
        std::isdigit(static_cast<unsigned char>(text[i - 1])))
      return true;
  return false;
}

std::vector<NamedView> ViewsBut(std::span<const std::string_view> others) {
  // Lives until the function returns, and is made only where no game is running yet.
  std::optional<EveryView> game;  // knows where the layouts are
  if (!Game::IsRunning()) game.emplace();
  const char* const wanted = std::getenv("PALACE_VIEWS");
  const auto starts = YRUtils::split(wanted ? wanted : "", ",");
  std::vector<NamedView> views = ViewsOfThePalace();
  std::erase_if(views, [&](const NamedView& view) {
    const auto begins = [&](std::string_view start) { return view.name.starts_with(start); };
    return std::ranges::count(others, view.name) > 0 || (wanted && std::ranges::none_of(starts, begins));
  });
  return views;
}

std::vector<NamedView> ViewsTest::Part(const std::vector<NamedView>& views) {
  std::vector<NamedView> part;
  // With 32 parts, part 3 gets the views 3, 35, 67 and so on, so each view falls to exactly one
  // part. A part beyond the end of a short list stays empty.
  for (auto i = static_cast<std::size_t>(GetParam()); i < views.size(); i += count) part.push_back(views[i]);
  return part;
}

void ExpectSame(const Seen& before, const Seen& after) {
  EXPECT_THAT(Without(before.texts, after.texts), testing::IsEmpty()) << after.where << " has lost them";
  EXPECT_THAT(Without(after.texts, before.texts), testing::IsEmpty()) << after.where << " shows them instead";
}

void EveryView::Wait(std::chrono::milliseconds time, std::chrono::milliseconds frame) {
  // Rounds up to whole frames: 250ms in frames of 100ms makes three steps.
  for (; time > 0ms; time -= frame) {
    loop.settle();
    loop.Step(frame.count());
  }
}

void EveryView::SleepWithoutConnection(std::chrono::milliseconds time) {
  server.game.Cut();
  SpendInBackground(time.count(), loop);
  Wait(6s);
}

void EveryView::GoHome() {
  // Logs in only the first time; later calls find the main scene and just close what lies over it.
  if (!FindLogic<MainScene>(YRDefine::Logic::main)) {
    LogIn();
    Wait(4s);
  }
  YRUtils::BackToMainLogic();
  Wait(100ms);
}

void EveryView::Show(const NamedView& view) {
  GoHome();
  // Noted after GoHome, so that the requests of a login are left out, and before Open, so that the
  // view's own are counted.
  askedBefore = server.received.size();
  Open({view.name, view.layout});
  Wait(500ms);
}

bool EveryView::HasOpenedMore() const {
  // Sees only screens with a new name. One that has closed makes Stands false but doesn't count
  // here.
  return std::ranges::any_of(player.Screens(), [this](const std::string& screen) {
    return std::ranges::count(standing, screen) == 0;
  });
}

void EveryView::CloseWhatHasOpened() {
  if (Stands()) return;
  // Closes what has been added but doesn't reopen what has gone, so Stands can still be false
  // afterwards.
  for (const std::string& screen : player.Screens())
    if (std::ranges::count(standing, screen) == 0) ZAVLogicUtil::CloseIfOpen(screen);
  Wait(100ms);
}

bool EveryView::Take(const Button& button, std::chrono::milliseconds timeAfter) {
  // Moves the mark even if the tap then fails, so Asked forgets earlier requests in either case.
  askedBefore = server.received.size();
  try {
    Tap(button.name, button.number);
  } catch (const CannotDo&) {
    return false;
  }
  Wait(timeAfter);
  return true;
}

std::vector<EveryView::Received> EveryView::Asked() const {
  constexpr int firstOfGame = 1000, byTheWay[]{1004, 1022, 1407};
  // The mark is an index rather than an iterator, so it stays valid while the vector grows.
  std::vector<Received> asked(server.received.begin() + static_cast<std::ptrdiff_t>(askedBefore),
                              server.received.end());
  std::erase_if(asked, [&](const Received& request) {
    return request.id <= firstOfGame || std::ranges::count(byTheWay, request.id) > 0;
  });
  return asked;
}

std::set<int> EveryView::IdsOf(const std::vector<Received>& requests) {
  std::set<int> ids;
  for (const Received& request : requests) ids.insert(request.id);
  return ids;
}

// Keeps order and repeated names; the number in Button tells apart those that share one.
std::vector<std::string> EveryView::Buttons() const {
  std::vector<std::string> names;
  const auto shared = SharedParts();
  for (const NodePtr& node : player.Tappable())
    if (IsAbove(*node, shared)) names.push_back(node->GetNodeName());
  return names;
}

Seen::Texts EveryView::InFront() const {
  Seen::Texts texts = Buttons();
  // The last child is the one drawn on top; there must be at least one.
  Collect(*The<Stage>().Windows().GetChildren().back(), {0, 0, Stage::size.width, Stage::size.height},
          SharedParts(), texts);
  return texts;
}

bool EveryView::TellsTime() const { return HasTime(The<Stage>().Windows(), SharedParts()); }

Seen::Texts EveryView::InView() const {
  Seen::Texts texts = Buttons();
  Collect(The<Stage>().Windows(), {0, 0, Stage::size.width, Stage::size.height}, SharedParts(), texts);
  // Sorted because the comparisons of such lists work on sorted ranges.
  std::ranges::sort(texts);
  return texts;
}
