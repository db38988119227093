#pragma once

#include <cstdint>

#include "engine/nodes/CZAVLabel.h"
#include "framework/PartTimer.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The way to the officials' banquet, which counts down to its end.
class HubBanquet {
 public:
  explicit HubBanquet(HubScene& scene);
  void Show(bool show) { entry->SetVisibleAndRespondTouchRecur(show); }
  void SetTimeStamp(std::int64_t secondsLeft) { GUANQUAN_TIME_STAMP = secondsLeft; }
  void StartGuanquanTick();

 private:
  Child<CZAVNode> entry;
  Child<CZAVLabel> timeLeft;
  PartTimer timer;
  std::int64_t GUANQUAN_TIME_STAMP = 0;  // seconds left

  void GaunquanTick();
};
