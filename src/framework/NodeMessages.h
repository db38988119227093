#pragma once

#include <algorithm>
#include <array>
#include <optional>

#include "platform/Events.h"

/// What happens on a node has one name in the engine, `NodeEvent`, and one by which screens register for it.
namespace NodeMessages {

inline constexpr std::array kinds{MFT_Click, MFT_ClickDown, MFT_ClickUp, MFT_Move, MFT_UnFocus, MFT_SWFStop};

constexpr MessageKind KindOf(NodeEvent happened) { return kinds[static_cast<std::size_t>(happened)]; }

/// Nothing for what has no node.
constexpr std::optional<NodeEvent> NodeEventOf(MessageKind kind) {
  const auto* const found = std::ranges::find(kinds, kind);
  if (found == kinds.end()) return {};
  return static_cast<NodeEvent>(found - kinds.begin());
}

inline Event Make(NodeEvent happened, CZAVNode& node, const Touch& touch = {}) {
  Event event{};
  event.kind = KindOf(happened);
  event.name = node.GetNodeName();
  event.node = node.weak_from_this();
  event.touch = touch;
  return event;
}

}  // namespace NodeMessages
