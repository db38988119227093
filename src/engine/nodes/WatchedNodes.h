#pragma once

#include <functional>

class CZAVNode;

/// Hears of the end of each node that was marked with `CZAVNode::SetWatched`. The node is no more than an
/// address by then.
struct WatchedNodes {
  std::function<void(CZAVNode* node)> onDestroyed;
};
