#pragma once

/// The calls of the level-up window to a level's scene, "YRTravelDetailLogic".
struct TravelScene {
  virtual ~TravelScene() = default;
  /// Off while a battle is under way: locks touch for all screens. On undoes that.
  virtual void ToggleLogicHandler(bool on) = 0;
  virtual bool GetViewTouchAble() const = 0;
};
