#pragma once

#include "framework/ZAVUILogicExtend.h"

/// Somebody who sweeps the yard, in a node of 190 by 337 points.
class Sweeper {
 public:
  Sweeper(ZAVUILogicExtend& screen, const char* nodeName) : stage(screen, nodeName) {}
  void Show(bool isSweeping);

 private:
  Child<CZAVNode> stage;
  void Begin();
};
