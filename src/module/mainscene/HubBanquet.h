#pragma once

#include <cstdint>

#include "common/Countdown.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The way to the officials' banquet, which counts down to its end.
class HubBanquet {
 public:
  explicit HubBanquet(HubScene& scene);
  void OnStateChanged(int eventId, std::int64_t endTime);

 private:
  Child<CZAVNode> entry;
  Child<CZAVLabel> timeLeft;
  Countdown untilEnd;

  void Show(bool show) { entry->SetVisibleAndRespondTouchRecur(show); }
};
