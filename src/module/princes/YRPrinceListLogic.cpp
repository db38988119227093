/*
 * Lists the princes of the cache with their fighting values and feeling, and makes the care screen
 * turn to the one tapped. The choice travels as an id: the list finds the scroller through its
 * PrinceScroller interface, has it jump, and then closes the whole window.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/princes/PrinceScroller.h"
#include "util/Screen.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/cards/SmallCard.h"

/// All princes, the newest first. The player picks the one whom the care screen shows.
class YRPrinceListVerLogic final : public RowList<PrinceInfo> {
  void RegisterCallback() override { OnRowClick("btn_child", &YRPrinceListVerLogic::OnChosen); }

  // The rows hold copies, so a tapped row can name a prince whom the cache has lost since. The
  // scroller then finds no page for him and stays where it is.
  std::vector<PrinceInfo> Rows() override {
    return YRCacheManager::GetPrinceInfoCacheModel().GetAllPrinceData();
  }

  RowKey KeyOf(const PrinceInfo& prince) const override { return prince.princeID; }
  void FillCell(CZAVDataGrid& cell, const PrinceInfo& prince) override {
    const auto card = PartOf(cell, "datagrid_card_small");
    YRUIUtils::ShowPrince(*card, {prince.princeName, prince.princeSex, prince.princeLevel});
    YRUIUtils::ShowNameNodeInSmallCardNode(*card, false);
    // Each sign has its own test, so a sex other than 0 or 1 shows neither.
    PartOf(cell, "spt_male")->SetVisible(prince.princeSex == 1);
    PartOf(cell, "spt_female")->SetVisible(prince.princeSex == 0);
    SetText(cell, "lbl_name", prince.princeName);
    SetText(cell, "lbl_feeling", YRPrinceInfoCacheModel::GetHeartForMe(prince));
    SetText(cell, "lbl_attack", fmt::format("{}-{}", prince.princeAtkLow, prince.princeAtkHigh));
    SetText(cell, "lbl_defence", fmt::format("{}-{}", prince.princeDefLow, prince.princeDefHigh));

    const YRMarriageCacheModel& marriage = YRCacheManager::GetMarriageCacheModel();
    // The sign and the relation are hidden for a player who is single. The text below is set all
    // the same and simply stays unseen.
    PartOf(cell, "spt_love")->SetVisible(!marriage.IsSingle());
    PartOf(cell, "lbl_relation")->SetVisible(!marriage.IsSingle());
    SetText(cell, "lbl_relation",
            XMLManager::GetString(marriage.IsMyHusband() ? "prince_mother" : "prince_father"));
  }

  void OnChosen(const PrinceInfo& prince) {
    // Without a care screen there is nobody to tell, and the tap merely closes the window.
    if (auto* care = FindLogic<PrinceScroller>()) care->JumpCurrentSelecteDataGrid(prince.princeID);
    // The root is closed because this logic is only the list inside the window.
    ZAVLogicUtil::CloseLogic(GetRootLogic());
  }
};
REGISTER_LOGIC(YRPrinceListVerLogic);

/// The window around them.
class YRPrinceListLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRPrinceListLogic);
