#pragma once

#include <string>
#include <vector>

#include "engine/nodes/CZAVNode.h"

class ZAVUILogicExtend;

/// One short tip about the game at a time, while the player waits for the update screen. Each fades in and
/// out again; every one is shown before the first comes back.
class StartupTips {
 public:
  explicit StartupTips(ZAVUILogicExtend& screen) : screen(screen) {}
  /// The first one at once, then a new one every five seconds until the screen closes.
  void StartShowRandomTips();

 private:
  ZAVUILogicExtend& screen;
  std::vector<std::string> tips;  // in the order of this run
  std::size_t next = 0;
  NodePtr tip_node;

  void ShowRandomTip();
};
