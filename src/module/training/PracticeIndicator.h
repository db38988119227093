#pragma once

/// The calls of other screens to the floating sign of a running practice.
struct PracticeIndicator {
  virtual ~PracticeIndicator() = default;
  virtual void StopExperienceTimer() = 0;
};
