#pragma once

#include <cstdint>

/// What others call on the pages of the care screen, "YRPrinceClothScrollLogic".
struct PrinceScroller {
  virtual ~PrinceScroller() = default;
  virtual void JumpCurrentSelecteDataGrid(std::int64_t princeId) = 0;
  virtual void ScrollPrePageHandler() = 0;
  virtual void ScrollNextPageHandler() = 0;
};
