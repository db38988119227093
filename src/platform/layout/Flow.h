#pragma once

#include <memory>
#include <vector>

#include "engine/nodes/CZAVNode.h"
#include "platform/layout/NodeConfig.h"

/// What a layout says of a node and of those below it.
struct Box {
  std::weak_ptr<CZAVNode> node;
  NodeAttributes config;
  std::vector<Box> children;
};

/// Gives every node of a layout its size and place. A node says where it lies with `at="x,y"`; one that does
/// not is placed by its parent's flow: a column from the top, a row that breaks when it is full, or a grid.
/// So a screen needs no numbers to be readable.
///
/// On a parent: flow="column|row|grid|none" (kinds "row" and "grid" mean theirs), gap, pad ("across,down"),
/// align="left|centre|right", columns.
/// On a child: at, corner (from the parent's upper right one), size ("200x80"), width, height, grow="yes"
/// (takes the height that is left), anchor; wrap="no" keeps a label in one line, however long;
/// folds="yes" gives its room to the others while it is hidden; highest="900", with `at`, draws a node that
/// has grown beyond that smaller.
class Flow {
 public:
  /// Arranges the nodes now, and for as long as the root lives whenever the size of one of them changes: a
  /// label that gets a longer text pushes its neighbours aside. A height of 0 is open: the root becomes as
  /// high as what it holds.
  static void Keep(CZAVNode& root, const Box& box, Size offered);
  /// Arranges what has changed since the last time; the main loop does so before each frame.
  static void Settle();
};
