/*
 * Shows the strip of travel maps and raises the chosen one. The menu is built once, on creation,
 * and Rows hands it out after the screen has called RenderViewHandler. A tap changes nothing here:
 * it goes to the screen, which asks the server and comes back with RenderViewHandler and then
 * SelectMap. That order is needed, because the first call clears the selection.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "data/config/Travel.h"
#include "module/travel/TravelParts.h"
#include "module/travel/TravelSeasons.h"
#include "util/Screen.h"

/// A map of the strip; only those that are there all year are numbered.
struct ListedTravelMap {
  const TravelMapRow* map = nullptr;
  int number = 0;
};

/// The maps from which the player chooses. It stays empty until the server has told where she may go.
class YRTravelHorListLogic final : public RowList<ListedTravelMap>, public TravelStrip {
  const std::vector<ListedTravelMap> menu = ListMaps();
  bool isTold = false;
  int selected = 0;  // a map

  static std::vector<ListedTravelMap> ListMaps() {
    std::vector<ListedTravelMap> maps;
    int number = 0;
    // Three listed maps with a seasonal one in the middle get 1, 0 and 2, because ++number is not
    // reached for the seasonal one.
    for (const TravelMapRow& map : ModelManager::GetJsonModel(YRDefine::JSON::journeyMap).GetAllMapList())
      if (TravelSeasons::IsListed(map)) maps.push_back({&map, TravelSeasons::IsSeasonal(map) ? 0 : ++number});
    return maps;
  }

  void RegisterCallback() override {
    OnRowClick("datagrid_travel_item", &YRTravelHorListLogic::OnItemClicked);
  }

  std::vector<ListedTravelMap> Rows() override { return isTold ? menu : std::vector<ListedTravelMap>(); }

  // A seasonal map can be chosen outside its hours too; whether its levels can be played is a
  // question for TravelSeasons::IsOpen.
  static bool IsOpen(const TravelMapRow& map) {
    return TravelSeasons::IsSeasonal(map) ||
           YRCacheManager::GetRoleInfoModel().GetTravelInfo().mapInfo.contains(map.cid);
  }

  RowKey KeyOf(const ListedTravelMap& listed) const override { return listed.map->cid; }
  void FillCell(CZAVDataGrid& cell, const ListedTravelMap& row) override {
    const bool isOpen = IsOpen(*row.map), isSeasonal = TravelSeasons::IsSeasonal(*row.map);
    const auto picture = PartOf<CZAVSprite>(cell, "spt_icon");
    picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/travel/map_icon/{}.png", row.map->cid), !isOpen);
    PartOf(cell, "spt_lock")->SetVisible(!isOpen);
    PartOf(cell, "spt_time")->SetVisible(isSeasonal);
    PartOf(cell, isOpen ? "lbl_idx" : "lbl_idx_closed")->SetVisible(!isSeasonal);
    for (const char* label : {"lbl_idx", "lbl_idx_closed"}) SetText(cell, label, row.number);
    cell.SetIsRespondTouch(isOpen);
    PartOf(cell, "spt_selected")->SetVisible(row.map->cid == selected);
    // A chosen cell that is filled again stands at its height at once; Lift moves it there at the
    // moment of choosing.
    if (row.map->cid == selected) PartOf(cell, "node_map")->SetPosition(0, lifted);
  }

  /// The chosen map stands a little higher than the others.
  static constexpr float lifted = 10;
  static void Lift(CZAVDataGrid& cell) {
    PartOf(cell, "spt_selected")->SetVisible(true);
    PartOf(cell, "node_map")->RunAction(MoveTo(0.1, {0, lifted}));
  }

  void OnItemClicked(const ListedTravelMap& row) {
    if (row.map->cid == selected) return;
    YRUtils::PlayClickMusicEffect();
    if (auto* screen = dynamic_cast<TravelScreen*>(GetRootLogic())) screen->ScrollToPageHandler(row.map->cid);
  }

  // What the screen calls.

  void RenderViewHandler() override {
    isTold = true;
    selected = 0;
    Reload();
  }

  // Returns the map that was really chosen. One that is not in the menu, such as a map whose
  // season is over, gives way to the first entry, and an empty menu gives 0.
  int SelectMap(int mapId) override {
    if (menu.empty()) return 0;
    const auto found =
        std::ranges::find(menu, mapId, [](const ListedTravelMap& row) { return row.map->cid; });
    const auto place = found == menu.end() ? menu.begin() : found;
    selected = place->map->cid;
    if (CZAVDataGrid* const cell = BringCellIntoView(static_cast<int>(place - menu.begin()))) Lift(*cell);
    return selected;
  }
};
REGISTER_LOGIC(YRTravelHorListLogic);
