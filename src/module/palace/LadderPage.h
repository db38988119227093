#pragma once

/// The page around the ladder of palaces as that calls it, "YRPromotionPalaceLogic".
struct LadderPage {
  virtual ~LadderPage() = default;
  virtual void ShowArrows(int page, int pages) = 0;
};
