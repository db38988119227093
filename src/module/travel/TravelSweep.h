#pragma once

#include <string>
#include <vector>

/// What the window of the travel sweep and its list say to each other.
struct TravelSweepList {
  virtual ~TravelSweepList() = default;
  /// Tells of the runs one after the other, each an award text with the energy that it took and what was left
  /// behind it; then how the sweep ended.
  virtual void RefreshViewHandler(std::vector<std::string> runs, bool hasArrived) = 0;
};

struct TravelSweepWindow {
  virtual ~TravelSweepWindow() = default;
  /// All has been told.
  virtual void PlayRoundCompleteCallback() = 0;
};
