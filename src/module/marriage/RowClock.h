#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <utility>

#include "common/ServerTime.h"
#include "framework/PartTimer.h"

/// Ticks for a list whose rows end by the clock, each in its own time. A row that ends while it is on show
/// makes the list ask anew. One that had ended when it came does not: where the clocks differ a little, the
/// list would ask every second.
class RowClock {
 public:
  RowClock(ZAVLogicExtend& list, std::function<void()> tick) : timer(list), tick(std::move(tick)) {}

  /// New rows are there.
  void Start() {
    begin = YRUtils::GetExactServerTime();
    timer.Every(1s, tick);
  }
  /// The end is in server seconds.
  bool HasEnded(std::int64_t end) const {
    const std::int64_t moment = YRUtils::InMilliseconds(end);
    return moment > begin && moment <= YRUtils::GetExactServerTime();
  }
  static std::string TimeUntil(std::int64_t end) {
    const std::int64_t left = YRUtils::InMilliseconds(end) - YRUtils::GetExactServerTime();
    return YRUtils::GetCDTimeStr(left > 0 ? left : 0);
  }

 private:
  PartTimer timer;
  std::function<void()> tick;
  std::int64_t begin = 0;
};
