#pragma once

#include "engine/nodes/CZAVNode.h"
#include "platform/layout/NodeConfig.h"

/// Makes a single node by the kind that its layout names ("label", "button", "sprite" ...) with its texts,
/// pictures and looks; nothing for a kind that it doesn't know.
NodePtr MakeNodeOfKind(const NodeAttributes& config);
