#pragma once

#include "framework/ZAVUILogicExtend.h"
#include "module/mainscene/FlowerStage.h"
#include "module/mainscene/MainScene.h"

/// The main scene as its parts know it: a screen to register on, and what its other parts do. Each part is a
/// member of the scene, about one subject, and registers its own handlers when it is made.
struct HubScene : ZAVUILogicExtend, MainScene, FlowerStage {
  /// Redraws what follows from the player's state: the row of extra buttons, and the marks of activities and
  /// promotion.
  virtual void UpdateView_TopBtns() = 0;
  virtual void OnMarriageInfoUpdateEventHandler() = 0;
};
