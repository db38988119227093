#pragma once

#include <cstdint>

/// What the pages of the care screen tell it, "YRPrinceClothMainLogic".
struct PrinceCare {
  virtual ~PrinceCare() = default;
  /// This one is in view now, or he has changed.
  virtual void RefreshPrinceInfoView(std::int64_t prince) = 0;
  virtual std::int64_t GetPrinceInView() const = 0;
  /// Pages count from 0.
  virtual void UpdatePageBtnsHandler(int page, int pages) = 0;
};
