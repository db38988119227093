#pragma once

#include "data/cache/YRMansionFarmCacheModel.h"

/// The farm as its panels and lists call it, "YRMansionFarmLogic".
struct FarmScreen {
  virtual ~FarmScreen() = default;
  /// The plot that the panels act on; nothing before the first one is chosen.
  virtual FarmPlotPtr GetMansionFarmSelectModel() const = 0;
  /// Asks whether the shop is open, then shows it on one of its pages: greens, flowers, fruit, fertilisers.
  virtual void OnFarmShopClick(int page) = 0;
  virtual void VisitFriend(const FarmFriend& owner) = 0;
};

/// The panel of seeds and land as the farm calls it, "YRMansionFarmHandleLogic".
struct FarmPlantPanel {
  virtual ~FarmPlantPanel() = default;
  /// The plot that was chosen, or that has changed.
  virtual void ShowPlot(const FarmPlot& plot) = 0;
};
