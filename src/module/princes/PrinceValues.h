#pragma once

#include <array>
#include <cstdint>
#include <deque>

#include "data/cache/YRPrinceInfoCacheModel.h"
#include "framework/PartTimer.h"

class ZAVUILogicExtend;

/// The four bars of the care screen: what the prince has of what his level allows. A value that has grown
/// says so over his head, one after the other.
class PrinceValues {
 public:
  explicit PrinceValues(ZAVUILogicExtend& screen);

  /// Nothing has grown when it is another prince than before.
  void Show(const PrinceInfo& prince);
  /// What has grown since he was shown last. False when he is as he was.
  bool ShowRises(const PrinceInfo& prince);

 private:
  struct Rise {
    std::string_view picture;
    int difference;
  };
  ZAVUILogicExtend& screen;
  PartTimer untilNext;
  std::int64_t shownPrince = 0;
  std::array<int, 4> shown{};
  std::deque<Rise> rises;  // the first one is on its way

  void ShowFirstRise();
};
