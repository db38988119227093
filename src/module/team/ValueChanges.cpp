#include "module/team/ValueChanges.h"

#include <array>

#include "util/things/Cards.h"
#include "util/ui/Rise.h"

namespace {

struct Value {
  std::string_view picture;
  double AtkDfsValue::*before;
  ValueRange (*now)();
  double ValueRange::*end;
};
constexpr std::array values{
    Value{"atk_high", &AtkDfsValue::atk_high, YRUtils::GetAtkRange, &ValueRange::high},
    Value{"atk_low", &AtkDfsValue::atk_low, YRUtils::GetAtkRange, &ValueRange::low},
    Value{"dfs_high", &AtkDfsValue::dfs_high, YRUtils::GetDfsRange, &ValueRange::high},
    Value{"dfs_low", &AtkDfsValue::dfs_low, YRUtils::GetDfsRange, &ValueRange::low},
};

/// False when the value is as it was.
bool ShowChange(CZAVNode& stage, const Value& value, Point start) {
  const auto& before = The<ValuesBeforeChange>().values;
  const auto difference =
      before ? static_cast<std::int64_t>(value.now().*value.end - (*before).*value.before) : 0;
  if (difference != 0) YRUIUtils::Rise(stage, value.picture, difference, start);
  return difference != 0;
}

}  // namespace

Script ShowValueChanges(CZAVNode& stage, Point start) {
  for (std::size_t i = 0; i < values.size(); ++i)
    if (ShowChange(stage, values[i], start)) co_await Delay(0.6);
}
