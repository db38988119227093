#pragma once

#include "engine/base/Clock.h"
#include "engine/base/Game.h"

/// How soon a touch counts after the last one that did, so that a nervous finger does nothing twice. Lists
/// can be scrolled at any pace.
class TouchPace {
 public:
  void SetInterval(Clock::Milliseconds milliseconds) { interval = milliseconds; }
  /// Whether a touch counts now; it is the last one then.
  bool Accept() {
    const Clock::Milliseconds now = The<Clock>().Now();
    if (now < next) return false;
    next = now + interval;
    return true;
  }
  bool CountsEach() const { return interval == 0; }
  /// The next touch counts, as if the player had waited.
  void Forget() { next = 0; }

 private:
  Clock::Milliseconds interval = 0, next = 0;
};

namespace ZAVAppUtil {
/// 400 in the game, 0 where each touch counts.
inline void SetMinTouchInterval(Clock::Milliseconds milliseconds) {
  The<TouchPace>().Forget();
  The<TouchPace>().SetInterval(milliseconds);
}
}  // namespace ZAVAppUtil
