#pragma once

#include <cstdint>

/// The calls of other screens to the pages of the care screen, "YRPrinceClothScrollLogic".
struct PrinceScroller {
  virtual ~PrinceScroller() = default;
  virtual void JumpCurrentSelecteDataGrid(std::int64_t princeId) = 0;
  virtual void ScrollPrePageHandler() = 0;
  virtual void ScrollNextPageHandler() = 0;
};
