#pragma once

/// What the pages of the care screen tell it, "YRPrinceClothMainLogic".
struct PrinceCare {
  virtual ~PrinceCare() = default;
  /// Another prince is in view, or he has changed.
  virtual void RefreshPrinceInfoView() = 0;
  /// Pages count from 0.
  virtual void UpdatePageBtnsHandler(int page, int pages) = 0;
};
