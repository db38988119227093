#pragma once

#include <functional>

#include "engine/nodes/CZAVNode.h"

/// What happens to nodes without a touch, as a service: an animation stopped, input into a field ended. The
/// framework puts it into its event queue, so that it comes before the click that caused it.
struct NodeEvents {
  std::function<void(NodeEvent event, CZAVNode& node)> report = [](NodeEvent, CZAVNode&) {};
};
