#include "module/windows/TwoButtonWindow.h"

/// The wide one, for longer texts: pale letters on lacquer.
class YRWarmTwoTips final : public TwoButtonWindow {
 public:
  YRWarmTwoTips() : TwoButtonWindow({.lineWidth = 430, .colour = {250, 250, 210}}) {}
};
REGISTER_LOGIC(YRWarmTwoTips);
