#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "data/cache/YRFightCacheModel.h"
#include "data/cache/YRFightUpgradeCacheModel.h"
#include "define/Features.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/mainscene/MainScene.h"
#include "module/marriage/Doors.h"
#include "module/treasures/Doors.h"
#include "util/Guide.h"
#include "util/Screen.h"

namespace {

/// One area in which the sides are compared: the numbers of its bars and labels in the layout.
struct ComparedArea {
  int attackerBar, defenderBar;
};
constexpr std::array<ComparedArea, 5> areas{
    {{1, 5}, {2, 6}, {3, 7}, {4, 8}, {9, 10}}};  // the last one is the cycle

/// The server sends the cycle in two parts, the second one with the other side's numbers.
int ValueOf(std::size_t area, const std::vector<int>& own, const std::vector<int>& other) {
  return area + 1 < areas.size() ? own[area] : own[5] + other[6];
}

}  // namespace

/// Where the other side was stronger in the last battle. A tap on an area leads to what raises it.
class YRFightUpgradeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Script filling;

  void RegisterCallback() override {
    using namespace YRDefine;
    const auto openTeam = [] {
      if (auto* main = FindLogic<MainScene>()) main->OnSptHaremClick();
    };
    OnClick("spt_palace", openTeam);
    OnClick("spt_cycle", openTeam);
    OnClick("spt_equip", [] { YRUtils::OpenFromMainScene(UIView::mall); });
    OnClick("spt_awards", [] {
      if (YRUtils::CheckFunctionEnabled(FunctionsOpenedByLevel::YR_Scramble))
        YRUtils::OpenFromMainScene(UIView::rob_treasure);
    });
    OnClick("spt_marry", [] {
      if (YRUtils::CheckFunctionEnabled(FunctionsOpenedByLevel::YR_Marriage))
        YRUtils::OpenFromMainScene(UIView::marriage);
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (YRCacheManager::GetYRFightUpgradeCacheModel().arrAttackInfo.empty()) return;  // nothing compared yet
    const YRFightCacheModel& fight = YRCacheManager::GetFightCacheModel();
    FindNode<CZAVLabel>("lbl_attack_rolename")->SetString(fight.GetAttackerName());
    FindNode<CZAVLabel>("lbl_defence_rolename")->SetString(fight.GetDefenderName());
    filling = FillAreas();
  }

  Script FillAreas() {
    const YRFightUpgradeCacheModel sides = YRCacheManager::GetYRFightUpgradeCacheModel();
    for (std::size_t i = 0; i < areas.size(); ++i) {
      const int attacker = ValueOf(i, sides.arrAttackInfo, sides.arrDefenceInfo);
      const int defender = ValueOf(i, sides.arrDefenceInfo, sides.arrAttackInfo);
      ShowValue(areas[i].attackerBar, attacker, sides.varMax, attacker > defender);
      ShowValue(areas[i].defenderBar, defender, sides.varMax, attacker <= defender);
      co_await Delay(0.3);
    }
  }

  void ShowValue(int number, int value, int highest, bool isStronger) {
    const auto bar = FindNode<CZAVProgressBar>(fmt::format("pro_{}", number));
    bar->SetFillSprite(
        fmt::format("MIRELOT_M_RES/image/misc/fight_upgrade_progress_{}.png", isStronger ? "green" : "red"));
    // The cycle is a sum, which may be more than any single value.
    bar->MoveTo(
        highest > 0 ? std::min(100.0F, 100.0F * static_cast<float>(value) / static_cast<float>(highest)) : 0);
    FindNode<CZAVLabel>(fmt::format("lbl_{}", number))->SetString(std::to_string(value));
  }
};
REGISTER_LOGIC(YRFightUpgradeLogic);
