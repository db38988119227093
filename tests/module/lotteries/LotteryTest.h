#pragma once

#include "data/cache/YRActivityCacheModel.h"
#include "module/activities/ActivityStrip.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

/// A page that the activity window would open over itself.
struct LotteryTest : PalaceTest {
  void OpenLottery(const YRDefine::View& view, int activity) {
    Enter();
    if (!YRCacheManager::GetActivityModel().GetMenuData()) Run(1s);
    YRUtils::BackToMainLogic();
    Run(100ms);
    YRUtils::Open(view, Param::curr_selected_ploy_id(activity));
    Run(200ms);
  }
  /// As the operator may call an activity, and what stands on its wheel.
  void Rename(int activity, const std::string& title, const std::string& prizes = "") {
    Enter();
    YRActivityCacheModel& model = YRCacheManager::GetActivityModel();
    if (!model.GetMenuData()) Run(1s);
    model.ParsePloyItemHandler(
        activity, {.root = {{{"n", title}}}, .objects = {{}, {}, {{{"c", "0"}, {"t", "0"}, {"r", prizes}}}}});
  }
  /// As when the player is led home by something else.
  void CloseFromOutside() {
    YRUtils::BackToMainLogic();
    Run(200ms);
  }
  Practice::Player& World() { return server.world.Get<Practice::Player>(); }
  std::string TextOf(std::string_view label) { return Find(label).GetShownText(); }
};
