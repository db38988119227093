#pragma once

#include "framework/PartTimer.h"

struct HubScene;

/// Notices a lost connection that no request would notice, and leads to the dialog that takes it up again.
class HubConnectionCheck {
 public:
  explicit HubConnectionCheck(HubScene& scene);
  void Begin();
  void End() { timer.Stop(); }

 private:
  PartTimer timer;
  void CheckNetWorkAvalible();
};
