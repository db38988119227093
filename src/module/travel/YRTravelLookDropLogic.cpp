/*
 * Shows what the gates of one level can give, with buttons to enter or sweep it. The list gathers
 * the items from the gate rows, and the window passes its buttons on to the travel map, so the
 * checks made there hold here too. List and window each read the same place from the parameters.
 */
#include <algorithm>

#include "data/config/Travel.h"
#include "module/travel/TravelMap.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/ui/Things.h"

/// Everything that the gates of a level may give, each thing once.
class YRTravelLookDropVerLogic final : public RowList<int> {
  const TravelPlace place = YRUtils::Given(*this, YRDefine::Param::curr_look_travel_info);

  void RegisterCallback() override {
    OnClick("datagrid_travel_drop_item", [this](CZAVDataGrid& cell, const Touch& touch) {
      YRUtils::ShowPopupTipByPropId(RowOf(*cell.GetModel()), touch, this);
    });
  }

  std::vector<int> Rows() override {
    std::vector<int> items;
    for (const TravelGateRow* gate :
         ModelManager::GetJsonModel(YRDefine::JSON::journeyGate).GetAllGatesByLevelId(place.levelId))
      for (const std::string_view drop : YRUtils::split(gate->drop, ",")) {
        // Gates with "12_3,15_1" and "12_2" give 12 and 15: the first field is the item, 0 is left
        // out, and the order of first appearance is kept.
        const auto item = static_cast<int>(Fields{drop, "_"}.Number(0));
        if (item != 0 && std::ranges::find(items, item) == items.end()) items.push_back(item);
      }
    return items;
  }

  void FillCell(CZAVDataGrid& cell, const int& item) override {
    YRUIUtils::ShowThing(*PartOf(cell, "node_item"), YRUIUtils::ShownAward(fmt::format("D_{}_1", item)));
  }
};
REGISTER_LOGIC(YRTravelLookDropVerLogic);

/// What there is to be found on a level of the travel map, before the player sets out for it.
class YRTravelLookDropLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const TravelPlace place = YRUtils::Given(*this, Param::curr_look_travel_info);

  // Looked up at each use and not stored; the callers test it for null.
  static TravelMap* Map() { return FindLogic<TravelMap>(); }

  void RegisterCallback() override {
    OnClick("btn_enter", [this] {
      if (Map()) Map()->EnterTravelSceneCallback(place);
    });
    OnClick("btn_sweep", [this] {
      // The sweep opens only if the departure succeeded, and left stays in scope until that is
      // done.
      const YRUtils::Departure left{*this};
      if (left && Map()) Map()->OpenSweepCallback(place);
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const bool canSweep = YRCacheManager::GetRoleInfoModel().GetTravelInfo().sweep == 1;
    // Map() is tested before it is asked about the level. The map's pop-up offers the sweep on the
    // same two conditions.
    FindNode<CZAVBtn>("btn_sweep")
        ->Enable(canSweep && Map() && Map()->CheckIsPassHandler(place.mapId, place.levelId));
  }
};
REGISTER_LOGIC(YRTravelLookDropLogic);
