#pragma once

#include "data/cache/YRMansionFarmCacheModel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/ZAVUILogicExtend.h"

namespace Farm {

/// The panels that rise over the pond for the chosen plot: seeds and land for an empty one, the growing plant
/// with its fertilisers for a planted one.
class PlotPanels {
 public:
  explicit PlotPanels(ZAVUILogicExtend& farm) : farm(farm) {}

  void Open(const FarmPlot& plot);
  void Close();
  void ShowTimeLeft(const FarmPlot& plot);

 private:
  ZAVUILogicExtend& farm;
  Child<CZAVNode> plantAndLand{farm, "farmBox1"}, crop{farm, "farmBox2"};
  Child<CZAVSprite> picture{farm, "sprite_farm_crop_icon"}, frame{farm, "spt_lineup_01"},
      land{farm, "sprite_look_land"};
  Child<CZAVLabel> name{farm, "label_farm_crop_name"}, fitness{farm, "label_farm_crop_panl"},
      timeLeft{farm, "label_farm_crop_time"};
  Child<CZAVProgressBar> fitnessBar{farm, "pro_farm_crop_palan"};

  void ShowCrop(const FarmPlot& plot);
  void Raise(CZAVNode& panel);
  static void Lower(CZAVNode& panel);
};

}  // namespace Farm
