/*
 * Answers what a period asks from the server's clock and remembers the earliest moment not yet
 * reached, so that screens can be drawn again then.
 */
#include "common/Period.h"

#include <algorithm>

#include "common/ServerTime.h"
#include "engine/base/Game.h"

bool Period::IsAhead() const { return !IsOver() && !The<NextChange>().HasCome(start); }
bool Period::IsOver() const { return end <= start || The<NextChange>().HasCome(end); }

bool NextChange::HasCome(std::int64_t moment) {
  if (moment <= YRUtils::GetExactServerTime()) return true;
  next = std::min(next, moment);
  return false;
}

bool NextChange::IsDue() {
  if (next > YRUtils::GetExactServerTime()) return false;
  // Whatever is asked during the redraw sets it again.
  next = Period::never;
  return true;
}
