#include "engine/actions/Action.h"

#include <algorithm>
#include <utility>

#include "engine/base/Game.h"

Action& ActionList::Add(CZAVNode& node, Action action) {
  entries.push_back(std::make_shared<Entry>(Entry{std::move(action)}));
  Entry& entry = *entries.back();
  entry.action.GetPlay().Start(node);
  return entry.action;
}

void ActionList::Advance(CZAVNode& node, double seconds) {
  // A step may start or stop actions of this very node.
  const std::vector<std::shared_ptr<Entry>> current = entries;
  for (const auto& entry : current)
    if (!entry->stopped && entry->action.GetPlay().Advance(node, seconds) >= 0) entry->stopped = true;
  std::erase_if(entries, [](const auto& entry) { return entry->stopped; });
}

void ActionList::StopAll() {
  for (const auto& entry : entries) entry->stopped = true;
  entries.clear();
}

void ActionList::StopByTag(int tag) {
  for (const auto& entry : entries) entry->stopped = entry->stopped || entry->action.GetTag() == tag;
  std::erase_if(entries, [](const auto& entry) { return entry->stopped; });
}

int ActionList::Count() const { return static_cast<int>(entries.size()); }

void RunningActions::Add(const NodePtr& node) {
  const auto same = [&](const std::weak_ptr<CZAVNode>& known) { return known.lock() == node; };
  if (std::none_of(nodes.begin(), nodes.end(), same)) nodes.push_back(node);
}

void RunningActions::Advance(double seconds) {
  for (std::size_t i = 0, count = nodes.size(); i < count; ++i)
    if (const NodePtr node = nodes[i].lock()) node->AdvanceActions(seconds);
  std::erase_if(nodes, [](const std::weak_ptr<CZAVNode>& known) {
    const NodePtr node = known.lock();
    return !node || node->GetRunningActions() == 0;
  });
}
