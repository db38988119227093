/*
 * Fills labels and progress bars in small cells, from values passed in or from the player's cached
 * role data. The functions that take only a node fetch the values themselves; those for experience
 * and renown then hand them to the general ones. Bars get a percentage from `PercentOf`, labels
 * the numbers themselves.
 */
#include "util/ui/Meters.h"

#include <fmt/format.h>

#include <string>

#include "common/Fields.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Kitchen.h"
#include "data/config/Levels.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/things/Cards.h"

namespace {

// A maximum of 0 gives an empty bar instead of a division by zero. Nothing is capped here: 150 of
// 100 gives 150.
float PercentOf(std::int64_t value, std::int64_t maximum) {
  return maximum == 0 ? 0
                      : static_cast<float>(100.0 * static_cast<double>(value) / static_cast<double>(maximum));
}

}  // namespace

namespace YRUIUtils {

void UpdateCommonDataGridValue(CZAVNode& cell, std::string_view value) { SetText(cell, "lbl", value); }

void UpdateCommonDataGridValue(CZAVNode& cell, std::int64_t value) {
  // The text selects the other overload; the number would call this one again without end.
  UpdateCommonDataGridValue(cell, std::to_string(value));
}

void UpdateProgressValue(CZAVNode& cell, std::int64_t value, std::int64_t maximum) {
  PartOf<CZAVProgressBar>(cell, "progress")->ChangeTo(PercentOf(value, maximum));
  SetText(cell, "lbl", fmt::format("{}/{}", value, maximum));
}

void SetCurExpProgressWithGrid(CZAVNode& cell) {
  const YRUtils::Filling exp = YRUtils::GetExpRange();
  UpdateProgressValue(cell, exp.current, exp.full);
}

void SetRenown(CZAVNode& meter, int officialRank, std::int64_t renown) {
  const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
  // Ranks of 0 and below are not looked up. They need 0, which leaves the bar empty and shows the
  // renown alone, without a maximum.
  const std::int64_t needed = officialRank > 0 ? ranks.GetOfficialInfoByRank(officialRank).prestige : 0;
  PartOf<CZAVProgressBar>(meter, 1)->ChangeTo(PercentOf(renown, needed));
  SetText(meter, 2, needed > 0 ? TextWith("rate", renown, needed) : std::to_string(renown));
}

void SetMyselfRenown(CZAVNode& meter) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  SetRenown(meter, role.GetOfficerRank(), role.GetRenown());
}

void SetHonour(CZAVNode& meter, std::int64_t honour) { SetText(meter, 1, honour); }

void UpdateCookLvInfo(CZAVNode& panel) {
  // Level and experience share one text: "3_120" is level 3 with 120. A missing field counts as 1.
  const Fields cook{YRCacheManager::GetRoleInfoModel().table.role_cook_lv, "_"};
  const auto level = cook.size() > 0 ? static_cast<int>(cook.Number(0)) : 1;
  const std::int64_t exp = cook.size() > 1 ? cook.Number(1) : 1;
  const int needed = ModelManager::GetJsonModel(YRDefine::JSON::dic_cook_lv).GetCookExpWithLv(level);

  PartOf<CZAVSprite>(panel, "sp_title")
      ->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/kitchen/cook_title/kitchen_title_{}.png", level));
  SetText(panel, "lbl_lv", level);
  SetText(panel, "lbl_pro_exp", fmt::format("{}/{}", exp, needed));
  PartOf<CZAVProgressBar>(panel, "pro_exp")->MoveTo(PercentOf(exp, needed));
}

}  // namespace YRUIUtils
