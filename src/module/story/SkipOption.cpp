/*
 * Offers the skip check box to players who have reached VIP level 1 or role level 50, and stores
 * the choice through YRFileUtils as "1" or "0". The stored choice at set-up and a tap on the node
 * both end in ToggleSkipPlotBtnHandler, which keeps the flag, the box and the stored text alike.
 */
#include "module/story/SkipOption.h"

#include "common/YRFileUtils.h"
#include "data/cache/YRVipCacheModel.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"

namespace {

constexpr int fromVipLevel = 1, fromRoleLevel = 50;

bool MaySkip() {
  return YRCacheManager::GetVipCacheModel().GetVIPLevel() >= fromVipLevel ||
         YRCacheManager::GetRoleInfoModel().GetRoleLv() >= fromRoleLevel;
}

}  // namespace

SkipOption::SkipOption(ZAVUILogicExtend& screen) : screen(screen), box(screen, "btn_chk_skip") {
  screen.OnClick("node_skip_plot", [this] { CheckSkipPlotHandler(); });
  screen.AtSetUp([this] {
    // For a player who may not skip, isOn stays false whatever the device has stored.
    if (MaySkip()) ToggleSkipPlotBtnHandler(YRFileUtils::GetIsSkipPlot() == "1");
  });
}

void SkipOption::CheckSkipPlotHandler() {
  if (MaySkip()) return ToggleSkipPlotBtnHandler(!box->GetIsSelected());
  YRUtils::OpenConfirmBuyLogic(
      screen, {.text = TextWith("skip_watch_acting_need_vip", fromVipLevel, fromRoleLevel, fromVipLevel),
               .okTitle = XMLManager::GetString("btn_recharge"),
               .stands = [] { return !MaySkip(); },
               .answer = [this] { YRUtils::OpenChargeWinHandler(&screen); }});
}

void SkipOption::ToggleSkipPlotBtnHandler(bool on) {
  isOn = on;
  box->Select(on);
  YRFileUtils::SetIsSkipPlot(on ? "1" : "0");
}
