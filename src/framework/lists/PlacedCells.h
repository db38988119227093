#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/nodes/ScrollView.h"
#include "framework/lists/PageDataContainer.h"

/// The cells of a list, built near what is in view: one below the other or, sideways, side by side, in lines
/// of `columns`. Rows may have different heights, and what the player looks at stays in its place.
class PlacedCells {
 public:
  using Make = std::function<std::shared_ptr<CZAVDataGrid>(const ModelPtr&)>;

  /// `onPlaced` hears that the page may have got another size.
  PlacedCells(ScrollView& scroll, const PageDataContainer& rows, Make make, std::function<void()> onPlaced)
      : scroll(scroll), rows(rows), make(std::move(make)), onPlaced(std::move(onPlaced)) {}

  float gap = 8;
  int columns = 1;

  /// The rows are others now, or stand elsewhere. Those that were there before keep their cells.
  void TakeRows();
  /// The rows that come now have nothing to do with those that stand there: the player has asked for them.
  void Forget();
  /// The rows may have changed: those that would look different get new cells when they are built next.
  void Outdate() { ++changes; }
  void BuildInView();
  /// Amid the cells: nothing else may begin with them.
  bool IsBusy() const { return isPlacing; }

  int GetCount() const { return static_cast<int>(slots.size()); }
  /// Nothing while it is not built.
  CZAVDataGrid* Get(int index) const { return HasRow(index) ? At(index).cell.get() : nullptr; }
  bool HasRow(int index) const { return index >= 0 && index < GetCount(); }
  void MoveTo(int index, bool animated);
  /// What is offered to each; 0 where its own width counts.
  float GetCellWidth() const {
    return IsSideways() ? 0 : (scroll.GetContentSize().width + gap) / static_cast<float>(columns) - gap;
  }

 private:
  static constexpr int never = -1;
  struct Slot {
    ModelPtr model;
    std::shared_ptr<CZAVDataGrid> cell;
    std::uint64_t face = 0;  // of the cell, when it was built
    int drawnFor = never;    // the number of changes that it knows
    Rect area;               // from the upper left corner of the page, downwards
    bool isVoid = false;     // no cell can be made for it
  };
  /// A row on the screen, and where it stands there.
  struct Seen {
    ModelPtr model;
    Rect place;
  };

  ScrollView& scroll;
  const PageDataContainer& rows;
  const Make make;
  const std::function<void()> onPlaced;
  std::vector<Slot> slots;
  int changes = 0;
  bool isPlacing = false;
  bool hasNewRows = false;  // they have come meanwhile

  const Slot& At(int index) const { return slots[static_cast<std::size_t>(index)]; }
  bool IsSideways() const { return scroll.GetWay() != ScrollView::Way::Down; }
  float StartOf(const Rect& area) const { return IsSideways() ? area.x : area.y; }
  float LengthOf(Size size) const { return IsSideways() ? size.width : size.height; }
  float EndOf(const Rect& area) const { return StartOf(area) + LengthOf({area.width, area.height}); }

  void TakeSlots();
  std::vector<Seen> RowsInView() const;
  void KeepInView(const std::vector<Seen>& seen, float offset);
  void GuardFromTaps(const std::vector<Seen>& before) const;
  void Build(Slot& slot);
  void Renew(Slot& slot);
  void Place();
  bool BuildNear(float offset);
  void PlaceAnew();
};
