#pragma once

#include "common/Params.h"

/// A level on one of the travel maps.
struct TravelPlace {
  int mapId = 0, levelId = 0;
};

namespace YRDefine::Param {
// What the player wants there: to see what is to be had, to enter, to sweep.
inline constexpr ::ParamKey<TravelPlace> curr_look_travel_info{"curr_look_travel_info"};
inline constexpr ::ParamKey<TravelPlace> curr_challenge_travel_info{"curr_challenge_travel_info"};
inline constexpr ::ParamKey<TravelPlace> curr_sweep_travel_info{"curr_sweep_travel_info"};
}  // namespace YRDefine::Param

/// The travel map as the view of a level's finds calls it, `YRDefine::Logic::YRTravelLogic`.
struct TravelMap {
  virtual ~TravelMap() = default;
  virtual bool CheckIsPassHandler(int mapId, int levelId) const = 0;
  virtual void EnterTravelSceneCallback(const TravelPlace& place) = 0;
  virtual void OpenSweepCallback(const TravelPlace& place) = 0;
};
