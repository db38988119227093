/*
 * Shows what the family's next level costs beside what the family holds, and sends the upgrade.
 * Show draws it all from the cached family and the level table. The amounts are compared just for
 * their colour: the request goes out either way, and the window closes on its reply.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/graphics/DarkTheme.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "util/Screen.h"

/// What the next level of the family costs, and what the family has.
class YRLeagueUpgradeAllianceLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_ok", [this] { Ask(YRBridge::SendFamilyUpgrade_1359); });
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnReply(YRBridge::SendFamilyUpgrade_1359, [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRLeagueUpgradeAllianceLogic::Show);
  }

  void Show() {
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    const int level = family.GetLeagueLevel();
    ShowLevel("lbl_cur_lv", "spt_cur", level);
    ShowLevel("lbl_next_lv", "spt_next", level + 1);
    // The row of the current level holds the price of the step to the next one. Without such a row
    // the two levels are still shown and the costs are left alone.
    const auto* cost = ModelManager::GetJsonModel(YRDefine::JSON::league_level).GetItemInfoByLevel(level);
    if (!cost) return;
    ShowCost("node_power", family.GetLeaguePower(), cost->nupgradeinfluence);
    ShowCost("node_money", family.GetLeagueMoney(), cost->nupgradeforage);
  }

  void ShowLevel(const char* label, const char* picture, int level) {
    constexpr int levelsAHouse = 2, houses = 5;
    SetText(*GetView(), label, level);
    // Two levels share a house: levels 1 and 2 both give 1, level 3 gives (3 + 1) / 2 = 2. The
    // clamp keeps level 0 at house 1 and level 11, which would give 6, at house 5.
    PartOf<CZAVSprite>(*GetView(), picture)
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/family/house_{}.png",
                                                std::clamp((level + 1) / levelsAHouse, 1, houses)));
  }

  void ShowCost(const char* line, std::int64_t held, std::int64_t needed) {
    const auto node = PartOf(*GetView(), line);
    const auto have = PartOf<CZAVLabel>(*node, "lbl_held");
    have->SetString(std::to_string(held));
    // Holding exactly the needed amount is enough.
    have->SetColor(needed <= held ? Theme::brightGreen : Theme::brightRed);
    SetText(*node, "lbl_needed", fmt::format("/{}", needed));
  }
};
REGISTER_LOGIC(YRLeagueUpgradeAllianceLogic);
