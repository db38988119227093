/*
 * Runs the actions of each node and keeps the list of nodes that have any. Starting an action
 * enters its node in `RunningActions` once; each frame then goes from there through the node's
 * `ActionList` to the single plays. Handlers may start and stop actions in the middle of this, so
 * entries are only marked as stopped and are erased after the loop.
 */
#include "engine/actions/Action.h"

#include <algorithm>
#include <limits>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

Action& ActionList::Add(CZAVNode& node, Action action) {
  auto play = action.NewPlay();
  entries.push_back(
      std::make_shared<Entry>(Entry{std::move(action), std::move(play), The<Clock>().Now(), true, false}));
  // A copy of the pointer, because `Start` may add further actions and so move the vector's
  // contents.
  const std::shared_ptr<Entry> entry = entries.back();
  if (!std::exchange(listed, true)) The<RunningActions>().Add(node, *this);
  entry->play->Start(node);
  return entry->action;
}

void ActionList::Advance(CZAVNode& node, double seconds) {
  if (paused) return;
  // A step may start or stop actions of this very node; the new ones have their first turn next time.
  advancing = true;
  for (std::size_t i = 0, count = entries.size(); i < count; ++i) {
    const std::shared_ptr<Entry> entry = entries[i];
    if (entry->stopped || IsResting(*entry, node)) continue;
    double own = seconds;
    // In a frame of 0.1 s, an action started 20 ms ago moves on by 0.02 s.
    if (std::exchange(entry->fresh, false)) {
      // Started by a handler of this frame, it must not count the time before.
      own = std::min(own, static_cast<double>(The<Clock>().Now() - entry->started) / 1000);
    }
    if (entry->play->Advance(node, own) >= 0) entry->stopped = true;
  }
  advancing = false;
  DropStopped();
}

void ActionList::DropStopped() {
  if (!advancing) std::erase_if(entries, [](const auto& entry) { return entry->stopped; });
}

void ActionList::Stop(Entry& entry) {
  // The mark ends the entry; the call to the play keeps a sequence from beginning its next step.
  entry.stopped = true;
  entry.play->Stop();
}

bool ActionList::IsResting(const Entry& entry, const CZAVNode& node) {
  return entry.play->IsEndless() && node.IsBehindScreen();
}

void ActionList::StopAll() {
  for (const auto& entry : entries) Stop(*entry);
  DropStopped();
}

void ActionList::StopByTag(int tag) {
  for (const auto& entry : entries)
    if (entry->action.GetTag() == tag) Stop(*entry);
  DropStopped();
}

int ActionList::Count() const {
  return static_cast<int>(
      std::ranges::count(entries, false, [](const auto& entry) { return entry->stopped; }));
}

double ActionList::Rest(const CZAVNode& node) const {
  double rest = std::numeric_limits<double>::infinity();
  if (paused) return rest;
  for (const auto& entry : entries)
    if (!IsResting(*entry, node)) rest = std::min(rest, entry->play->Rest());
  return rest;
}

void RunningActions::Add(CZAVNode& node, ActionList& actions) {
  running.push_back({node.weak_from_this(), &actions});
}

double RunningActions::Rest(double atMost) const {
  for (const Running& each : running)
    if (const NodePtr node = each.node.lock()) atMost = std::min(atMost, each.actions->Rest(*node));
  return atMost;
}

void RunningActions::Advance(double seconds) {
  for (std::size_t i = 0, count = running.size(); i < count; ++i) {
    // Copied, since a handler may add nodes and reallocate `running`. The locked pointer keeps the
    // node alive even when it removes itself.
    const Running current = running[i];
    if (const NodePtr node = current.node.lock()) current.actions->Advance(*node, seconds);
  }
  std::erase_if(running, [](const Running& known) {
    const NodePtr node = known.node.lock();
    if (node && known.actions->Count() > 0) return false;
    // Lets the next `Add` enter the node again. A dead node's list is gone with it and must not be
    // touched.
    if (node) known.actions->listed = false;
    return true;
  });
}
