#pragma once

/// The floating sign of a running practice as other screens call it.
struct PracticeIndicator {
  virtual ~PracticeIndicator() = default;
  virtual void StopExperienceTimer() = 0;
};
