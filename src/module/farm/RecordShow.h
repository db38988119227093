#pragma once

#include <deque>

#include "data/cache/YRMansionFarmCacheModel.h"
#include "engine/base/Script.h"
#include "framework/ZAVUILogicExtend.h"

namespace Farm {

/// Celebrates the garden records that the player has just reached, one after the other.
class RecordShow {
 public:
  explicit RecordShow(ZAVUILogicExtend& farm);

 private:
  ZAVUILogicExtend& farm;
  std::deque<FarmSecretState> waiting;
  Script show;

  void Take();
  Script Play();
};

}  // namespace Farm
