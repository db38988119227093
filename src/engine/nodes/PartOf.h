#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVNode.h"

void LogMissingPart(const CZAVNode& node, std::string_view part);

/// The named node at or below another, as the class that the caller needs. Where the layout has none, the log
/// tells, and an inert one takes what is written:
///
///     PartOf<CZAVLabel>(card, "lbl_lvl")->SetString("12");
///
/// Nobody else holds that one: what is needed for more than a line is kept as it comes, not as a reference.
template <class Node = CZAVNode>
std::shared_ptr<Node> PartOf(CZAVNode& node, std::string_view name) {
  if (const auto found = std::dynamic_pointer_cast<Node>(node.FindNode(name))) return found;
  LogMissingPart(node, name);
  return std::make_shared<Node>();
}

/// The same for a child that the layout marks with a number.
template <class Node = CZAVNode>
std::shared_ptr<Node> PartOf(CZAVNode& node, int tag) {
  CZAVNode* const child = node.GetChildByTag(tag);
  if (const auto found = child ? std::dynamic_pointer_cast<Node>(child->shared_from_this()) : nullptr)
    return found;
  LogMissingPart(node, std::to_string(tag));
  return std::make_shared<Node>();
}

/// A text or a number into the label of that name or number: `SetText(cell, "lbl_price", offer.price)`.
template <class Label, class Value>
void SetText(CZAVNode& node, const Label& label, const Value& value) {
  if constexpr (std::is_arithmetic_v<Value>)
    PartOf<CZAVLabel>(node, label)->SetString(std::to_string(value));
  else
    PartOf<CZAVLabel>(node, label)->SetString(value);
}
