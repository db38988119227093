/*
 * Puts up the signs of a map's levels, with flowers where some can be found, and passes taps on
 * open levels to the screen. RenderViewHandler throws the old signs away and builds new ones from
 * the level rows and the cached progress; ShowFlowers then also runs between drawings to follow
 * the flowers. isSeasonal and canPlay are set there before the signs are built, because PutUp
 * reads them.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "data/cache/YRTravelFlowerCacheModel.h"
#include "data/config/Travel.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/guide/GuideTarget.h"
#include "module/travel/TravelParts.h"
#include "module/travel/TravelSeasons.h"
#include "util/Screen.h"
#include "util/ui/StyledNodes.h"

namespace {

const Effects flowerEffects{
    {"image/travel/24",
     0.9,
     {{.picture = "glow", .time = {0, 0.8}, .size = {20, 110}, .colour = {255, 170, 170}},
      {.picture = "theme/petal",
       .copies = 9,
       .size = {22, 12},
       .way = {4, 52},
       .turn = 160,
       .adds = false}}}};

}  // namespace

/// The levels of the chosen map, each a sign at its place in the country.
class YRTravelScrollListLogic final : public ZAVUILogicExtend, public TravelPage, public GuideTarget {
  struct Sign {
    const TravelLevelRow* level;
    bool isOpen;
    std::shared_ptr<CZAVDataGrid> cell;
    NodePtr flower;  // while one can be found there
  };
  // The sign with number n in its node's name is at n - 1, so the order must not change between
  // drawings.
  std::vector<Sign> signs;
  bool isSeasonal = false, canPlay = false;

  void RegisterCallback() override {
    OnClick("datagrid_travel_map_spt_", &YRTravelScrollListLogic::OnSignClicked);
    Follow(&YRTravelScrollListLogic::ShowFlowers);
  }

  static const TravelInfo& Progress() { return YRCacheManager::GetRoleInfoModel().GetTravelInfo(); }

  // The signs.

  void RenderViewHandler(const TravelMapRow& map) override {
    isSeasonal = TravelSeasons::IsSeasonal(map);
    canPlay = TravelSeasons::IsOpen(map);
    GetView()->RemoveAllChildren();
    signs.clear();
    for (const TravelLevelRow* level :
         ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel).GetAllLevelListByMapId(map.cid))
      PutUp(*level);
    // The mark belongs to the map where the player is, and is left out while its levels are
    // closed.
    if (map.cid == Progress().mapId && canPlay) MarkLevelToPlay();
    ShowFlowers();
  }

  void PutUp(const TravelLevelRow& level) {
    const auto cell = YRUIUtils::CreateNodeByNode("datagrid_travel_map", *GetView(), *this);
    if (!cell) return;
    // While canPlay is false no sign is open, even for a level in the progress.
    const bool isOpen = canPlay && Progress().gateInfo.contains(level.lid);
    signs.push_back({&level, isOpen, cell});

    const Fields place{level.loc, ","};
    // The second number of loc counts from the top. In a view 600 high, "120,300" becomes x = 120
    // - 40 = 80 and y = 600 - 300 + 15 = 315.
    cell->SetPosition(static_cast<float>(place.Number(0)) - 40,
                      GetView()->GetContentSize().height - static_cast<float>(place.Number(1)) + 15);
    // The sign is in the vector by now, so the first one gets the number 1. A cell that could not
    // be created takes no number.
    PartOf(*cell, "datagrid_travel_map_spt")
        ->SetNodeName("datagrid_travel_map_spt_" + std::to_string(signs.size()));
    SetText(*cell, "lbl_name", level.lname);
    PartOf<CZAVSprite>(*cell, "spt_icon")
        ->SetSpriteFilePathRelative(isSeasonal ? "MIRELOT_M_RES/image/travel/icon_light.png"
                                               : "MIRELOT_M_RES/image/travel/icon_flag.png",
                                    !isOpen);
  }

  void ShowFlowers() {
    const auto& flowers = YRCacheManager::GetTravelFlowerCacheModel();
    for (Sign& sign : signs) {
      const bool isThere = sign.isOpen && flowers.GetFlowerNum(sign.level->drop) > 0;
      PartOf(*sign.cell, "spt_flower")->SetVisible(isThere);
      // Acts on a change alone, so a flower that is already playing is not started anew.
      if (isThere == (sign.flower != nullptr)) continue;
      if (sign.flower) sign.flower->RemoveFromParent();
      sign.flower = isThere ? AddFlower(*sign.cell, sign.level->drop) : nullptr;
    }
  }
  static NodePtr AddFlower(CZAVNode& cell, int drop) {
    constexpr int above = 100;
    const Size size = cell.GetContentSize();
    const auto flower = std::make_shared<CZAVSWFNode>();
    flower->InitWithSWFRelativePath(fmt::format("MIRELOT_M_RES/image/travel/{}.swf", drop), false);
    AddCentred(cell, flower, {size.width * 0.85F, size.height * 0.9F}, above)->SetScale(0.8F);
    flower->Play();
    return flower;
  }

  void MarkLevelToPlay() {
    // Levels not reached are missing from the progress, and passed ones have isPass at 1. The
    // first that is there with 0 is the one to play.
    const auto next = std::ranges::find_if(signs, [](const Sign& sign) {
      const auto reached = Progress().gateInfo.find(sign.level->lid);
      return reached != Progress().gateInfo.end() && reached->second.isPass == 0;
    });
    if (next != signs.end())
      PartOf(*next->cell, "spt_icon")
          ->RunAction(RepeatForever(Sequence(ScaleTo(0.3, 1.2F), ScaleTo(0.1, 1))));
  }

  void OnSignClicked(CZAVNode& node, const Touch& touch) {
    YRUtils::PlayClickMusicEffect();
    // "datagrid_travel_map_spt_3" has five fields, and the one at index 4 is the 3 that PutUp
    // appended.
    const auto number = static_cast<std::size_t>(Fields{node.GetNodeName(), "_"}.Number(4));
    if (number < 1 || number > signs.size()) return;
    const Sign& sign = signs[number - 1];
    // Comes before the test of isOpen, which is false for all signs of a closed map and would
    // bring the other notice.
    if (!canPlay) return YRUtils::ShowNotice("travel_activity_not_open");
    if (!sign.isOpen) return YRUtils::ShowNotice("travel_level_not_open");
    if (auto* screen = dynamic_cast<TravelScreen*>(GetRootLogic()))
      screen->TravelItemClickHandler(*sign.level, touch);
  }

  // The state at the last drawing and not at this moment; the screen compares it with
  // TravelSeasons::IsOpen to notice that the hours have changed.
  bool GetPloyOpenStatus() const override { return canPlay; }

  /// The first level, whatever the guide counts.
  CZAVDataGrid* GetDataGridByIndex(int /*index*/) override {
    return signs.empty() ? nullptr : signs.front().cell.get();
  }
};
REGISTER_LOGIC(YRTravelScrollListLogic);
