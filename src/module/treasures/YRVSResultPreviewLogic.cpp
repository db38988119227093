/*
 * Completes the snatch window for a fight over a fragment. It adds the fragment's picture and name
 * when the rival comes with one, works out the stakes, and sends the same propId with the request
 * for battle.
 */
#include <algorithm>
#include <cmath>

#include "common/NodeEffects.h"
#include "data/config/Items.h"
#include "module/treasures/SnatchWindow.h"
#include "util/things/Awards.h"
#include "util/ui/Things.h"

/// Before a snatch: the fragment that the player may win is shown too.
class YRVSResultPreviewLogic final : public SnatchWindow {
  Child<CZAVNode> container{*this, "node_container"};
  Child<CZAVLabel> fragment{*this, "lbl_des"};
  Child<CZAVBtn> battle{*this, "btn_battle"};

  void CustomInitializeAfterDataAndResLoaded() override {
    SnatchWindow::CustomInitializeAfterDataAndResLoaded();
    YRUtils::UpdateButtonText(*battle, XMLManager::GetString("vs_btn_rob"));
    // With propId 0 there is no item to look up, and neither the container nor the label is filled
    // or shown here.
    if (rival.propId != 0)
      ShowFragment(ModelManager::GetJsonModel(YRDefine::JSON::item_define)[rival.propId]);
  }
  void ShowFragment(const ItemRow& item) {
    YRUIUtils::ShowThing(*container, YRUIUtils::ShownItem(item), {.picture = "spt_res"});
    fragment->SetString(std::string(XMLManager::GetString("has_chance_acquire")) + item.name);
    container->SetVisible(true);
    fragment->SetVisible(true);
  }

  Stakes GetStakes() const override {
    const int exp = LevelTable(rival.roleLv).robExp;
    // The loss of silver is a quarter of what is unbound, up to this limit. With 10000 unbound,
    // robVc 2000 and a difference of 4, the limit is 2000 * 1.2 = 2400, which is below 2500 and so
    // is what is lost.
    const double atMost =
        LevelTable(Player().GetRoleLv()).robVc * (1 + Player().GetFightDifferenceVal() * 0.05);
    // The experience goes by the rival's level, the limit on silver by the player's. The division
    // is in whole numbers: 50 * 3 / 4 gives 37.
    return {.winExp = exp,
            .winSilver = YRUtils::GetRobTreasureWinAcquire_YL(rival.vc, rival.roleLv, rival.win_count,
                                                              rival.lose_count),
            .loseExp = exp * 3 / 4,
            .loseSilver = std::llround(std::min(Player().GetUnbindYinliangNum() * 0.25, atMost))};
  }

  void AskForBattle() override { Ask(YRBridge::SendTreasureFight_1182, rival.roleName, rival.propId); }
};
REGISTER_LOGIC(YRVSResultPreviewLogic);
