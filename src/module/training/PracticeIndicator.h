#pragma once

/// What others call on the floating sign of a running practice.
struct PracticeIndicator {
  virtual ~PracticeIndicator() = default;
  virtual void StopExperienceTimer() = 0;
};
