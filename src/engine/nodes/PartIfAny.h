#pragma once

#include <memory>
#include <string_view>

#include "engine/nodes/CZAVLabel.h"

/// As `PartOf`, for what fills cells of many looks: a part that this one lacks is left out without a word.
template <class Node = CZAVNode>
std::shared_ptr<Node> PartIfAny(CZAVNode& cell, std::string_view name) {
  const auto found = std::dynamic_pointer_cast<Node>(cell.FindNode(name));
  return found ? found : std::make_shared<Node>();
}

inline void SetTextIfAny(CZAVNode& cell, std::string_view label, std::string_view text) {
  PartIfAny<CZAVLabel>(cell, label)->SetString(text);
}
