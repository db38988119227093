/*
 * Frames the three pages of the family war and lets them reach it through FamilyWar, to switch
 * pages or show the number of fighters. It opens on the page given by its parameter, changes the
 * background with the page, and saves the order of battle. That order is edited elsewhere and
 * reaches the save through the fighters' sortIndexCopy in the war cache.
 */
#include <algorithm>
#include <array>

#include "module/family/FamilyScreen.h"
#include "module/family_war/FamilyWar.h"
#include "protocol/requests/FamilyWar.h"
#include "util/Screen.h"

/// The weekly war of the families: an overview, the order of battle, and the strongholds.
class YRFamilyRootLogic final : public ZAVMultiplexLogicExtend, public FamilyWar, public FamilyScreen {
  BottomBarHere bar{*this};
  Need war{*this, YRBridge::SendFamilyWarQuery_1428};  // on which all its pages stand
  Child<CZAVNode> infoNode{*this, "infoNode"}, save{*this, "btn_save"};
  const int firstPage = YRUtils::Given(*this, Param::family_war_curr_page_index);

  static YRFamilyBattleCacheModel& War() { return YRCacheManager::GetFamilyBattleCacheModel(); }

  // The page must be in the attributes before the root node is built from them: parameter 2 opens
  // the strongholds at once.
  void OnEnterCreateNodeByConfig(std::string_view name, NodeAttributes& config) override {
    if (name == "RootView") config.Set("first-page", std::to_string(firstPage));
  }

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::league_root); });
    OnClick("infoNode", [this] { infoNode->SetVisibleAndRespondTouchRecur(false); });
    OnClick("btn_save", &YRFamilyRootLogic::OnSaveClicked);
    OnMessage(YRBridge::SendBattleOrder_1423, [](std::uint8_t result) {
      YRUtils::ShowNotice(result == 0 ? "family_sort_tishi_succ" : "family_sort_tishi_fail");
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override { ShowGround(); }
  void OnPageChanged(int /*before*/, int /*page*/) override { ShowGround(); }

  void SetReportNum(int members) override { SetText(*GetView(), "reportNum", members); }
  void ShowPage(WarPage page) override { ChangePageByPageIndex(page); }

  void ShowGround() {
    // Indexed by WarPage, so its order must match the enum. The first two pages share a picture.
    constexpr std::array grounds{"war_muster", "war_muster", "war_map"};
    PartOf<CZAVSprite>(*GetView(), "spt_ground")
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/family/{}.png",
                                                grounds[static_cast<std::size_t>(GetCurPageIndex())]));
    save->SetVisibleAndRespondTouchRecur(War().CommandsWar());
  }

  void OnSaveClicked() {
    if (IsHindered({{!War().CommandsWar(), "str_low_power"}, {!War().IsInWindow(), "family_report_tishi_4"}}))
      return;
    // A reference, so the sort also reorders the list in the cache.
    auto& fighters = War().GetReportList();
    std::ranges::sort(fighters, {}, [](const FamilyFighterPtr& fighter) { return fighter->sortIndexCopy; });
    // One fighter or none has no order to save, so nothing is sent and no notice comes.
    if (fighters.size() < 2) return;
    Counted<std::int32_t, std::int32_t> order;
    // Only the ids go out, and their sequence is the order: ids 7, 8, 9 with sortIndexCopy 3, 1, 2
    // are sent as 8, 9, 7.
    for (const FamilyFighterPtr& fighter : fighters) order.push_back(fighter->id);
    YRBridge::SendBattleOrder_1423(order);
  }
};
REGISTER_LOGIC(YRFamilyRootLogic);
