#pragma once

#include "framework/PartTimer.h"

struct HubScene;

/// While the player lets the game idle, the server hears of it once a minute, for as long as the honour
/// lasts.
class HubIdleReport {
 public:
  explicit HubIdleReport(HubScene& scene);

 private:
  PartTimer timer;
  void StopHookHandler();
  void OnKeepHookTimer();
};
