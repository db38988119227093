#pragma once

#include <memory>
#include <vector>

#include "data/cache/YRMansionFarmCacheModel.h"
#include "data/config/Farm.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"

class ZAVUILogicExtend;

namespace Farm {

/// 1 by day, 2 in the evening, 3 at night. The farm's pictures end with it.
int GetWeather();
std::string PictureOf(std::string_view thing);  // of the farm's folder
Colour LightOf(int weather);

/// Until the plant is ripe; never above 0 for one that is.
double SecondsLeft(const FarmPlot& plot);

/// One of the twelve plots as it lies on the farm: its earth, what grows there, the mark that calls for the
/// player, and a sign while it is closed. Its nodes bear its number: "greens_type_3".
class Bed {
 public:
  Bed(int number, CZAVNode& field, ZAVUILogicExtend& farm);

  const int number;
  /// Nothing while it is closed.
  const FarmPlotPtr& GetPlot() const { return plot; }
  CZAVSprite& GetPlant() const { return *plant; }
  /// Where its plant stands, in stage points.
  Point GetRoot() const;
  /// Halfway up the plant.
  Point GetMiddle() const;
  void RemoveMoneyTree();

  /// Until somebody knows what it looks like.
  void Hide();
  void ShowClosed(const FarmFieldRow& row, bool isVisit);
  void ShowOpen(const FarmPlotPtr& open, bool isVisit);
  /// The plant has grown, or the server has refused what the player saw.
  void ShowAnew(bool isVisit) { ShowOpen(plot, isVisit); }
  /// Whether the plant has grown out of the picture that it shows.
  bool HasGrown() const;
  bool HasFlowers() const;
  /// The care that the plant needs, by its number, or 0. A ripe plant on the player's own farm needs none.
  int CareFor(bool isVisit) const;
  /// With the arrow above it.
  void Choose(bool isChosen);
  void HideMark();
  /// It makes way for the plant that the player pulls.
  void DimMark(bool on) { mark->SetOpacity(on ? 60 : 255); }

  /// Throws the plant away. Afterwards its place is empty until the bed is shown anew; what has changed
  /// meanwhile shows then.
  void ThrowPlant(bool toTheRight, bool comesBack, std::function<void()> landed);
  bool IsThrown() const { return isThrown; }

 private:
  std::shared_ptr<CZAVNode> node;
  std::shared_ptr<CZAVSprite> land, plant, mark, plate, arrow;
  std::shared_ptr<CZAVLabel> words;
  Point arrowHome;
  FarmPlotPtr plot;
  int shownLook = 0;  // of the plant, 0 for none
  bool isThrown = false, hasChangedInFlight = false;

  void ShowLand(int kind);
  void ShowPlant();
  void ShowMark(bool isVisit);
  void ShowMark(int kind);
};

/// All twelve.
class Beds {
 public:
  void Make(CZAVNode& field, ZAVUILogicExtend& farm);
  /// Nothing for a number that is none.
  Bed* Find(int number) const;
  /// The bed to which a node with a number belongs.
  Bed& Of(const CZAVNode& part) const;
  /// The same for a node under the player's finger.
  Bed& Touch(const CZAVNode& part);
  /// The number of the bed that she has touched last, or 0.
  int GetTouched() const { return touched; }

  auto begin() const { return beds.begin(); }
  auto end() const { return beds.end(); }

 private:
  std::vector<std::unique_ptr<Bed>> beds;
  int touched = 0;
};

}  // namespace Farm
