#pragma once

/// A level's scene as the level-up window calls it, "YRTravelDetailLogic".
struct TravelScene {
  virtual ~TravelScene() = default;
  /// Off while a battle is under way: locks touch for all screens. On undoes that.
  virtual void ToggleLogicHandler(bool on) = 0;
  virtual bool GetViewTouchAble() const = 0;
};
