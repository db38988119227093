#pragma once

#include <cstdint>

/// The window that lists awards as other screens call it, "YRCommonAcquireAwardLogic".
struct AwardWindow {
  virtual ~AwardWindow() = default;
  /// Shows awards that the player can't have before that time (server clock, in milliseconds). The window
  /// counts down to it and then closes by itself.
  virtual void SetCDTimeHandler(std::int64_t endTime) = 0;
};
