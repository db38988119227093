#pragma once

#include "engine/nodes/CZAVSWFNode.h"
#include "framework/PartTimer.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The way to the recharge of phone credit, which shows only while that activity runs.
class HubFareButton {
 public:
  explicit HubFareButton(HubScene& scene);
  /// The activity's time is another one.
  void ReceiveFare_Activity_Event_Change();

 private:
  Child<CZAVNode> button;
  Child<CZAVSWFNode> sparkle;
  PartTimer timer;
  bool isShown = false;

  void UpdateAwardReceiveCDTimer();
  void Show(bool show);
};
