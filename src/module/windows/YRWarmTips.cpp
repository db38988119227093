#include "module/windows/TwoButtonWindow.h"

/// A question of any kind that costs nothing by itself.
class YRWarmTips final : public TwoButtonWindow {
 public:
  YRWarmTips() : TwoButtonWindow({.lineWidth = 340}) {}
};
REGISTER_LOGIC(YRWarmTips);
