#pragma once

#include <memory>
#include <string_view>

#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"

/// Puts a node with its middle on a place of its parent and gives it back; scenes are built of such lines:
///
///     auto glow = AddCentred(stage, std::make_shared<CZAVSprite>("image/glow.png"), {320, 480});
template <class Node>
std::shared_ptr<Node> AddCentred(CZAVNode& parent, std::shared_ptr<Node> node, Point place, int zOrder = 0) {
  node->SetAnchorPoint({0.5F, 0.5F});
  node->SetPosition(place);
  parent.AddChild(node, zOrder);
  return node;
}

inline std::shared_ptr<CZAVSprite> AddSprite(CZAVNode& parent, std::string_view picture, Point place,
                                             int zOrder = 0) {
  return AddCentred(parent, std::make_shared<CZAVSprite>(picture), place, zOrder);
}

inline std::shared_ptr<CZAVLabel> AddLabel(CZAVNode& parent, std::string_view text, float fontSize,
                                           Colour colour, Point place, int zOrder = 0) {
  auto label = std::make_shared<CZAVLabel>(text, fontSize);
  label->SetColor(colour);
  return AddCentred(parent, std::move(label), place, zOrder);
}
