#pragma once

#include "common/Countdown.h"
#include "common/Notices.h"
#include "framework/LogicManager.h"
#include "framework/ZAVUILogicExtend.h"
#include "util/people/Costumes.h"

/// Closes a window that works on one costume when that runs out: nothing can be done to it any more.
class UntilRunOut {
 public:
  UntilRunOut(ZAVUILogicExtend& window, int costume)
      : end(
            window, [](std::int64_t) {},
            [&window] {
              if (window.GetWaitForDestroy()) return;
              YRUtils::ShowNotice("cloth_run_out");
              ZAVLogicUtil::CloseLogic(&window);
            }) {
    window.Follow([this, costume] {
      const auto moment = Costume(costume).GetEnd();
      moment ? end.To(*moment) : end.Stop();
    });
  }

 private:
  Countdown end;
};
