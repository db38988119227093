#pragma once

#include <vector>

#include "engine/nodes/CZAVNode.h"
#include "platform/layout/NodeConfig.h"

/// A node that has just been made from a layout, with the nodes below it, before they have their places.
struct Box {
  NodePtr node;
  NodeAttributes config;
  std::vector<Box> children;
};

/// Gives every node of a new layout its size and place. A node says where it lies with `at="x,y"`; one that
/// does not is placed by its parent's flow: a column from the top, a row that breaks when it is full, or a
/// grid. So a screen needs no numbers to be readable.
///
/// On a parent: flow="column|row|grid|none", gap, pad ("across,down"), align="left|centre|right", columns.
/// On a child: at, size ("200x80"), width, height, grow="yes" (takes the height that is left), anchor.
class Flow {
 public:
  /// Sizes the box for the space that its parent offers, and everything below it. A height of 0 is open:
  /// the box becomes as high as what it holds.
  static void Arrange(Box& box, Size offered);

 private:
  struct Style;
  static void ArrangeColumn(Box& box, const Style& style, float& contentHeight, bool heightIsOpen);
  static void ArrangeRow(Box& box, const Style& style, float& contentHeight);
  static void Place(Box& child, Rect area);
};
