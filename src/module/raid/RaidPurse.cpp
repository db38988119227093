/*
 * Reads the role cache at each call and keeps nothing, so a screen has to call it again whenever
 * these values change.
 */
#include "module/raid/RaidPurse.h"

#include "util/Screen.h"
#include "util/ui/Meters.h"

void ShowRaidPurse(const ZAVUILogicExtend& screen) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  CZAVNode& view = *screen.GetView();
  YRUIUtils::SetCurExpProgressWithGrid(*PartOf(view, "grid_role_exp"));
  YRUIUtils::UpdateCommonDataGridValue(*PartOf(view, "grid_role_yl"), role.GetYinliangNum());
  YRUIUtils::UpdateCommonDataGridValue(*PartOf(view, "grid_role_yb"), role.GetYuanbaoNum());
}
