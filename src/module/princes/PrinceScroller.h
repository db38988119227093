#pragma once

#include <cstdint>

/// The pages of the care screen as other screens call them, "YRPrinceClothScrollLogic".
struct PrinceScroller {
  virtual ~PrinceScroller() = default;
  virtual void JumpCurrentSelecteDataGrid(std::int64_t princeId) = 0;
  virtual void ScrollPrePageHandler() = 0;
  virtual void ScrollNextPageHandler() = 0;
};
