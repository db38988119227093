#pragma once

#include <array>
#include <string_view>

#include "engine/base/Script.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "util/Screen.h"

/// The courtyard of the world boss: the beast itself, how it breathes, roars, is hit and falls. What it
/// stands on shows whether it is there.
class BossStage {
 public:
  explicit BossStage(ZAVUILogicExtend& screen);

  /// A boss without pictures leaves those that are shown.
  void ShowGround(int bossId, bool isBossThere);
  void ShowBoss(int bossId);
  void HideBoss();
  /// Somebody has hit it, and this much is lost.
  void ShowHit(std::string_view damage);
  /// It is beaten: it sinks into a shower of gold.
  void Fall();
  /// The seconds until it lies on the ground. The award waits for that, so as not to cover the fall.
  Seconds TimeToFall() const { return fall.IsRunning() ? fallTime : Seconds{0}; }

  /// Where those who attack it run.
  static constexpr Point reach{520, 560};

 private:
  static constexpr Seconds fallTime = 2;

  ZAVUILogicExtend& screen;
  Child<CZAVSprite> ground, beast;
  Child<CZAVNode> boss;
  Child<CZAVPngAnimationNode> embers;
  Script life, fall;
  std::array<NodePtr, 3> numbers;  // the last one that rises beside the others
  int hits = 0;

  Script Live();
  static Script Lie() { co_await Delay(fallTime); }
  void Flash(std::string_view animation, Point place);
};
