/*
 * Builds the twelve beds of the farm and keeps each one's pictures in step with its plot. A bed is
 * created hidden; ShowClosed or ShowOpen then turns it into a locked or an open one. How grown a
 * plant looks follows from the time left until harvest, and HasGrown tells when the drawn picture
 * has fallen behind. While a pulled plant flies off, redrawing it is put off until it lands. Beds
 * finds a bed by the number at the end of a node's name.
 */
#include "module/farm/Bed.h"

#include <fmt/format.h>

#include <array>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/PartOf.h"
#include "module/farm/FarmAnimations.h"
#include "util/ui/StyledNodes.h"

using namespace YRMansionFarmAnimation;  // NOLINT: the bed is made of them

namespace Farm {
namespace {

constexpr int perRow = 3;
struct BedRow {
  float y, scale;
};
/// From the nearest to the farthest.
constexpr std::array rows{BedRow{300, 1}, BedRow{408, 0.9F}, BedRow{504, 0.8F}, BedRow{589, 0.7F}};

constexpr int ripeMark = 3;

/// How far a plant has come.
struct Growth {
  int treeStage, picture, sway;
};
// A seed that takes 1000 seconds in all is at stage 1 with more than 400 left, at 2 with more than
// 250, and at 3 from there on. The last stage still shows picture 2 at first; picture 3 comes only
// with the final second, when the plant counts as ripe.
Growth GrowthOf(const FarmPlot& plot) {
  const double left = SecondsLeft(plot);
  const double whole =
      ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(plot.seedId).c;
  if (left <= 1) return {3, 3, 3};
  if (left > whole / 2.5) return {1, 1, 1};
  if (left > whole / 4) return {2, 2, 2};
  return {3, 2, 3};
}
int LookOf(const FarmPlot& plot) {
  if (plot.seedId <= 0) return 0;
  const Growth growth = GrowthOf(plot);
  // Two digits, so that a change in either part makes a new look: 22 becomes 32 when only the
  // stage moves on. 0 is left for an empty plot.
  return growth.treeStage * 10 + growth.picture;
}

/// What it takes to open a plot: "A<role level>" or "B<VIP level>".
struct Opening {
  char kind;
  std::int64_t level;

  explicit Opening(std::string_view code)
      : kind(code.empty() ? ' ' : code[0]), level(code.empty() ? 0 : YRUtils::ToNumber(code.substr(1))) {}
  bool IsKnown() const { return kind == 'A' || kind == 'B'; }
  // "B3" is reached from VIP level 3 on. An empty code or one of another kind is never reached, so
  // its plot stays locked.
  bool IsReached() const {
    if (kind == 'A') return level <= YRCacheManager::GetRoleInfoModel().GetRoleLv();
    return kind == 'B' && level <= YRCacheManager::GetVipCacheModel().GetVIPLevel();
  }
  std::string InWords() const {
    if (IsReached()) return std::string(XMLManager::GetString("farm_tips15"));
    return fmt::format("{}{}", XMLManager::GetString(kind == 'A' ? "farm_tips4" : "farm_tips5"), level);
  }
};

void Offer(CZAVNode& node, bool on) {
  node.SetVisible(on);
  node.SetIsRespondTouch(on);
}

}  // namespace

int GetWeather() {
  const int hour = YRUtils::GetCurrentHour();
  // Hours 6 to 14 give 1, 15 to 19 give 2, and the rest, across midnight, give 3.
  return hour >= 6 && hour < 15 ? 1 : hour >= 15 && hour < 20 ? 2 : 3;
}

std::string PictureOf(std::string_view thing) {
  return fmt::format("MIRELOT_M_RES/image/mansion/farm/{}.png", thing);
}

Colour LightOf(int weather) {
  return weather == 1 ? Colour{} : weather == 2 ? Colour{0xff, 0xf0, 0xd2} : Colour{0xa6, 0xb4, 0xe0};
}

double SecondsLeft(const FarmPlot& plot) {
  const std::int64_t left = YRUtils::InMilliseconds(plot.harvestTime) - YRUtils::GetExactServerTime();
  return static_cast<double>(left) / 1000;
}

Bed::Bed(int number, CZAVNode& field, ZAVUILogicExtend& farm)
    : number(number), node(YRUIUtils::CreateNodeByNode("farm_plot", field, farm)) {
  // Beds count from 1 and fill each row from the left: bed 4 is row 1, column 0, so it lies at x =
  // 320 - 210 * 0.9 = 131 and y = 408, at 0.9 of the full size.
  const int row = (number - 1) / perRow, column = (number - 1) % perRow;
  const auto [y, scale] = rows[static_cast<std::size_t>(row)];
  node->SetNodeName(fmt::format("node_farm_{}", number));
  node->SetAnchorPoint({0.5F, 0.5F});
  node->SetPosition(320 + 210 * scale * static_cast<float>(column - 1), y);
  node->SetScale(scale);
  node->SetZOrder(-row);  // nearer ones lie over farther ones
  node->SetVisible(false);

  const auto take = [&]<class Node>(std::shared_ptr<Node>& part, const char* name) {
    // The plain name finds the part in the layout; the number is added afterwards so that Beds::Of
    // can tell from a touched node which bed it belongs to.
    part = PartOf<Node>(*node, name);
    part->SetNodeName(fmt::format("{}{}", name, number));
  };
  take(land, "sprite_farm_");
  take(mark, "sprite_farm_type_");
  take(plate, "sprite_farm_plate_");
  take(words, "label_farm_");
  take(arrow, "farm_select_");
  arrowHome = arrow->GetPosition();
  // Not of the layout, since it is as large as what it shows. Its root lies a little below the bed's middle.
  plant = std::make_shared<CZAVSprite>();
  plant->SetNodeName(fmt::format("greens_type_{}", number));
  plant->SetAnchorPoint({0.5F, 0});
  plant->SetPosition(100, 47);
  plant->SetVisible(false);
  land->GetParent()->AddChild(plant, 1);
  const Colour light = LightOf(GetWeather());
  plant->SetColour(light);
  plate->SetColour(light);
}

void Bed::Hide() {
  plot = nullptr;
  shownLook = 0;
  // A bed may be hidden while its plant is in flight. The cleared flag then keeps the landing in
  // ThrowPlant from calling ShowPlant, which needs a plot.
  hasChangedInFlight = false;
  node->SetVisible(false);
}

void Bed::ShowClosed(const FarmFieldRow& row, bool isVisit) {
  Hide();
  RemoveMoneyTree();
  node->SetVisible(true);
  node->SetIsRespondTouch(false);
  Offer(*plant, false);
  HideMark();
  Choose(false);
  ShowLand(row.b);
  const Opening opening(row.d);
  words->SetVisible(!isVisit);
  words->SetString(opening.IsKnown() ? opening.InWords() : "");
  plate->SetVisible(!isVisit);
  plate->SetIsGrey(!opening.IsReached());
  plate->SetIsRespondTouch(!isVisit && opening.IsReached());
}

void Bed::ShowOpen(const FarmPlotPtr& open, bool isVisit) {
  if (!open) return;
  plot = open;
  node->SetVisible(true);
  node->SetIsRespondTouch(true);
  words->SetVisible(false);
  Offer(*plate, false);
  ShowLand(plot->farmType);
  ShowPlant();
  HideMark();
  ShowMark(isVisit);
}

void Bed::ShowLand(int kind) {
  land->SetSpriteFilePathRelative(PictureOf(fmt::format("land/land_{}_{}", kind, GetWeather())));
}

void Bed::ShowPlant() {
  // During the flight the plant's node belongs to the throw, so a change is merely noted here and
  // drawn on landing.
  hasChangedInFlight = isThrown;
  if (isThrown) return;
  shownLook = LookOf(*plot);
  if (plot->seedId <= 0) {
    RemoveMoneyTree();
    return Offer(*plant, false);
  }
  if (ModelManager::GetJsonModel(YRDefine::JSON::item_define)[plot->seedId].id == 0) return;
  const Growth growth = GrowthOf(*plot);
  // The old sway has to end before FarmSaplingAction starts a new one, or both would run on the
  // same node.
  StopFarmSaplingAction(*plant);
  const bool isTree = FarmMoneyAnimation(*plant->GetParent(), *plant, plot->seedId, growth.treeStage);
  Offer(*plant, !isTree);
  if (isTree) return;
  const std::string look = fmt::format("greens_type_{}", growth.picture);
  // Every sprout looks the same; what has no picture of its own shows the usual one.
  plant->SetSpriteFilePathRelative(
      PictureOf(growth.picture == 1 ? look : fmt::format("{}_{}", look, plot->seedId)));
  FarmSaplingAction(*plant, growth.sway, number);
}

Point Bed::GetRoot() const { return plant->GetParent()->ConvertToWorldSpace(plant->GetPosition()); }
Point Bed::GetMiddle() const {
  const Size size = plant->GetContentSize();
  return plant->ConvertToWorldSpace({size.width / 2, size.height / 2});
}
void Bed::RemoveMoneyTree() { CleanupMoneySWFNode(*plant->GetParent()); }

bool Bed::HasGrown() const { return plot && !isThrown && LookOf(*plot) != shownLook; }

bool Bed::HasFlowers() const {
  constexpr int flowerSeed = 9;
  return plot && plot->seedId > 0 && SecondsLeft(*plot) <= 1 &&
         ModelManager::GetJsonModel(YRDefine::JSON::item_define)[plot->seedId].stype == flowerSeed;
}

// The mark.

void Bed::ShowMark(bool isVisit) {
  // `care` is an int, so this calls the overload that draws a kind and not this one again. Care
  // comes before ripeness: a visitor sees the ripe mark only if no care is due and `isSteal` is
  // above 0.
  if (const int care = CareFor(isVisit)) return ShowMark(care);
  const bool isRipe = isVisit ? plot->isSteal > 0 : SecondsLeft(*plot) <= 1;
  if (plot->seedId > 0 && isRipe) ShowMark(ripeMark);
}

int Bed::CareFor(bool isVisit) const {
  const bool isPastCare = !isVisit && plot->seedId > 0 && SecondsLeft(*plot) <= 1;
  return isPastCare ? 0 : plot->growType;
}

void Bed::ShowMark(int kind) {
  mark->SetSpriteFilePathRelative(PictureOf(fmt::format("farm_type_{}", kind)));
  Offer(*mark, true);
}

void Bed::HideMark() { Offer(*mark, false); }

void Bed::Choose(bool isChosen) {
  arrow->StopAllActions();
  arrow->SetVisible(isChosen);
  if (isChosen) FarmSelectAction(*arrow, arrowHome);
}

void Bed::ThrowPlant(bool toTheRight, bool comesBack, std::function<void()> landed) {
  isThrown = true;
  hasChangedInFlight = false;
  HideMark();
  StopFarmSaplingAction(*plant);
  plant->SetRotation(0);
  plant->SetScale(1);
  Throw(*plant, toTheRight, [this, comesBack, landed = std::move(landed)] {
    // Cleared first, since ShowPlant would otherwise just note the change once more. ShowAnew
    // resets `hasChangedInFlight` by way of ShowPlant, so the check below draws only what changed
    // under a plant that doesn't come back.
    isThrown = false;
    if (comesBack)
      ShowAnew(true);
    else
      Offer(*plant, false);
    if (hasChangedInFlight) ShowPlant();
    landed();
  });
}

// All of them.

void Beds::Make(CZAVNode& field, ZAVUILogicExtend& farm) {
  for (int number = 1; number <= perRow * std::ssize(rows); ++number)
    beds.push_back(std::make_unique<Bed>(number, field, farm));
}

Bed* Beds::Find(int number) const {
  return number >= 1 && number <= std::ssize(beds) ? beds[static_cast<std::size_t>(number - 1)].get()
                                                   : nullptr;
}

Bed& Beds::Of(const CZAVNode& part) const {
  const std::string_view name = part.GetNodeName();
  // "greens_type_3" gives 3. The name has to end in the number of an existing bed, since what Find
  // returns is used without a test.
  return *Find(static_cast<int>(YRUtils::ToNumber(name.substr(name.rfind('_') + 1))));
}

Bed& Beds::Touch(const CZAVNode& part) {
  Bed& bed = Of(part);
  touched = bed.number;
  return bed;
}

}  // namespace Farm
