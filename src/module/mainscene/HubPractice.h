#pragma once

#include <array>
#include <cstdint>

#include "engine/nodes/CZAVSprite.h"
#include "framework/Need.h"
#include "framework/PartTimer.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The way to the timed practice, and the practice itself while it runs: whenever its time has come, the
/// server is asked for the experience.
class HubPractice {
 public:
  explicit HubPractice(HubScene& scene);
  void startPractice(std::int64_t time);

 private:
  Child<CZAVNode> holder;
  Child<CZAVSprite> button;
  Child<CZAVNode> dotsHolder;
  std::array<Child<CZAVNode>, 3> dots;
  PartTimer timer;
  UntilKnown gain;              // or the practice would stand still for good
  std::int64_t nTime = 0;       // when it is due, in server seconds
  bool hasRunningDots = false;  // while she practises

  void getExpFromServer();
  bool IsOverdue() const;
  void Show();
  void ShowDots(int count);
};
