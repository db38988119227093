#pragma once

#include "common/ScreenStack.h"
#include "util/screens/TaskIcon.h"

/// The windows in which a trial player binds the progress to an account. Nothing else takes touches while one
/// is open.
class BindingWindow : public ZAVUILogicExtend {
 protected:
  BindingWindow() { touch.Lock(); }

 private:
  HiddenTaskIcon taskIcon{*this};
  TouchLock touch{*this};
};
