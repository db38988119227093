/*
 * Compares the stored attack and defence values with the present ones and lets each difference
 * rise over the stage, following the order of a small table. The stored values are removed at the
 * first difference found, so a run without one leaves them in place.
 */
#include "module/team/ValueChanges.h"

#include <array>
#include <utility>

#include "util/things/Cards.h"
#include "util/ui/Rise.h"

namespace {

struct Value {
  std::string_view picture;
  double AtkDfsValue::* before;
  ValueRange (*now)();
  double ValueRange::* end;
};
constexpr std::array values{
    Value{"atk_high", &AtkDfsValue::atk_high, YRUtils::GetAtkRange, &ValueRange::high},
    Value{"atk_low", &AtkDfsValue::atk_low, YRUtils::GetAtkRange, &ValueRange::low},
    Value{"dfs_high", &AtkDfsValue::dfs_high, YRUtils::GetDfsRange, &ValueRange::high},
    Value{"dfs_low", &AtkDfsValue::dfs_low, YRUtils::GetDfsRange, &ValueRange::low},
};

std::int64_t ChangeOf(const Value& value, const AtkDfsValue& before) {
  // The cast cuts off the fraction: a rise of 0.7 becomes 0 and is skipped by the loop, a rise of
  // 3.7 is shown as 3.
  return static_cast<std::int64_t>(value.now().*value.end - before.*value.before);
}

}  // namespace

Script ShowValueChanges(CZAVNode& stage, Point start) {
  // A local copy, since the loop goes on reading it after RemoveAtkDfsValueParam and across the
  // delays.
  const auto before = The<ValuesBeforeChange>().values;
  if (!before) co_return;
  bool isShown = false;
  for (const Value& value : values) {
    const std::int64_t difference = ChangeOf(value, *before);
    if (difference == 0) continue;
    if (!std::exchange(isShown, true)) YRUtils::RemoveAtkDfsValueParam();
    YRUIUtils::Rise(stage, value.picture, difference, start);
    co_await Delay(0.6);
  }
}
